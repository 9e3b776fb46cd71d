import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EItemFnType } from '#frame/enums/shared';
import { ItemProxy } from '#items/item/ItemProxy';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MountProxy } from './MountProxy';
import { MountRefMgr } from './MountRefMgr';

/** Each mount has a point for its level, its star, its saddle that is empty, and for being woken. */
function checkList(check: RPCheckFn) {
  for (const { refId, cost } of MountRefMgr.it.getMountRefs()) {
    const mount = MountProxy.re.getMountVO(refId);
    const toggle = (shown: boolean, part: string) => void check.toggle(shown, RPPathMgr.p3(check.prePath, refId, part));
    toggle(!mount && isHeld(cost), RPPathMgr.ComBtn);
    if (!mount) continue;
    toggle(isHeld(mount.getNextLevelRef()?.cost), 'Level');
    toggle(isHeld(mount.getNextStarRef()?.cost), 'Star');
    toggle(mount.generalId <= 0, 'General');
  }
}

/** What is held lifts the reins to their next stage. */
function checkRein(check: RPCheckFn) {
  const { it } = MountRefMgr;
  const stage = it.getStageRef(MountProxy.re.getMountStage());
  const missing = (stage?.endExp ?? 0) - ItemProxy.re.getCount(EItemRefId.MountReinExp);
  const offered = it.getStageItemRefs().reduce((sum, { refId, exp }) => sum + exp * ItemProxy.re.getCount(refId), 0);
  check.toggle(MountProxy.re.canReinGrow() && offered > 0 && offered >= missing, check.prePath);
}

function checkBook(check: RPCheckFn) {
  const hasReward = (id: number) => !!MountProxy.re.getMountVO(id) && !MountProxy.re.isReward(id);
  check.toggle(MountRefMgr.it.getAllBookIds().some(hasReward), check.prePath);
}

/** What can be done for mounts. */
export class RPMountCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPMountCtrl';
  static readonly checks: Checks<RPMountCtrl> = {
    throttleList: {
      news: [CmdCode.MountLevelUp, CmdCode.MountStarUp, CmdCode.MountUp, CmdCode.MountDown, CmdCode.MountActive],
      items: [EItemRefId.MountExp],
      uses: [EItemFnType.Mount],
    },
    throttleRein: { uses: [EItemFnType.MountReinExp] },
    throttleBook: { news: [CmdCode.MountActiveReward, CmdCode.MountActive] },
  };

  readonly mountListFn = new RPCheckFn(this, EFnId.MountList, checkList);
  readonly mountReinFn = new RPCheckFn(this, EFnId.MountRein, checkRein);
  readonly mountBookFn = new RPCheckFn(this, EFnId.MountBook, checkBook);

  throttleList() {
    this.mountListFn.throttle();
  }

  throttleRein() {
    this.mountReinFn.throttle();
  }

  throttleBook() {
    this.mountBookFn.throttle();
  }
}
