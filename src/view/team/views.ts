import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { RPTeamCtrl } from '#guild/team/RPTeamCtrl';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { TeamArenaInsCtrl } from './fight/TeamArenaInsCtrl';
import { TeamBossInsCtrl } from './fight/TeamBossInsCtrl';
import { WinContentTBScript } from './fight/WinContentTBScript';

export default {
  redPoints: [RPTeamCtrl],
  fights: {
    [EInsType.TeamBoss]: {
      controller: TeamBossInsCtrl,
      hasChat: true,
      settles: screen => ({
        [CmdCode.TeamBossLeave]: reply => {
          screen.ext = reply;
          screen.settle(true);
        },
        [CmdCode.TeamBossSettleBc]: push => {
          screen.canRevive = false;
          if (push.rewards?.length) screen.reward = push.rewards;
          screen.ext = push;
          screen.settle(true);
        },
      }),
      win: () => ({ page: mui.ui.result.WinContentTBUI, script: WinContentTBScript }),
    },
    [EInsType.TeamArena]: {
      controller: TeamArenaInsCtrl,
      settles: screen => ({
        [CmdCode.TeamArenaSettleBc]: ({ success }) => {
          screen.canRevive = false;
          screen.settle(success);
        },
        // Whoever leaves before it begins has lost nothing.
        [CmdCode.TeamArenaLeave]: () => screen.settle(false, { now: !TeamProxy.re.teamArena?.isStartBattle }),
      }),
    },
  },
} satisfies FeatureViews;
