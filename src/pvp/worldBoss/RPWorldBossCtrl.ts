import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ItemProxy } from '#items/item/ItemProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { WorldBossProxy } from './WorldBossProxy';

const has = (attempt: EItemRefId) => ItemProxy.re.getCount(attempt) > 0;

/** A try is left. */
class Hunt extends RPBaseFn {
  protected onCheck(): boolean {
    this.toggle(this.isDue, RPPathMgr.p2(this.prePath, RPPathMgr.None));
    return true;
  }

  protected get isDue(): boolean {
    return has(EItemRefId.WorldBossNum);
  }
}

/** The same, and the weakest of them lets the player in. */
class VipHunt extends Hunt {
  protected override get isDue(): boolean {
    const weakest = WorldBossProxy.re.getWorldBossByFnId(this.fnId)[0]?.wbSubRef;
    return !!weakest && C_Player.vipLevel >= weakest.vip && has(EItemRefId.WorldBossVipNum);
  }
}

/** The red points of world bosses. */
export class RPWorldBossCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPWorldBossCtrl';
  static readonly checks: Checks<RPWorldBossCtrl> = {
    throttleBoss: { items: [EItemRefId.WorldBossNum] },
    throttleBossVip: { items: [EItemRefId.WorldBossVipNum] },
  };
  readonly worldBossFn = new Hunt(this, EFnId.WorldBoss);
  readonly worldBossRemoteFn = new Hunt(this, EFnId.WorldBossRemote);
  readonly worldBossVipFn = new VipHunt(this, EFnId.WorldBossVip);
  readonly worldBossVipRemoteFn = new VipHunt(this, EFnId.WorldBossVipRemote);

  throttleBoss() {
    for (const checker of [this.worldBossFn, this.worldBossRemoteFn]) checker.throttle();
  }

  throttleBossVip() {
    for (const checker of [this.worldBossVipFn, this.worldBossVipRemoteFn]) checker.throttle();
  }
}
