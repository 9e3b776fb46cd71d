/** The language pack in use: built-in text -> translation. Empty while the built-in language is shown. */
let pack: Record<string, string> = {};

export function setLanguagePack(next: Record<string, string>) {
  pack = next;
}

/** The translation of exactly this text, or the text itself. */
export const tran = (text: string): string => (Object.hasOwn(pack, text) && pack[text]) || text;
