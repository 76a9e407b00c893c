/** Two long words may part behind the sign between them: "Lkw/Kofferfahrzeug", "memberservices@qarvel.example". */
export const breakable = (text: string): string => text.replace(/(?<=\p{L}{3}[/@])(?=\p{L}{4})/gu, '\u200b')
