import { clock } from '#engine/clock';
import type { Label } from '#engine/text/Label';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';

/** The time until a fight that all enter before it begins. Only one at a time. */
export class InsPrepareTimeScript extends SMediator<Label> {
  static override readonly NAME = 'InsPrepareTimeScript';
  private end = 0;
  private wasShown = false;

  protected override reactions(): Reactions {
    return {
      [CmdCode.InsStartBc]: () => {
        if (this.wasShown) UIUtil.showTips('挑战开始');
      },
    };
  }

  override onRemove() {
    clock.clearAll(this);
  }

  flush(end: number) {
    this.end = end;
    this.wasShown = false;
    clock.loop(Second, this, this.tick);
    this.tick();
  }

  private tick() {
    const left = this.end - TimeUtil.serverTime;
    this.view.text = left > 0 ? StrUtil.format('准备中:{0}', TimeUtil.leftTime1(left, 'mm:ss')) : '';
    if (left > 0) {
      this.wasShown = true;
      return;
    }
    clock.clear(this, this.tick);
    if (!this.wasShown) clock.frameOnce(10, this, this.begin);
  }

  private begin() {
    this.sendNotification(CmdCode.InsStartBc);
  }
}
