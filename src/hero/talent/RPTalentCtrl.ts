import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { TalentProxy } from './TalentProxy';
import { type TalentRef, TalentRefMgr } from './TalentRefMgr';

/** One of the first rows, as far as the captain's level reaches, can be paid. */
function canPayOne(refs: readonly TalentRef[], lit: readonly number[], highest: number): boolean {
  const tooHigh = refs.findIndex(({ level }) => level > C_Player.level);
  return refs
    .slice(0, tooHigh < 0 ? refs.length : tooHigh)
    .some(({ refId, level, cost }) => level <= highest && !lit.includes(refId) && isHeld(cost));
}

/** A talent can be lit. */
export class RPTalentCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPTalentCtrl';
  static readonly checks: Checks<RPTalentCtrl> = {
    throttle: {
      news: [NotifyName.PlayerUpLevel, CmdCode.TalentActive, CmdCode.TalentAdvanceActive],
      items: [EItemRefId.Gold, EItemRefId.TalenItem, EItemRefId.TalenItem2],
    },
  };

  readonly rpFn = new RPCheckFn(this, EFnId.Talent, check => {
    const talents = TalentProxy.re.getTalentVO();
    const refs = TalentRefMgr.it;
    const calls =
      !!talents &&
      (canPayOne(refs.getTalentRefs(), talents.refIds, Number.POSITIVE_INFINITY) ||
        canPayOne(refs.getTalentAdvanceLevelRefs(), talents.advanceIds, talents.getRefIdMaxLevel()));
    check.toggle(calls, RPPathMgr.p2(check.prePath, RPPathMgr.ComBtn));
  });
}
