import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { TweenEffectScript } from '../../common/TweenEffectScript';

const interval = 500;
/** The last seconds beat. */
const close = 10 * Second;

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** When a battle of many begins and ends, by the server's clock; 0 for unknown. */
    MapInsSetStartEndTime: readonly [start: number, end: number];
  }
}

/** Until the first shot, then until the last. */
export class PvpStartEndTimeScript extends SMediator<Node & mui.ui.pvp.item.VarazizazuTopUI['uiTime']> {
  static override readonly NAME = '#PvpStartEndTimeScript';
  private start = 0;
  private end = 0;

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapInsSetStartEndTime]: ([start, end]) => {
        Object.assign(this, { start: start || 0, end: end || 0 });
        clock.loop(interval, this, this.tick);
        this.tick();
      },
      [NotifyName.MapInsSetEndTime]: () => clock.clear(this, this.tick),
    };
  }

  override onRegister() {
    this.reveal(false, false);
  }

  override onRemove() {
    clock.clear(this, this.tick);
  }

  private reveal(isEarly: boolean, isRunning: boolean) {
    const { lblStartTips, lblStartTime, lblEndTime, imgTime } = this.view;
    lblStartTips.visible = lblStartTime.visible = isEarly;
    lblEndTime.visible = imgTime.visible = isRunning;
  }

  private tick() {
    const { start, end, view } = this;
    const { lblStartTime, lblEndTime } = view;
    const now = TimeUtil.serverTime;
    const isEarly = start > now;
    this.reveal(isEarly, !isEarly && !!end);
    if (isEarly) return count(lblStartTime, start - now);
    rest(lblStartTime);
    if (end) {
      if (end > now) return count(lblEndTime, end - now);
      lblEndTime.text = '已结束';
      rest(lblEndTime);
    }
    clock.clear(this, this.tick);
    Object.assign(this, { start: 0, end: 0 });
  }
}

function count(label: Label, left: number) {
  label.text = TimeUtil.leftTime1(left, 'mm:ss');
  if (left < close && !label.getScript(TweenEffectScript))
    Object.assign(label.addScript(TweenEffectScript), { effectType: 'scale', duration: 1000, param: 1.2 }).flush();
}

function rest(label: Label) {
  UIUtil.destroyComponent(label, TweenEffectScript);
  label.scale.set(1);
}
