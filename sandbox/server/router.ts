/*
 * Routes are keyed as "METHOD path" and sorted at construction into exact ones, found by a single
 * lookup, and patterns, tried in the order of the tables. An exact route therefore wins over a
 * pattern, and the "*" route of a method answers only when both have failed.
 */
import type { Handler, Routes } from './exchange'

/** Finds the handler of a method and path; `:name` in a route stands for one part of the path, `*` for whatever is left. */
export class Router {
  private exact = new Map<string, Handler>()
  private patterns: { method: string; parts: string[]; handler: Handler }[] = []

  constructor(tables: readonly Routes[]) {
    for (const [route, handler] of tables.flatMap((table) => Object.entries(table))) {
      if (this.exact.has(route)) throw new Error(`Two answers for ${route}`)
      if (!route.includes(':')) {
        this.exact.set(route, handler)
        continue
      }
      const [method = '', path = ''] = route.split(' ')
      this.patterns.push({ method, parts: path.split('/'), handler })
    }
  }

  find(method: string, path: string): { handler: Handler; parameters: Record<string, string> } | null {
    const handler = this.exact.get(`${method} ${path}`)
    if (handler) return { handler, parameters: {} }
    const parts = path.split('/')
    for (const pattern of this.patterns) {
      if (pattern.method !== method || pattern.parts.length !== parts.length) continue
      const parameters: Record<string, string> = {}
      const matches = pattern.parts.every((part, index) => {
        if (!part.startsWith(':')) return part === parts[index]
        // Malformed encoding such as %E0%A4%A makes this throw, so the caller of find has to
        // expect an error.
        parameters[part.slice(1)] = decodeURIComponent(parts[index]!)
        // An empty part does not fill a parameter.
        return parts[index] !== ''
      })
      if (matches) return { handler: pattern.handler, parameters }
    }
    // Here the parameter is the whole path, still encoded.
    const rest = this.exact.get(`${method} *`)
    return rest ? { handler: rest, parameters: { path } } : null
  }
}
