import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EItemFnType } from '#frame/enums/shared';
import { ItemFactory } from '#items/item/ItemFactory';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { PetProxy } from './PetProxy';
import { PetRefMgr } from './PetRefMgr';

/** A pet can be woken or raised. */
class PetSubFn extends RPBaseFn {
  protected onCheck(): boolean {
    for (const item of PetRefMgr.it.getPetItemVOs())
      this.toggle(PetProxy.re.getAllRed(item), RPPathMgr.p2(this.prePath, item.refId));
    return true;
  }
}

/** The handbook can be raised. */
class PetBookFn extends RPBaseFn {
  protected onCheck(): boolean {
    const next = PetRefMgr.it.getPetBookStageRef(PetProxy.re.getPetInfoVO().getBookStage() + 1);
    this.toggle(!!ItemFactory.it.key2Item(next?.cost)?.isEnough(false), this.prePath);
    return true;
  }
}

/** A place is free, and there is a skill for it. */
class PetSkillFn extends RPBaseFn {
  protected onCheck(): boolean {
    const info = PetProxy.re.getPetInfoVO();
    const hasSkill = PetProxy.re.getPetSkillNumRed() > 0;
    for (const { refId, order } of PetRefMgr.it.getPetSkillIndexRefs()) {
      const isFree = !info.getPetSkillVO(refId) && info.getBookStage() >= order;
      this.toggle(hasSkill && isFree, RPPathMgr.p2(this.prePath, refId));
    }
    return true;
  }
}

/** What can be done with pets, their handbook and their skills. */
export class RPPetCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPPetCtrl';
  static readonly checks: Checks<RPPetCtrl> = {
    throttlePetSub: { news: [CmdCode.PetStageUp, CmdCode.PetSetAppear], uses: [EItemFnType.Pet] },
    throttlePetIllustrated: { news: [CmdCode.PetBookStageUp], items: [EItemRefId.PetSl] },
    throttlePetSkill: {
      news: [
        CmdCode.PetStageUp,
        CmdCode.PetSetAppear,
        CmdCode.PetBookStageUp,
        CmdCode.PetSkillUp,
        CmdCode.PetSkillDown,
      ],
    },
  };

  readonly rpPetSubFn = new PetSubFn(this, EFnId.PetSub);
  readonly rpPetIllustratedFn = new PetBookFn(this, EFnId.PetIllustrated);
  readonly rpPetSkillFn = new PetSkillFn(this, EFnId.PetSkill);

  throttlePetSub() {
    this.rpPetSubFn.throttle();
  }

  throttlePetIllustrated() {
    this.rpPetIllustratedFn.throttle();
  }

  throttlePetSkill() {
    this.rpPetSkillFn.throttle();
  }
}
