import type { net } from '#protocol';

/** Private messages with a letter to collect: rows of the server's texts. */
export const LetterMessage = { Given: 40, AskedFor: 41 } as const;

export interface LetterInChat {
  itemId: number;
  /** Where it can be collected. */
  activityId?: string;
  isGiven: boolean;
}

const placeOf = (refId: number): number => [LetterMessage.Given, LetterMessage.AskedFor].indexOf(refId as 40);

/** The letter that a message brings, or asks for: "item#activity". Null for all other messages. */
export function letterOf(message: net.CmdI18nVO | null | undefined): LetterInChat | null {
  const place = placeOf(message?.refId ?? 0);
  if (place < 0) return null;
  const [itemId, activityId] = (message!.params[place] ?? '').split('#');
  return { itemId: Number(itemId) || 0, activityId, isGiven: message!.refId === LetterMessage.Given };
}
