export { takeTurns as inTurn } from './takeTurns'
