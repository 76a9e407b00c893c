/** A page keeps its files until it closes. */
const addresses = new Map<string, string>()

const TYPES: Record<string, string | undefined> = { mp3: 'audio/mpeg' }

export const documentsFolder = {
  write(name: string, content: Uint8Array): string {
    // The blob of an earlier file would else stay in memory until the page closes.
    URL.revokeObjectURL(addresses.get(name) ?? '')
    // "de/sold.mp3" gives "mp3"; an ending that is not listed leaves the blob untyped.
    const type = TYPES[name.slice(name.lastIndexOf('.') + 1)]
    const address = URL.createObjectURL(new Blob([content as Uint8Array<ArrayBuffer>], { type }))
    addresses.set(name, address)
    return address
  },

  find: (name: string): string | null => addresses.get(name) ?? null,
}
