import { commonUtils } from '../i18n/commonUtils'
import type { SiteDefinition } from '../site/siteDefinition'
import { httpClient, path, type HttpAnswer, type HttpFailure, type RequestOptions } from './httpClient'
import { site } from './serviceSite'
import { SPROC_DEFINITIONS, type SprocDefinition, type SprocKey } from './sprocDefinitions'

/** What a procedure answers; its own errors stand in `outParams` of a successful answer. */
export interface SprocResult<Row = Record<string, any>> {
  resultList?: Row[]
  resultSize?: number
  /** In the order of the definition. */
  outParams: { paramName?: string; paramValue?: any }[]
}

/** A value that a procedure gives beside its rows, as text; the names come back in any letter case. */
export const outParam = (answer: SprocResult | undefined, name: string): string =>
  String(answer?.outParams?.find(({ paramName }) => paramName?.toUpperCase() === name.toUpperCase())?.paramValue ?? '').trim()

/** A site among the options picks its schema. */
interface SprocOptions<T = SprocResult> extends RequestOptions<T>, SprocSite {}

type SprocSite = Pick<SiteDefinition, 'siteCode' | 'hasBritishProcedures'>

const isBritish = (site: SprocSite) => site.hasBritishProcedures || commonUtils.isUKYard(site.siteCode)

function createSprocRequestBody(key: SprocKey, values: unknown[] = [], site: SprocSite = {}, cacheKey?: string) {
  const definition: SprocDefinition = SPROC_DEFINITIONS[key]
  return {
    sprocName: key,
    ...definition,
    schemaName: !definition.useDefaultSchema && isBritish(site) ? 'MDSOBJUK' : definition.schemaName,
    params: definition.params.map((param, index) =>
      param.type === 'IN' && index < values.length ? { ...param, paramValue: values[index] } : param),
    ...(cacheKey && { cacheKey }),
  }
}

export const sprocGateway = {
  createSprocRequestBody,

  /** Sends a stored procedure; the values fill its IN parameters from the first one on. */
  executeSproc: <T = SprocResult>(
    key: SprocKey, values?: unknown[], options?: SprocOptions<T>, cacheKey?: string,
  ): Promise<HttpAnswer<T>> =>
    httpClient.put(path`/sprocs/${key}`, createSprocRequestBody(key, values, options, cacheKey), options),
}

/** The definitions spell it in several ways. */
const ERROR_CODE = /err(or)?_?code$/i

/** For procedures that are asked for their rows: with an error in their place the request has failed, nothing is "empty". */
export async function readProcedure(key: SprocKey, values: unknown[], options?: SprocOptions): Promise<HttpAnswer<SprocResult>> {
  const answer = await sprocGateway.executeSproc(key, values, options)
  const { data } = answer
  const isRefused = data?.outParams?.some(({ paramName = '', paramValue }) => ERROR_CODE.test(paramName) && String(paramValue ?? '').trim())
  if (isRefused && !data.resultList?.length) throw { status: 200, data } satisfies HttpFailure
  return answer
}

/** Reference lists are the same for everybody at a site, so the server may keep them under its code. */
export const sprocList = (key: SprocKey, values: unknown[] = []) => sprocGateway.executeSproc(key, values, {}, site.siteCode)
