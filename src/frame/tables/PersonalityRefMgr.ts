import { single } from '#mvc/instances';
import { EPersonalityType } from '../enums/shared';
import { RefLoader } from './RefLoader';

export interface PlayerLevelRef {
  lv: number;
  /** Experience for the next level: a reward key. */
  exp: string;
  /** How much of meat, wood and gold the ship holds. */
  meatNum: number;
  woodNum: number;
  blueDiamondNum: number;
  friendNum: number;
  /** Gifts of friends that can be taken in a day. */
  dailyFriendGiftLimit: number;
}

/** An avatar, a frame round it, or a title. */
export interface PersonalityRef {
  refId: number;
  type: EPersonalityType;
  name: string;
  /** How it is won. */
  desc: string;
  /** The item that opens it: a reward key, or nothing. */
  cost: string;
  attrs: string;
  /** How long it lasts; 0 for ever. */
  effectSecond: number;
  icon: number;
  /** 0 where the icon is all there is. */
  spine: number;
  /** 1 if new players may choose it. */
  init: number;
}

/** What a new player of this gender begins as. */
export interface CreateRoleRef {
  gender: number;
  name: string;
  desc: string;
  /** Row of `SpineStyleRef`. */
  ani: number;
}

declare module './TableRows' {
  interface TableRows {
    PlayerLevelRef: PlayerLevelRef;
    PersonalityRef: PersonalityRef;
    CreateRoleRef: CreateRoleRef;
  }
}

/** The player's levels, and what he shows of himself. */
export class PersonalityRefMgr {
  private readonly levels = RefLoader.it.gainArr('PlayerLevelRef', 'lv');
  private readonly personalities = RefLoader.it.gainDict('PersonalityRef');
  private readonly roles = RefLoader.it.gainDict('CreateRoleRef', '${ gender }');

  static get it(): PersonalityRefMgr {
    return single(PersonalityRefMgr);
  }

  getPlayerLevelRef(level: number): PlayerLevelRef | null {
    return this.levels[level - 1] ?? null;
  }

  getPlayerLevelRefs(): readonly PlayerLevelRef[] {
    return this.levels;
  }

  getMaxLevelRef(): PlayerLevelRef | null {
    return this.levels.at(-1) ?? null;
  }

  getPersonalityRef(id: number): PersonalityRef | null {
    return this.personalities.get(id);
  }

  getPersonalityRefs(): PersonalityRef[] {
    return this.personalities.values;
  }

  getRefsByType(type: EPersonalityType): PersonalityRef[] {
    return this.personalities.filter(ref => ref.type === type);
  }

  getCreateRoleAvatarRefs(): PersonalityRef[] {
    return this.getRefsByType(EPersonalityType.Avatar).filter(ref => ref.init === 1);
  }

  getCreateRoleRef(gender: number): CreateRoleRef | null {
    return this.roles.get(gender);
  }
}
