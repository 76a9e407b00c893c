import { combineReducers, type Reducer } from '@reduxjs/toolkit'
import type { AppState, AppStateAction } from './appState'
import { branchReducer, type BranchReducer } from './branches/branchReducer'
import { initialstate } from './initialState'

type Branches = { [Name in keyof AppState]: BranchReducer<AppState[Name]> }

export const rootReducer = combineReducers(
  Object.fromEntries((Object.keys(initialstate) as (keyof AppState)[]).map((name) => [name, branchReducer(name, {})])) as Branches,
) as Reducer<AppState, AppStateAction>
