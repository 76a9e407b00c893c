import { httpClient } from './httpClient'

/** Posts to paths that their callers know whole, on the current site's host. */
export const apiHandler = { post: httpClient.post }
