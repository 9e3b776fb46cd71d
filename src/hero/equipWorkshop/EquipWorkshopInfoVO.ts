import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { type EquipWorkshopLevelRef, type EquipWorkshopLuckyRef, EquipWorkshopRefMgr } from './EquipWorkshopRefMgr';

/** At which level the smith works, and how much luck the player has gathered. */
export class EquipWorkshopInfoVO {
  readonly level: number;
  readonly round: number;
  readonly score: number;

  constructor({ level, round, score }: net.CmdEquipWorkshopInfo) {
    this.level = level;
    this.round = round;
    this.score = score;
  }

  getEquipWorkshopLuckyRef(): EquipWorkshopLuckyRef | null {
    return EquipWorkshopRefMgr.it.getEquipWorkshopLuckyRef(this.round);
  }

  /** At both ends it stays the same. */
  getNextEquipWorkshopLevelRef(up: boolean): EquipWorkshopLevelRef | undefined {
    const refs = EquipWorkshopRefMgr.it.getEquipWorkshopLevelRefs();
    const place = Math.max(
      0,
      refs.findIndex(({ level }) => level === this.level),
    );
    return refs[Math.max(0, Math.min(refs.length - 1, place + (up ? 1 : -1)))];
  }

  /** The highest for the captain's level. */
  getMaxEquipWorkshopLevelRef(): EquipWorkshopLevelRef | undefined {
    const refs = EquipWorkshopRefMgr.it.getEquipWorkshopLevelRefs();
    return refs.findLast(({ level }) => level <= C_Player.level) ?? refs[0];
  }
}
