import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { byPower } from '#hero/general/team';
import type { MountVO } from '#hero/mount/MountVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { fitList } from '../common/fitWindow';
import { MountSelectGeneralItem } from './MountSelectGeneralItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MountSelectGeneral: MountVO;
  }
}

/** Chooses who rides a mount: whoever fights comes first, then the stronger. */
export class MountSelectGeneral extends BaseMediator<mui.ui.mount.MountSelectGeneralUI, MountVO> {
  static readonly NAME = 'MountSelectGeneral';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.mount.MountSelectGeneralUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.MountUp]: () => this.destroy(), [CmdCode.MountDown]: () => this.destroy() };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = MountSelectGeneralItem;
    list.renderHandler = (cell: MountSelectGeneralItem) => cell.update(this._args);
    list.array = [...GeneralProxy.re.getAllGeneral()].sort(
      (one, other) => Number(other.isSelect) - Number(one.isSelect) || byPower(one, other),
    );
    fitList(this.view, list);
    TweenUtil.listFadeIn(this, list);
  }
}
