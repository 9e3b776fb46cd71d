import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowArgs } from '#frame/window/WindowArgs';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { Surprises } from '../popup/Surprises';
import { openPlayerMenu } from './playerMenu';

/** Whoever joins the crew at the same moment comes first. */
const present = (level: number) =>
  Surprises.it.follow('level', () => {
    if (!ViewMgr.it.isMediatorShowing('MainView')) return; // he has left meanwhile
    Surprises.it.begin('level');
    openWindow('PlayerLevelDialog', level);
  });

/** Opens what players see of themselves and of each other. */
export class PlayerCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Player)]: () => openWindow('PlayerMain'),
    [getOpenName(EFnId.Personality)]: ({ data }) =>
      openWindow('PlayerPersonality', data as WindowArgs['PlayerPersonality']),
    [getOpenName(EFnId.Wx2App)]: () => openWindow('Wx2AppView'),
    [NotifyName.OtherPlayerInfo]: who => openWindow('PlayerOtherInfoDialog', who),
    [NotifyName.PlayerBtns]: openPlayerMenu,
    [NotifyName.PlayerUpLevel]: present,
  };
}
