import { EFnId } from '#frame/enums/EFnId';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { RPMgr } from '#player/redpoint/RPMgr';
import { showRewards } from '../common/showRewards';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    Wx2AppView: undefined;
  }
}

/** The gift for who has moved from the mini-game to the app, and the way there for who has not. */
export class Wx2AppView extends BaseMediator<mui.ui.miniGame.Wx2AppViewUI> {
  static readonly NAME = 'Wx2AppView';
  static readonly fnId = EFnId.Wx2App;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.miniGame.Wx2AppViewUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PlayerWx2AppRewardGet]: () => this.showButton() };
  }

  onInitUI() {
    const { listItem, btnGet } = this.view;
    const room = listItem.width;
    showRewards(listItem, GlobalRefMgr.it.ref.wx2AppReward);
    UIUtil.listItemToCenter(listItem, 4, room);
    btnGet.on('click', () => this.take());
    this.showButton();
  }

  private showButton() {
    const { btnGet } = this.view;
    btnGet.gray = PlayerProxy.re.isGetWx2AppReward;
    RPMgr.setIcon(PlayerProxy.re.canGetWx2AppReward, btnGet);
  }

  private take() {
    const { btnGet } = this.view;
    if (btnGet.gray) UIUtil.showTips('奖励已经领取');
    else if (PlayerProxy.re.canGetWx2AppReward) void spend(btnGet, () => PlayerProxy.re.sendWX2AppRewardGet());
    else openWindow('AppDownView');
  }
}
