import { clock } from '#engine/clock';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { InsArg } from '#instance/ins/InsArg';
import type { Reactions } from '#mvc/Reactions';
import type { Scene } from '#world/scene/Scene';

const interval = 200;

/** The time that is left of a fight, which runs from its start to its end. When it has run out everybody hears of it. */
export class InsTimeScript extends SMediator<Label> {
  static override readonly NAME: string = '#InsTimeScript';
  protected scene: Scene | null = null;
  /** In ms; -1 without one. */
  private limit = -1;
  private canStop = true;

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapInsSetStartTime]: () => this.startLeftTime(),
      [NotifyName.MapInsSetEndTime]: () => this.canStop && this.stopLeftTime(),
    };
  }

  override onRemove() {
    this.stopLeftTime();
    this.scene = null;
  }

  flush(scene: Scene, limit: number | InsArg, canStop = true) {
    this.scene = scene;
    this.limit = typeof limit === 'number' ? limit : limit.insTimeLimit;
    this.canStop = canStop;
    if (this.limit > -1) this.showLeft(this.left);
    else this.view.text = '无限制';
  }

  startLeftTime() {
    if (this.limit > -1) clock.loop(interval, this, this.tick);
  }

  stopLeftTime() {
    clock.clear(this, this.tick);
  }

  private get left(): number {
    const now = TimeUtil.serverTime;
    return (this.scene?.context.startTime || now) + this.limit - now;
  }

  protected showLeft(left: number) {
    this.view.text = TimeUtil.leftTime(left);
  }

  private tick() {
    const { left } = this;
    this.showLeft(Math.max(0, left));
    if (left > 0) return;
    this.stopLeftTime();
    AppFacade.it.eventAll(NotifyName.MapInsTimeEnd, this.limit);
  }
}
