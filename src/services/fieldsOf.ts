/**
 * For `satisfies`, where the answers of a form go to a service: an answer that the request has no place for does not
 * compile. `unsent satisfies FieldsOf<{}, typeof unsent>` says that nothing is left over.
 */
export type FieldsOf<Request, Answers> = { [Name in keyof Answers]: Name extends keyof Request ? unknown : never }
