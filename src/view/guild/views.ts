import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { RPGuildCtrl } from '#guild/guild/RPGuildCtrl';
import { CmdCode } from '#net/CmdCode';
import { GuildApplyDialog } from './GuildApplyDialog';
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

export default {
  windows: [
    GuildApplyDialog,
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
  },
} satisfies FeatureViews;
