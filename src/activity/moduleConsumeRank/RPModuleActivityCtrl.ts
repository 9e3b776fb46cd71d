import { ModuleSignProxy } from '#activity/moduleSign/ModuleSignProxy';
import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { EItemFnType } from '#frame/enums/shared';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { CmdCode } from '#net/CmdCode';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';
import { EModuleShopType } from './moduleConsumeRankRefs';

/** The first records are still under way when the player enters. */
const pause = 1000;

const holdsSome = (key: string | undefined) => (ItemFactory.it.key2Item(key)?.getBagCount() ?? 0) > 0;

/** The functions of a festival are numbered from that of its hub. */
const hubOf = (fnId: number) => fnId - (fnId % 100);

/** Also lights the festival's own hub where its parts belong to another function. */
function toggleAll(check: RPBaseFn, shown: boolean, fnId: number, ...more: string[]) {
  const path = [RPPathMgr.prePath(fnId), ...more].join(RPPathMgr.SPLIT);
  check.toggle(shown, path);
  const hub = hubOf(fnId);
  if (hub !== FnRefMgr.it.getParFnId(fnId))
    check.toggle(shown, [RPPathMgr.prePath(hub), RPPathMgr.fnId(fnId), ...more].join(RPPathMgr.SPLIT));
}

/** What calls at the wishes of a festival: packs, the shop, a wish that can be made, and rewards of tasks. */
class WishCheck extends RPBaseFn {
  /** Of the festival that is on, or was the last. */
  private taskFnId = 0;

  private get activity() {
    const refMgr = ModuleConsumeRankProxy.re.getRefMgrByfnId(this.fnId);
    const info = refMgr && ModuleConsumeRankProxy.re.getInfo(refMgr.activityId!);
    const record = refMgr?.getActVO();
    return refMgr && info && record ? { refMgr, info, record } : null;
  }

  protected onCheck(): boolean {
    this.checkAllRP();
    return true;
  }

  checkAllRP() {
    this.checkGift();
    this.checkShop();
    this.checkItem();
    this.checkTask();
  }

  checkGift() {
    const { activity } = this;
    const hasPacks = !!activity?.refMgr.getShopRefs(EModuleShopType.Gift)?.length;
    const isNew = CommonProxy.re.isSameDayFirst(CommonName.ModuleConsumeRankGift);
    toggleAll(this, hasPacks && activity!.record.isAction && isNew, this.fnId, 'gift');
  }

  checkShop() {
    const { activity } = this;
    const [first] = activity?.refMgr.getShopRefs(EModuleShopType.Shop) ?? [];
    const isNew = CommonProxy.re.isSameDayFirst(CommonName.ModuleConsumeRankShop);
    toggleAll(this, !!first && activity!.record.isUse && isNew && holdsSome(first.cost), this.fnId, 'shop');
  }

  checkItem() {
    toggleAll(this, this.canWish(), this.fnId, RPPathMgr.ComBtn);
  }

  private canWish(): boolean {
    const { activity } = this;
    if (!activity?.record.isUse) return false;
    const { refMgr, info } = activity;
    return (
      info.freeCount === 0 ||
      refMgr.getItemRefs().some(({ itemCost }) => holdsSome(itemCost)) ||
      refMgr
        .getWishProcessRewardRefs()
        .some(({ refId, needCount }) => needCount <= info.historyCount && !info.processIds.includes(refId))
    );
  }

  checkTask() {
    this.taskFnId = this.activity?.refMgr.getConfig()?.taskFnId ?? this.taskFnId;
    if (this.taskFnId) toggleAll(this, this.hasTask(), this.taskFnId);
  }

  private hasTask(): boolean {
    const { activity } = this;
    if (!activity?.refMgr.isTask() || !activity.record.isUse) return false;
    const today = activity.info.getStartOpenDay();
    return activity.info.getTasks().some(task => task.getDay() <= today && task.state === net.TaskState.Achieved);
  }
}

/** The red points of festivals: three of each, by function. */
export class RPModuleActivityCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPModuleActivityCtrl';
  static readonly checks: Checks<RPModuleActivityCtrl> = {
    throttleTask: { news: [CmdCode.ModuleConsumeRankTaskReward, CmdCode.ModuleConsumeRankTaskBc] },
    throttleItem: {
      news: [CmdCode.ModuleConsumeRankWish, CmdCode.ModuleConsumeRankProcessReward],
      uses: [EItemFnType.ModuleConsumeRank],
    },
    throttleSign: { news: [CmdCode.ModuleSignInfo, CmdCode.ModuleSignReward, CmdCode.ModuleSignInfoBc] },
    throttleGift: { keys: [CommonName.ModuleConsumeRankGift] },
    throttleShop: { keys: [CommonName.ModuleConsumeRankShop] },
    throttleAll: {
      news: [CmdCode.ModuleConsumeRankActivityInfo],
      activities: [net.CmdEnumActivityType.ModuleConsumeRank],
    },
  };

  private readonly wishes = [EFnId.ModuleLottery, EFnId.XCQDLottery, EFnId.HSHDLottery].map(
    fnId => new WishCheck(this, fnId),
  );

  /** A day that has no gift of its own calls nobody. */
  private readonly signs = [EFnId.ModuleSign, EFnId.XCQDSign, EFnId.HSHDSign].map(
    fnId =>
      new RPCheckFn(this, fnId, check => {
        const refMgr = ModuleSignProxy.re.getRefMgrByfnId(fnId);
        const info = refMgr && ModuleSignProxy.re.getInfo(refMgr.activityId!);
        const waits =
          !!info && !info.isReceive(info.loginDays) && refMgr.getSignRefs().some(row => info.canReceive(row));
        toggleAll(check, waits && !!refMgr?.getActVO()?.isAction, fnId);
      }),
  );

  override init() {
    clock.once(pause, this, this.throttle);
  }

  throttleAll() {
    for (const check of this.wishes) check.checkAllRP();
  }

  throttleGift() {
    for (const check of this.wishes) check.checkGift();
  }

  throttleShop() {
    for (const check of this.wishes) check.checkShop();
  }

  throttleItem() {
    for (const check of this.wishes) check.checkItem();
  }

  throttleTask() {
    for (const check of this.wishes) check.checkTask();
  }

  throttleSign() {
    for (const check of this.signs) check.throttle();
  }
}
