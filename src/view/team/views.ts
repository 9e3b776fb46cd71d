import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { RPTeamCtrl } from '#guild/team/RPTeamCtrl';
import { TeamProxy } from '#guild/team/TeamProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { WinRewardScript } from '../instance/results/WinRewardScript';
import { nearestRival } from './fight/nearestRival';
import { TeamArenaInsCtrl } from './fight/TeamArenaInsCtrl';
import { TeamBossInsCtrl } from './fight/TeamBossInsCtrl';
import { isSettled, type Outcome, WinContentTBScript } from './fight/WinContentTBScript';
import { TeamMember } from './item/TeamMember';
import { TeamPlayer } from './item/TeamPlayer';
import { TeamApplyDialog } from './TeamApplyDialog';
import { TeamArenaListDialog } from './TeamArenaListDialog';
import { TeamArenaRewardDialog } from './TeamArenaRewardDialog';
import { TeamBossRewardDialog } from './TeamBossRewardDialog';
import { TeamBossSub } from './TeamBossSub';
import { TeamBuildBatchDialog } from './TeamBuildBatchDialog';
import { TeamBuildDialog } from './TeamBuildDialog';
import { TeamCreateDialog } from './TeamCreateDialog';
import { TeamInfoListSub } from './TeamInfoListSub';
import { TeamInspireDialog } from './TeamInspireDialog';
import { TeamListDialog } from './TeamListDialog';
import { TeamLvRewardDialog } from './TeamLvRewardDialog';
import { TeamMain } from './TeamMain';
import { TeamPkSub } from './TeamPkSub';
import { TeamShopSub } from './TeamShopSub';
import { TeamSkillDialog } from './TeamSkillDialog';
import { TeamWeekRewardDialog } from './TeamWeekRewardDialog';

export default {
  windows: [
    TeamMain,
    TeamCreateDialog,
    TeamListDialog,
    TeamApplyDialog,
    TeamBuildDialog,
    TeamBuildBatchDialog,
    TeamLvRewardDialog,
    TeamSkillDialog,
    TeamWeekRewardDialog,
    TeamBossRewardDialog,
    TeamInspireDialog,
    TeamArenaListDialog,
    TeamArenaRewardDialog,
  ],
  pages: {
    [EFnId.Team]: TeamInfoListSub,
    [EFnId.TeamBoss]: TeamBossSub,
    [EFnId.TeamArena]: TeamPkSub,
    [EFnId.TeamShop]: TeamShopSub,
  },
  classes: { 'view/team/item/TeamMember': TeamMember, 'view/team/item/TeamPlayer': TeamPlayer },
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
        [NotifyName.MapFbActorAllDead]: () => UIUtil.showTips('船员都倒下了，歇口气就爬起来再战'),
      }),
      win: ({ ext }) => ({
        page: mui.ui.result.WinContentTBUI,
        script: WinContentTBScript,
        isOpen: !isSettled(ext as Outcome | undefined),
      }),
    },
    [EInsType.TeamArena]: {
      controller: TeamArenaInsCtrl,
      seeks: nearestRival,
      settles: screen => ({
        [CmdCode.TeamArenaSettleBc]: ({ success }) => {
          screen.canRevive = false;
          screen.settle(success);
        },
        // Whoever leaves before it begins has lost nothing.
        [CmdCode.TeamArenaLeave]: () => screen.settle(false, { now: !TeamProxy.re.teamArena?.isStartBattle }),
      }),
      win: ({ rewards }) => (rewards?.length ? undefined : { page: mui.ui.result.WinTextUI }),
      fail: ({ rewards }) =>
        rewards && { page: mui.ui.result.WinContentUI, script: WinRewardScript, hasRewards: true, more: 30 },
    },
  },
} satisfies FeatureViews;
