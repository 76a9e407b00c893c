const addresses = new Set<string>()

/** Copies of documents that are looked at; a page keeps them in memory. */
export const documentCache = {
  keep(_name: string, content: Uint8Array): string {
    const address = URL.createObjectURL(new Blob([content as Uint8Array<ArrayBuffer>], { type: 'application/pdf' }))
    addresses.add(address)
    return address
  },

  empty(): void {
    for (const address of addresses) URL.revokeObjectURL(address)
    addresses.clear()
  },
}
