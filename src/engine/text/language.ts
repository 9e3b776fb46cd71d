let pack: Readonly<Record<string, string>> = {};

/** Texts that are set from now on are shown as their entry in this pack, if it has one. */
export function setLanguagePack(next: Readonly<Record<string, string>>) {
  pack = next;
}

export const translated = (text: string): string => (Object.hasOwn(pack, text) && pack[text]) || text;
