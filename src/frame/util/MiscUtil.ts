import { flash } from '#engine/animation/flash';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { random, randomInt } from '#engine/random';

/** A typed field as the server sends it in lists. */
export interface TypedEntry {
  key: string;
  type: string;
  stringValue?: string;
  int64Value?: number;
  boolValue?: boolean;
  floatValue?: number;
  doubleValue?: number;
}

const valueFields: Record<string, keyof TypedEntry> = {
  string: 'stringValue',
  int64: 'int64Value',
  bool: 'boolValue',
  float: 'floatValue',
  double: 'doubleValue',
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What many features share and what has no better place. */
export class MiscUtil {
  /** Resolves later, on the owner's engine timers; when they are cleared first, never. */
  static sleep(ms: number, owner: object = {}): Promise<void> {
    return new Promise(resolve => clock.once(ms, owner, () => resolve()));
  }

  /** One after another; the first that fails ends them all with its reason. */
  static async sequence(steps: readonly (() => Promise<unknown>)[]): Promise<true> {
    for (const step of steps) await step();
    return true;
  }

  /**
   * Copies typed entries into the fields that they name. The first entry of a key holds; a kind that is not known makes
   * the field null.
   */
  static format(target: object, entries: readonly TypedEntry[]) {
    for (const entry of [...entries].reverse()) {
      if (entry.key === '__proto__') continue;
      const field = valueFields[entry.type];
      (target as Record<string, unknown>)[entry.key] = field ? entry[field] : null;
    }
  }

  // ---- merging records: absent values are skipped, records merged field by field

  private static merge(target: object, source: object, replaces: (key: string) => boolean): object {
    const into = target as Record<string, unknown>;
    for (const [key, value] of Object.entries(source)) {
      if (key === '__proto__' || value === undefined) continue;
      const old = into[key];
      if (replaces(key)) into[key] = value;
      else if (isRecord(old) && isRecord(value)) MiscUtil.merge(old, value, () => false);
      else into[key] = value;
    }
    return target;
  }

  /** Every field of the source takes the place of the target's. */
  static mergeSrc<T extends object>(target: T, source: object): T {
    return MiscUtil.merge(target, source, () => true) as T;
  }

  /** Fields that the target has are replaced. */
  static mergeTar<T extends object>(target: T, source: object): T {
    const own = new Set(Object.keys(target));
    return MiscUtil.merge(target, source, key => own.has(key)) as T;
  }

  /** Fields that only the source has are taken as they are. */
  static mergeDiff<T extends object>(target: T, source: object): T {
    const own = new Set(Object.keys(target));
    return MiscUtil.merge(target, source, key => !own.has(key)) as T;
  }

  /** Fields that both have are replaced. */
  static mergeCom<T extends object>(target: T, source: object): T {
    return MiscUtil.mergeTar(target, source);
  }

  static cloneSrc<T extends object>(target: T, source: object): T {
    return MiscUtil.mergeSrc(structuredClone(target), source);
  }

  // ---- looks

  /** Reddens what was hit for a moment. */
  static doBeHit(node: Node, ms = 200) {
    if (node.parent) flash(node, ms, 'hit');
  }

  /** Lights a node up for a moment. */
  static doBlin(node: Node) {
    if (node.parent) flash(node, 300, 'bright');
  }

  // ---- colours

  static getRandomColor(): string {
    const pairs = ['FF', '00', '11', '22', '33', '44', '55', '66'];
    return `#${[0, 1, 2].map(() => pairs[randomInt(0, pairs.length - 1)]).join('')}`;
  }

  /** Any hue, never dull and never dark. */
  static getRandomVibrantColor(): string {
    const [hue, saturation, light] = [random() * 360, 0.5 + random() * 0.5, 0.6 + random() * 0.4];
    const reach = saturation * Math.min(light, 1 - light);
    const part = (turn: number) => {
      const place = (turn + hue / 30) % 12;
      const value = light - reach * Math.max(-1, Math.min(place - 3, 9 - place, 1));
      return Math.round(value * 255)
        .toString(16)
        .padStart(2, '0');
    };
    return `#${part(0)}${part(8)}${part(4)}`;
  }

  // ---- lists and texts

  /** Shuffles a list in place. */
  static upsetArray<T>(list: T[]): T[] {
    for (let index = 1; index < list.length; index++) {
      const other = randomInt(0, index);
      [list[index], list[other]] = [list[other], list[index]];
    }
    return list;
  }

  static isArrayEquation<T>(one: readonly T[], other: readonly T[]): boolean {
    return one.length === other.length && one.every(value => other.includes(value));
  }

  static containsSpace(text: string): boolean {
    return /\s/.test(text);
  }

  static getQualifiedClassName(object: object | null | undefined): string | undefined {
    return object?.constructor?.name;
  }
}
