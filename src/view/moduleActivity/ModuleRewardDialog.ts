import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { ARewardDialog } from '../goods/ARewardDialog';

interface Args {
  reward: ItemVO[];
  /** The points that came along, and what they are called. */
  extInfo: { score: ItemVO; desc: string };
}

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ModuleRewardDialog: Args;
  }
}

/** What wishes have brought. */
export class ModuleRewardDialog extends ARewardDialog<mui.ui.moduleActivity.ModuleRewardDialogUI, Args> {
  static readonly NAME = 'ModuleRewardDialog';

  init() {
    this.toDialog(false);
    this.maskAlpha = 0.8;
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.moduleActivity.ModuleRewardDialogUI();
  }

  onInitUI() {
    const { reward, extInfo } = this._args;
    this.show(reward);
    this.view.lblDesc.text = `${extInfo.desc}:`;
    this.view.imgScore.skin = extInfo.score.getIcon();
    this.view.lblScore.text = `+${extInfo.score.count}`;
  }

  override onReopen() {
    this.onInitUI();
  }
}
