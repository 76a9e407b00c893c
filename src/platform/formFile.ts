/** A picked file as a part of a form: React Native reads the file itself when the form is sent. */
export const readFormFile = async (uri: string, name: string): Promise<Blob> =>
  ({ uri, name, type: 'image/png' }) as unknown as Blob
