import type { WindowArgs } from '#frame/window/WindowArgs';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { ARewardDialog } from './ARewardDialog';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    RewardDialog: { reward: ItemVO[] };
  }
}

/** Whatever the player receives is shown here. More that comes while it is open takes its place. */
export class RewardDialog extends ARewardDialog<mui.ui.commonDialog.RewardDialogUI, WindowArgs['RewardDialog']> {
  static readonly NAME = 'RewardDialog';

  init() {
    this.toDialog(false);
    this.maskAlpha = 0.8;
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.commonDialog.RewardDialogUI();
  }

  onInitUI() {
    this.show(this._args.reward);
  }

  override onReopen() {
    this.onInitUI();
  }
}
