import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ItemProxy } from '#items/item/ItemProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { WorldBossProxy } from './WorldBossProxy';

const has = (item: EItemRefId) => ItemProxy.re.getCount(item) > 0;

/** A try is left. */
class Common extends RPBaseFn {
  protected onCheck(): boolean {
    this.toggle(has(EItemRefId.WorldBossNum), RPPathMgr.p2(this.prePath, RPPathMgr.None));
    return true;
  }
}

/** A try is left, and at least the weakest of them lets the player in. */
class Vip extends RPBaseFn {
  protected onCheck(): boolean {
    const weakest = WorldBossProxy.re.getWorldBossByFnId(this.fnId)[0]?.wbSubRef;
    const isDue = !!weakest && C_Player.vipLevel >= weakest.vip && has(EItemRefId.WorldBossVipNum);
    this.toggle(isDue, RPPathMgr.p2(this.prePath, RPPathMgr.None));
    return true;
  }
}

/** The red points of world bosses. */
export class RPWorldBossCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPWorldBossCtrl';
  static readonly checks: Checks<RPWorldBossCtrl> = {
    throttleBoss: { items: [EItemRefId.WorldBossNum] },
    throttleBossVip: { items: [EItemRefId.WorldBossVipNum] },
  };
  readonly worldBossFn = new Common(this, EFnId.WorldBoss);
  readonly worldBossRemoteFn = new Common(this, EFnId.WorldBossRemote);
  readonly worldBossVipFn = new Vip(this, EFnId.WorldBossVip);
  readonly worldBossVipRemoteFn = new Vip(this, EFnId.WorldBossVipRemote);

  throttleBoss() {
    for (const checker of [this.worldBossFn, this.worldBossRemoteFn]) checker.throttle();
  }

  throttleBossVip() {
    for (const checker of [this.worldBossVipFn, this.worldBossVipRemoteFn]) checker.throttle();
  }
}
