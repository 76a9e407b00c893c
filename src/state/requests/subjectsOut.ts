import { observable, runInAction } from 'mobx'

/** What a request is about, for example "lot:123" or "invoice:9". */
export type Subject = `${string}:${string | number}`

const subjectsOut = observable.set<Subject>()

/** Whether a request about the subject is out; observers follow it. */
export const isRequestOut = (subject: Subject): boolean => subjectsOut.has(subject)

/** Nothing else may be asked about the subjects until the work is done. */
export async function whileOut<Result>(subjects: readonly Subject[], work: () => Promise<Result>): Promise<Result> {
  runInAction(() => subjects.forEach((subject) => subjectsOut.add(subject)))
  try {
    return await work()
  } finally {
    runInAction(() => subjects.forEach((subject) => subjectsOut.delete(subject)))
  }
}
