/** A text of the English tables: what a site says in its own way may stand in its table alone. */
export type TextKey =
  | keyof typeof import('./tables/en-us.json')
  | keyof typeof import('./tables/en-ca.json')
  | keyof typeof import('./tables/en-de.json')
  | keyof typeof import('./tables/en-es.json')
  | keyof typeof import('./tables/en-fi.json')
  | keyof typeof import('./tables/en-in.json')
  | keyof typeof import('./tables/en-mea.json')
  | keyof typeof import('./tables/en-uk.json')
  | keyof typeof import('./tables/en-vy.json')

/** What follows a group in the keys of its texts: "cancel" of "global.cancel". */
export type TextName<Group extends string> = NameIn<Group, TextKey>
type NameIn<Group extends string, Key> = Key extends `${Group}.${infer Name}` ? Name : never
