import type { CarnivalActiveRef } from '#activity/carnival/carnivalRefs';
import { TaskProxy } from '#activity/task/TaskProxy';
import type { Skeleton } from '#engine/animation/Skeleton';
import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** What a gift on the carnival's bar holds, and where it stands. */
    CarnivalProgPoint: { x: number; reward: ItemVO[] };
  }
}

const kind = net.CmdTaskType.Carnival_Type;
/** As large as the gift: its neighbours stand close. */
const glowScale = [0.52, 0.4] as const;

/** A great gift on the carnival's bar of points. */
export class CarnivalProgMarker extends mui.ui.carnival.CarnivalProgPointUI {
  private isReady = false;
  private glow: Skeleton | null = null;

  constructor(private readonly ref: CarnivalActiveRef) {
    super();
    this.on('click', this.onClick, this);
    GoodsUtils.regVOCtrlScript(this.goods, this.reward[0] ?? null, false, false);
    this.goods.mouseEnabled = false;
    this.lbl.text = this.need;
  }

  get need(): number {
    return ItemFactory.it.key2Item(this.ref.needActive)?.count ?? 0;
  }

  private get reward(): ItemVO[] {
    return ItemFactory.it.key2Items(this.ref.reward);
  }

  refresh() {
    const isTaken = TaskProxy.re.isActiveReward(kind, this.ref.refId);
    this.isReady = !isTaken && ItemProxy.re.getCount(EItemRefId.CarnivalScore) >= this.need;
    this.imgFinish.visible = isTaken;
    this.box.gray = !isTaken && !this.isReady;
    RPMgr.setIcon(this.isReady, this.box);
    if (this.isReady) this.glow ??= this.makeGlow();
    else {
      this.glow?.destroy();
      this.glow = null;
    }
  }

  private makeGlow(): Skeleton {
    const path = 'spine/daySignin/ui_mrqd.sk';
    const glow = AniMgr.it.addSpine(path, this.boxAni, 2, 0, 'CarnivalMain', each => each.play(0));
    glow.scale.set(...glowScale);
    return glow;
  }

  private onClick(event: PointerEvent) {
    event.stopPropagation();
    const { reward } = this;
    if (this.isReady) void spend(this, () => TaskProxy.re.sendTaskActiveReward(kind, this.ref.refId));
    else if (this.goods.visible && reward[0]) showGoodsTip(reward[0]);
    else AppFacade.it.sendNotification(NotifyName.CarnivalProgPoint, { x: this.x, reward });
  }
}
