/** A plain page of text as a PDF document. */
export function makePdf(title: string, lines: readonly string[]): Buffer {
  // Every character outside printable ASCII becomes '?', so one character is one byte; /Length and
  // the offsets count on that. Brackets and backslashes are escaped because they delimit PDF
  // strings.
  const safe = (text: string) => text.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, '\\$&')
  const text = `BT /F1 22 Tf 56 770 Td (${safe(title)}) Tj /F1 12 Tf 0 -34 Td 18 TL ${lines.map((line) => `(${safe(line)}) Tj T*`).join(' ')} ET`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((content, index) => {
    // The offset must be read before the object is appended: the header has 9 characters, so
    // object 1 starts at 9.
    const offset = file.length
    file += `${index + 1} 0 obj\n${content}\nendobj\n`
    return offset
  })
  // PDF demands entries of exactly 20 bytes, hence the padding and the space before the line
  // break.
  const table = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('')
  return Buffer.from(`${file}xref\n0 6\n0000000000 65535 f \n${table}trailer << /Size 6 /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`, 'latin1')
}
