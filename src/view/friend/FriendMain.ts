import { stage } from '#engine/Stage';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { RPMgr } from '#player/redpoint/RPMgr';
import { applyPath, giftPath } from '#social/friend/RPFriendCtrl';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { EFriendPage } from './EFriendPage';
import { FriendBtns } from './FriendBtns';
import { FriendSub } from './FriendSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    FriendMain: undefined;
  }
}

/** Friends: the list with its daily gifts, new ones, applications, and the black list. One page serves all tabs. */
export class FriendMain extends TabMediator<mui.ui.friend.FriendMainUI> {
  static readonly NAME = 'FriendMain';
  static readonly fnId = EFnId.Friend;

  private menu: FriendBtns | null = null;

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this._atlasNames = ['res/atlas/ui/friend.atlas'];
    this.viewComponent = new mui.ui.friend.FriendMainUI();
  }

  protected override getSubNameList(): Record<number, SubClass> {
    return [FriendSub, FriendSub, FriendSub, FriendSub];
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.FriendBtns]: body => {
        this.menu = stage.addChild(new FriendBtns());
        this.menu.update(body);
      },
    };
  }

  override onInitUI() {
    const { items } = this.tab;
    for (const item of items) UIUtil.regScript(item, ClickEffectScript);
    RPMgr.setNode(items[EFriendPage.List], giftPath());
    RPMgr.setNode(items[EFriendPage.Apply], applyPath());
    super.onInitUI();
  }

  override onClose() {
    super.onClose();
    for (const path of [giftPath(), applyPath()]) RPMgr.removeNode(path);
    if (!this.menu?.destroyed) this.menu?.destroy();
  }
}
