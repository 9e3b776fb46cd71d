import { single } from '#mvc/instances';
import type { Dictionary } from '../containers/Dictionary';
import { StrUtil } from '../util/StrUtil';
import { RefLoader } from './RefLoader';

/** The one row of global values; costs and rewards are reward keys. */
export interface GlobalRef {
  dmgCalcConfig: string;
  playerNicknameMaxLen: number;
  playerChangeNameCost: string;
  playerChangeNameItemCost: string;
  chatCD: number;
  chatWorldMaxCount: number;
  chatMaxLength: number;
  chatLevelLimit: number;
  /** Levels at which the first charge is offered. */
  showFirstChargeLv: string;
  rebirthCost: string;
  newHandSceneId: number;
  mainSceneId: number;
  /** With a monster nearer than this, people on the map refuse to act; map pixels. */
  NpcMonsterDist: number;
  wx2AppReward: string;

  // The rest is for the server.
  /** What a new player has and is. */
  initReward: string;
  initAttr: string;
  initLevel: number;
  initGeneral: string;
  initAvatarFrame: number;
  initDeclaration: string;
  playerNicknameMinLen: number;
  friendRandomCount: number;
  friendBlackSize: number;
  friendGiftReward: string;
  friendGiftRewardLimit: number;
  emailMaxCount: number;
  levelStarDesc: readonly string[];
}

export interface PreDescRef {
  id: number;
  name: string;
  desc: string;
}

export interface CmdCodeRef {
  refId: string;
  name: string;
  enName: string;
}

declare module './TableRows' {
  interface TableRows {
    GlobalRef: GlobalRef;
    PreDescRef: PreDescRef;
    CmdCodeRef: CmdCodeRef;
  }
}

export class GlobalRefMgr {
  readonly ref = RefLoader.it.gainSingle('GlobalRef');
  private readonly descriptions = RefLoader.it.gainDict('PreDescRef', '${ id }');
  private readonly damage = StrUtil.split2Float(this.ref.dmgCalcConfig ?? '');
  private codes: Dictionary<CmdCodeRef> | null = null;

  static get it(): GlobalRefMgr {
    return single(GlobalRefMgr);
  }

  getDmgCalcConfig(): readonly number[] {
    return this.damage;
  }

  /** Texts for the time before the login: age advice, agreements, privacy. */
  getPreDescRef(id: number): PreDescRef | null {
    return this.descriptions.get(id);
  }

  /** Only logs ask for names of codes, so the table is taken when the first one does. */
  getCodeRef(code: string): CmdCodeRef | null {
    this.codes ??= RefLoader.it.gainDict('CmdCodeRef');
    return this.codes.get(code);
  }

  getCodeDesc(code: string): string | undefined {
    const ref = this.getCodeRef(code);
    return ref ? `${ref.enName}|${ref.name}` : undefined;
  }
}
