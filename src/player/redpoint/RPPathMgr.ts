import { FnRefMgr } from '../fn/FnRefMgr';

/** Puts the paths of red points together: segments joined by dots, functions first, from the root down. */
export class RPPathMgr {
  static readonly SPLIT = '.';
  /** Of a function as a whole: no spot of its own, a further one, its common buttons. */
  static readonly None = 'RP_NONE';
  static readonly Other = 'RP1_1';
  static readonly ComBtn = 'RP1_2';
  static readonly ComBtn2 = 'RP1_3';
  static readonly ComBtn3 = 'RP1_4';

  static fnId(fnId: number): string {
    return `RP_${fnId}`;
  }

  private static join(...segments: (string | number)[]): string {
    return segments.join(RPPathMgr.SPLIT);
  }

  static p2: (one: string | number, two: string | number) => string = RPPathMgr.join;
  static p3: (one: string | number, two: string | number, three: string | number) => string = RPPathMgr.join;
  static p4 = RPPathMgr.join;
  static p5 = RPPathMgr.join;
  static p6 = RPPathMgr.join;

  private static joinFns(...fnIds: number[]): string {
    return RPPathMgr.join(...fnIds.map(RPPathMgr.fnId));
  }

  static fnId2 = RPPathMgr.joinFns;
  static fnId3 = RPPathMgr.joinFns;
  static fnId4 = RPPathMgr.joinFns;

  /** The innermost function of a path; 0 when there is none. */
  static fnIdOf(path: string): number {
    return Number(path.match(/.*RP_(\d+)/)?.[1] ?? 0);
  }

  /** The function with all that it lies in. */
  static prePath(fnId: number): string {
    const parent = FnRefMgr.it.getParFnId(fnId);
    const own = RPPathMgr.fnId(fnId);
    return parent > 0 ? RPPathMgr.p2(RPPathMgr.prePath(parent), own) : own;
  }

  static clickId(word: string): string {
    return `RP2_${word}`;
  }

  /** Under which a path's number is kept. */
  static extNumId(path: string): string {
    return `${path}_num`;
  }
}
