import { EFnId } from '#frame/enums/EFnId';
import { EPersonalityType } from '#frame/enums/shared';
import type { TabArgs } from '#frame/window/TabArgs';
import { TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import { looksOf } from '#player/player/RPPersonalityCtrl';
import { RPMgr } from '#player/redpoint/RPMgr';
import { PersonalityFrame } from './PersonalityFrame';
import { PersonalityHead } from './PersonalityHead';
import { PersonalityTitle } from './PersonalityTitle';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PlayerPersonality: Partial<TabArgs> | undefined;
  }
}

const kinds = [EPersonalityType.Avatar, EPersonalityType.AvatarFrame, EPersonalityType.Title];

/** How the player looks to others: his face, the frame around it, his title. */
export class PlayerPersonality extends TabMediator<mui.ui.player.PlayerPersonalityUI> {
  static readonly NAME = 'PlayerPersonality';
  static readonly fnId = EFnId.Personality;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.player.PlayerPersonalityUI();
  }

  protected override getSubNameList() {
    return [PersonalityHead, PersonalityFrame, PersonalityTitle];
  }

  protected override setTabRedPoint(isShown: boolean) {
    kinds.forEach((kind, index) => {
      if (isShown) RPMgr.setNode(this.tab.items[index], looksOf(kind));
      else RPMgr.removeNode(looksOf(kind), false);
    });
  }
}
