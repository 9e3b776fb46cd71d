import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { ItemProxy } from '#items/item/ItemProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { WorldBossProxy } from './WorldBossProxy';

/** A try is left, and at least the weakest of them lets the player in. */
class Hunt extends RPBaseFn {
  constructor(
    owner: RPBaseCtrl,
    fnId: EFnId,
    private readonly attempt: EItemRefId,
  ) {
    super(owner, fnId);
  }

  protected onCheck(): boolean {
    const weakest = WorldBossProxy.re.getWorldBossByFnId(this.fnId)[0]?.wbSubRef;
    const isLetIn = !!weakest && C_Player.level >= weakest.lv && C_Player.vipLevel >= weakest.vip;
    this.toggle(isLetIn && ItemProxy.re.getCount(this.attempt) > 0, RPPathMgr.p2(this.prePath, RPPathMgr.None));
    return true;
  }
}

/** The red points of world bosses. */
export class RPWorldBossCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPWorldBossCtrl';
  static readonly checks: Checks<RPWorldBossCtrl> = {
    throttleBoss: { news: [NotifyName.PlayerUpLevel], items: [EItemRefId.WorldBossNum] },
    throttleBossVip: { news: [NotifyName.PlayerUpLevel], items: [EItemRefId.WorldBossVipNum] },
  };
  readonly worldBossFn = new Hunt(this, EFnId.WorldBoss, EItemRefId.WorldBossNum);
  readonly worldBossRemoteFn = new Hunt(this, EFnId.WorldBossRemote, EItemRefId.WorldBossNum);
  readonly worldBossVipFn = new Hunt(this, EFnId.WorldBossVip, EItemRefId.WorldBossVipNum);
  readonly worldBossVipRemoteFn = new Hunt(this, EFnId.WorldBossVipRemote, EItemRefId.WorldBossVipNum);

  throttleBoss() {
    for (const checker of [this.worldBossFn, this.worldBossRemoteFn]) checker.throttle();
  }

  throttleBossVip() {
    for (const checker of [this.worldBossVipFn, this.worldBossVipRemoteFn]) checker.throttle();
  }
}
