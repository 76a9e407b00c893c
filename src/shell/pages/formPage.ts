/** A checkout page that has to be opened by a form. */
export interface FormRequest {
  uri: string
  /** The fields, as a form sends them. */
  body: string
}

const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** A page that sends the form as soon as it opens. */
export function formPage({ uri, body }: FormRequest): string {
  const fields = [...new URLSearchParams(body)].map(
    ([name, value]) => `<input type="hidden" name="${escape(name)}" value="${escape(value)}">`,
  )
  return `<!doctype html><form method="post" action="${escape(uri)}">${fields.join('')}</form><script>document.forms[0].submit()</script>`
}
