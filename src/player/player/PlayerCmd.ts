import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { PopUps } from '../popup/PopUps';
import { Surprises } from '../popup/Surprises';
import { openPlayerMenu } from './playerMenu';

/** Whoever joins the crew at the same moment comes first. Of several levels the last one is shown. */
function present(level: number) {
  const name = 'level';
  PopUps.it.withdraw(name);
  PopUps.it.add({
    rank: 'level',
    name,
    until: 'island',
    open() {
      Surprises.it.begin('level');
      openWindow('PlayerLevelDialog', level);
    },
  });
}

/** Opens what players see of themselves and of each other. */
export class PlayerCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Player)]: () => openWindow('PlayerMain'),
    [getOpenName(EFnId.Personality)]: () => openWindow('PlayerPersonality'),
    [getOpenName(EFnId.Wx2App)]: () => openWindow('Wx2AppView'),
    [NotifyName.OtherPlayerInfo]: who => openWindow('PlayerOtherInfoDialog', who),
    [NotifyName.PlayerBtns]: openPlayerMenu,
    [NotifyName.PlayerUpLevel]: present,
  };
}
