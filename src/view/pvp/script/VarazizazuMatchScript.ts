import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { campBattles } from '#pvp/camps/campBattles';

/** On the main screen: the search for a battle goes on while the player does other things. */
export class VarazizazuMatchScript extends SMediator<mui.ui.pvp.VarazizazuMatchUI> {
  static override readonly NAME = '#VarazizazuMatchScript';

  protected override reactions(): Reactions {
    const flush = () => this.flush();
    return { [CmdCode.VarazizazuInfo]: flush, [CmdCode.VuzOzozuzInfo]: flush };
  }

  override onRegister() {
    this.view.btnClose.on('click', this.cancel, this);
    this.flush();
  }

  override onRemove() {
    clock.clear(this, this.tick);
  }

  private get search() {
    return campBattles().find(({ vo }) => vo.isMatching) ?? null;
  }

  flush() {
    const { search, view } = this;
    view.visible = !!search;
    if (!search) return;
    view.lblName.text = search.vo.fnRef?.name ?? '';
    view.imgIcon.skin = `ui/function/${search.vo.fnId}_tg.png`;
    clock.loop(Second, this, this.tick);
    this.tick();
  }

  private tick() {
    const { search, view } = this;
    if (!search) {
      view.lblTime.text = '';
      view.visible = false;
      clock.clear(this, this.tick);
      return;
    }
    const { matchNotOpen, isMatchEnd, startTime } = search.vo;
    if (matchNotOpen || isMatchEnd) return this.cancel();
    const passed = TimeUtil.serverTime - startTime;
    view.lblTime.text = passed > 0 ? TimeUtil.leftTime1(passed, 'mm:ss') : '';
  }

  private cancel() {
    const { search } = this;
    clock.clear(this, this.tick);
    if (search) search.sendMatchCancel().catch(() => this.flush());
    else this.flush();
  }
}
