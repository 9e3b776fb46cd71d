import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowArgs } from '#frame/window/WindowArgs';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { openPlayerMenu } from './playerMenu';

/** Windows that were asked for at the same moment are there by then; ms. */
const turn = 2;

/** Whoever joins the crew at the same moment has the stage first, and what the captain has gained comes last. */
function present(level: number) {
  services.tips.holdGains('level');
  clock.after(turn, () => announce(level));
}

function announce(level: number) {
  const show = () => openWindow('PlayerLevelDialog', level);
  if (!ViewMgr.it.has('LotteryGetPlayerDialog')) return show();
  const follow = () => {
    AppFacade.dsp.offCaller(follow);
    if (GameSetting.inLogout) services.tips.releaseGains('level');
    else show();
  };
  AppFacade.dsp.on(NotifyName.LotteryGetPlayerClose, follow, follow);
}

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
