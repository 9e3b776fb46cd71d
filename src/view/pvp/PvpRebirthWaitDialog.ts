import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';

type Fall = readonly [killer: string, seconds: number];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PvpRebirthWaitDialog: Fall;
  }
}

/** The whole crew has fallen in a battle of camps: by whom, and how long it takes until it stands again. */
export class PvpRebirthWaitDialog extends BaseMediator<mui.ui.pvp.PvpRebirthWaitUI, Fall> {
  static readonly NAME = 'PvpRebirthWaitDialog';
  private left = 0;

  init() {
    this.toDialog(false, false);
    this.viewComponent = new mui.ui.pvp.PvpRebirthWaitUI();
  }

  protected override reactions(): Reactions {
    const close = () => this.destroy();
    return {
      [CmdCode.VarazizazuSettlementBc]: close,
      [CmdCode.VuzOzozuzSettlementBc]: close,
      [CmdCode.RebirthBc]: close,
      [NotifyName.MapFbActorAllDead]: () => clock.frameOnce(1, this, this.nameKiller),
    };
  }

  onInitUI() {
    const [killer, seconds] = this._args;
    const { lblName, lblNum, box } = this.view;
    this.left = seconds || 0;
    lblName.text = killer || '';
    lblNum.text = this.left;
    const words = box.addChild(new Skeleton());
    words.load('spine/result/ui_zdsb.sk', () => words.play(0, false));
    words.position.set(0, 190);
    clock.loop(Second, this, this.tick);
  }

  private nameKiller() {
    const { lblName } = this.view;
    if (!lblName.text) lblName.text = WorldBossProxy.re.killMeTarget;
  }

  private tick() {
    if (--this.left > 0) this.view.lblNum.text = this.left;
    else {
      clock.clear(this, this.tick);
      this.destroy();
    }
  }
}
