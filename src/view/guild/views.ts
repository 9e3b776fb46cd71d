import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { NotifyName } from '#frame/names/NotifyName';
import { RPGuildCtrl } from '#guild/guild/RPGuildCtrl';
import { CmdCode } from '#net/CmdCode';
import { GuildApplyDialog } from './GuildApplyDialog';
import { GuildBoss } from './GuildBoss';
import { GuildBossInsCtrl } from './GuildBossInsCtrl';
import { GuildBossReward } from './GuildBossReward';
import { GuildBuildMain } from './GuildBuildMain';
import { GuildChangeIcon } from './GuildChangeIcon';
import { GuildChangeName } from './GuildChangeName';
import { GuildFoundDialog } from './GuildFoundDialog';
import { GuildGroupPurchase } from './GuildGroupPurchase';
import { GuildIcon } from './GuildIcon';
import { GuildInfoMain } from './GuildInfoMain';
import { GuildInsCtrl } from './GuildInsCtrl';
import { GuildListDialog } from './GuildListDialog';
import { GuildModifyDialig } from './GuildModifyDialig';
import { MainGuildBossTips } from './MainGuildBossTips';

export default {
  windows: [
    GuildApplyDialog,
    GuildBoss,
    GuildBossReward,
    GuildBuildMain,
    GuildChangeIcon,
    GuildChangeName,
    GuildFoundDialog,
    GuildGroupPurchase,
    GuildInfoMain,
    GuildListDialog,
    GuildModifyDialig,
  ],
  classes: { 'view/guild/GuildIcon': GuildIcon },
  mainWidgets: { MainGuildBossTips },
  mainHints: main => ({ [NotifyName.GuildBossTips]: () => main.view.createMainGuildBossTips() }),
  redPoints: [RPGuildCtrl],
  fights: {
    [EInsType.Guild]: {
      controller: GuildInsCtrl,
      hasChat: true,
      isJudgedByMode: true,
      // Whoever leaves the guild leaves its hall, too.
      settles: screen => ({
        [CmdCode.GuildLeaveScene]: () => screen.settle(true, { dialog: false, tip: false }),
      }),
    },
    [EInsType.GuildBoss]: {
      controller: GuildBossInsCtrl,
      hasHeads: true,
      hasChat: true,
      isJudgedByMode: true,
      settles: screen => ({
        [CmdCode.GuildBossLeave]: () => screen.settle(false, { dialog: false, tip: false }),
        [CmdCode.GuildBossEndBc]: ({ isWin, reward }) => {
          screen.canRevive = false;
          screen.reward = reward;
          screen.settle(isWin);
        },
      }),
    },
  },
} satisfies FeatureViews;
