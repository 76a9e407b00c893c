/*
 * Checks that a form-encoded body is decoded first and then escaped for HTML.
 */
import { expect, it } from 'vitest'
import { formPage } from './formPage'

it('carries the fields of the form, and no markup that hides in them', () => {
  const page = formPage({ uri: 'https://pay.example/start?a=1&b=2', body: 'amount=12%2C50&name=%22%3E%3Cscript%3E&note=a+b' })
  expect(page).toContain('action="https://pay.example/start?a=1&#38;b=2"')
  expect(page).toContain('name="amount" value="12,50"')
  expect(page).toContain('name="name" value="&#34;&#62;&#60;script&#62;"')
  // `URLSearchParams` reads a plus sign as a space.
  expect(page).toContain('name="note" value="a b"')
})
