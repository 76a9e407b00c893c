/** Two long words may part behind their slash: "Lkw/Kofferfahrzeug", "Abolladuras/arañazos". */
export const breakable = (text: string): string => text.replace(/(?<=\p{L}{3}\/)(?=\p{L}{4})/gu, '\u200b')
