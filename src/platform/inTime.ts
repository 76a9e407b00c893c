/** Gives up on work that takes longer: rejects, while the work itself goes on. */
export function inTime<Result>(work: Promise<Result>, milliseconds: number): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>
  const end = new Promise<never>((_, fail) => (timer = setTimeout(fail, milliseconds, new Error('It takes too long'))))
  return Promise.race([work, end]).finally(() => clearTimeout(timer))
}
