import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EItemFnType } from '#frame/enums/shared';
import { type GeneralDevilFruitRef, GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { EquipProxy } from '../equip/EquipProxy';
import { EquipRefMgr } from '../equip/EquipRefMgr';
import { GemProxy } from '../gem/GemProxy';
import { GemRefMgr, type GemSlotRef, typesOf } from '../gem/GemRefMgr';
import { PirateReportProxy } from '../pirateReport/PirateReportProxy';
import { PirateReportRefMgr } from '../pirateReport/PirateReportRefMgr';
import { GeneralProxy } from './GeneralProxy';
import type { GeneralVO } from './GeneralVO';

const canPay = (cost: string | undefined) => GoodsUtils.goodesCheck(ItemFactory.it.key2Items(cost), false, true, false);

/** Something that the heroes of the line-up can do: each of them has a point for it. */
class HeroFn extends RPBaseFn {
  constructor(
    owner: RPBaseCtrl,
    fnId: EFnId,
    private readonly canDo: (hero: GeneralVO) => boolean,
    private readonly place = '',
  ) {
    super(owner, fnId);
  }

  protected onCheck(): boolean {
    const before = RPPathMgr.prePath(EFnId.General);
    for (const { refId } of GeneralRefMgr.it.getGeneralRefs()) {
      const hero = GeneralProxy.re.getGeneral(refId);
      const path = RPPathMgr.p3(before, refId, this.pFnId);
      this.toggle(!!hero?.isSelect && this.canDo(hero), this.place ? RPPathMgr.p2(path, this.place) : path);
    }
    return true;
  }
}

const canRise = (hero: GeneralVO) => (hero.getNextLvRef()?.star ?? 0) <= hero.star && canPay(hero.getLvRef()?.cost);
const canGainStar = (hero: GeneralVO) => !hero.isMaxStar() && canPay(hero.getStarRef()?.cost);

/** For one of his eight places there is something better in the chest. */
function canDress({ generalId, equipType }: GeneralVO): boolean {
  const first = equipType === net.CmdEquipType.TYPE_PVE ? 1 : 11;
  return [0, 1, 2, 3, 4, 5, 6, 7].some(index => {
    const worn = EquipProxy.re.getAreaEquip(generalId, first + index);
    return worn ? EquipProxy.re.isExistHighScore(worn, generalId) : EquipProxy.re.isExistIdle(first + index, generalId);
  });
}

const canOpen = ({ refId, cost }: GeneralDevilFruitRef) => !GeneralProxy.re.isDevilFruit(refId) && canPay(cost);
const canWearNewFruit = (hero: GeneralVO) =>
  hero.star >= (hero.getRef()?.devilFruitStar ?? 0) && GeneralRefMgr.it.getGeneralDevilFruitRefs().some(canOpen);

/** A gem that an open slot waits for, or a better one than it holds. */
class GemFn extends RPBaseFn {
  protected onCheck(): boolean {
    const before = RPPathMgr.prePath(EFnId.General);
    for (const hero of GeneralProxy.re.getGenerals())
      for (const area of EquipRefMgr.it.getAllArea())
        for (const slot of GemRefMgr.it.getGemSlotRefs(area) ?? [])
          this.toggle(
            canSetGem(hero, slot),
            RPPathMgr.p5(before, hero.generalId, this.pFnId, slot.equipPart, slot.index),
          );
    return false; // those outside the line-up were not looked at
  }
}

function canSetGem({ generalId, star }: GeneralVO, slot: GemSlotRef): boolean {
  const set = GemProxy.re.getAreaGemSlotInfoVO(slot.refId, generalId);
  return set ? set.isReplaceRed() : slot.star <= star && GemProxy.re.isMaxGem(typesOf(slot), -1);
}

class GemBookFn extends RPBaseFn {
  protected onCheck(): boolean {
    const next = GemRefMgr.it.getGemBookStageRef(GemProxy.re.getBookStage() + 1);
    const cost = ItemFactory.it.key2Item(next?.cost);
    this.toggle(!!cost && cost.getBagCount() >= cost.count, this.prePath);
    return !!next;
  }
}

/** What the heroes of the line-up can do: rise, gain a star, dress better, wear a new fruit or gem. */
export class RPGeneralCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPGeneralCtrl';
  static readonly checks: Checks<RPGeneralCtrl> = {
    throttle: { news: [CmdCode.GeneralFight, CmdCode.GeneralDown] },
    throttleLevel: { items: [EItemRefId.Meat], kinds: [net.CmdItemType.general_debris] },
    throttleStar: { items: [EItemRefId.StarStone], kinds: [net.CmdItemType.general_debris] },
    throttleEquip: {
      news: [
        CmdCode.GeneralUpgradeLevel,
        CmdCode.GeneralSwitchEquipType,
        CmdCode.EquipDress,
        CmdCode.EquipUndress,
        CmdCode.EquipUpdateBc,
        CmdCode.EquipSplit,
      ],
    },
    throttleSkill: {
      news: [CmdCode.GeneralDevilFruitDress, CmdCode.GeneralDevilFruitUndress, CmdCode.GeneralDevilFruitUnlock],
      uses: [EItemFnType.DevilFruit],
    },
    throttleGem: {
      news: [CmdCode.GemDress, CmdCode.GemUndress, CmdCode.ItemSplit, CmdCode.GeneralStar],
      kinds: [net.CmdItemType.gem],
    },
    throttleGemBookStage: { news: [CmdCode.GemBookStageUp], items: [EItemRefId.GemFo] },
    throttlePirateReport: { news: [CmdCode.PirateReportLevelUp], uses: [EItemFnType.PirateReport] },
  };

  readonly generalLevelFn = new HeroFn(this, EFnId.Level, canRise);
  readonly generalStarFn = new HeroFn(this, EFnId.Star, canGainStar);
  readonly generalEquipFn = new HeroFn(this, EFnId.Equip, canDress);
  readonly generalSkillFn = new HeroFn(this, EFnId.Skill, canWearNewFruit, 'DevilFruit');
  readonly generalGemFn = new GemFn(this, EFnId.Gem);
  readonly generalGemBookStageFn = new GemBookFn(this, EFnId.GemBookStage);
  readonly generalPirateReportFn = new RPCheckFn(this, EFnId.PirateReport, check => {
    for (const camp of PirateReportRefMgr.it.getPirateReportTypeRefs())
      for (const { refId } of PirateReportRefMgr.it.getTypePirateReportRefs(camp.refId))
        check.toggle(PirateReportProxy.re.isPirateReportRed(refId), RPPathMgr.p2(check.prePath, refId));
  });

  throttleLevel() {
    this.generalLevelFn.throttle();
  }

  throttleStar() {
    this.generalStarFn.throttle();
  }

  throttleEquip() {
    this.generalEquipFn.throttle();
  }

  throttleSkill() {
    this.generalSkillFn.throttle();
  }

  throttleGem() {
    this.generalGemFn.throttle();
  }

  throttleGemBookStage() {
    this.generalGemBookStageFn.throttle();
  }

  throttlePirateReport() {
    this.generalPirateReportFn.throttle();
  }
}
