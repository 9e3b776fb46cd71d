import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { RPGuildCtrl } from '#guild/guild/RPGuildCtrl';
import { CmdCode } from '#net/CmdCode';
import { GuildInsCtrl } from './GuildInsCtrl';

export default {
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
