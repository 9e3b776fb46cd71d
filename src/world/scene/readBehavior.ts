import { EBehaviorType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';

/** What each kind carries; all of it numbers. */
const fields: Partial<Record<EBehaviorType, { name: 'MapLockCamp' | 'AddBuffBhv'; keys: readonly string[] }>> = {
  [EBehaviorType.LockCamp]: { name: NotifyName.MapLockCamp, keys: ['s', 'wc', 'c'] },
  [EBehaviorType.AddBuff]: { name: NotifyName.AddBuffBhv, keys: ['b', 'f', 't', 's', 'e', 'at'] },
};

/**
 * Reads what another player's client has written. Anything but plain numbers is passed over, and nobody else steers our
 * heroes.
 */
export function readBehavior(type: EBehaviorType, text: string, ownPlayerId: number) {
  const kind = fields[type];
  if (!kind || !text) return null;
  let source: unknown;
  try {
    source = JSON.parse(text);
  } catch {
    return null;
  }
  if (typeof source !== 'object' || source === null) return null;
  const values = source as Record<string, unknown>;
  const present = kind.keys.filter(key => values[key] !== undefined && values[key] !== null);
  if (present.some(key => !Number.isFinite(values[key]))) return null;
  const body = Object.fromEntries(present.map(key => [key, values[key] as number]));
  const isAboutUs = type === EBehaviorType.LockCamp && (body.wc === ownPlayerId || body.wc === undefined);
  return isAboutUs ? null : { name: kind.name, body };
}
