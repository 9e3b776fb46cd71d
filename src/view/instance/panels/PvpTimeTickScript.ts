import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';

const interval = 500;
/** Earlier nobody counts. */
const longest = 10 * Second;

/** The last seconds before a fight, large in the middle. */
export class PvpTimeTickScript extends SMediator<mui.ui.ins.InsMainViewUI['uiCD'] & Node> {
  static override readonly NAME = '#PvpTimeTickScript';
  private end = 0;

  protected override reactions(): Reactions {
    return {
      [NotifyName.MapInsCDStart]: end => {
        this.end = end;
        clock.loop(interval, this, this.tick);
        this.tick();
      },
      [NotifyName.MapInsTickStart]: () => this.stop(),
      [CmdCode.InsStartBc]: () => this.stop(),
    };
  }

  override onRemove() {
    clock.clear(this, this.tick);
  }

  private tick() {
    const left = this.end - TimeUtil.serverTime;
    if (left <= 0) return this.stop();
    if (left >= longest) return;
    this.view.visible = true;
    this.view.lblNum.text = Math.ceil(left / Second);
  }

  private stop() {
    clock.clear(this, this.tick);
    this.view.visible = false;
  }
}
