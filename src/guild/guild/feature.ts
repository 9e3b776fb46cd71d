import { EInsType } from '#combat/enums';
import { tagColours, whoseName } from '#combat/nameTags';
import { AppFacade } from '#frame/AppFacade';
import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import { CmdCode } from '#net/CmdCode';
import { GuildCmd } from './GuildCmd';
import { GuildProxy } from './GuildProxy';
import { GuildRefMgr } from './GuildRefMgr';

export const guildFeature: Feature = {
  proxies: [GuildProxy],
  commands: [GuildCmd],
  fights: {
    [EInsType.GuildBoss]: {
      judged: 'crew',
      isCrowded: true,
      nameTag: hero => ({ text: whoseName(hero), colour: hero.selfActor ? tagColours.own : tagColours.friend }),
      followUp({ insId }) {
        const launch = services.instances.argument(insId, 1);
        return launch && Object.assign(launch, { guildBossVO: GuildProxy.re.getGuildBossVO() });
      },
    },
    [EInsType.Guild]: {
      judged: 'none',
      nameTag: hero => ({ text: whoseName(hero), colour: hero.selfActor ? tagColours.own : tagColours.friend }),
      followUp() {
        if (GuildProxy.re.isHaveGuild())
          return services.instances.argument(GuildRefMgr.it.getGuildConfigRef().insId, 1)?.noConfirm() ?? null;
        AppFacade.it.sendNotification('MapInsClose');
        return null;
      },
    },
  },
  /** Hunts that have begun without him. */
  afterArrival() {
    GuildProxy.re.openGuildBossTips();
    AppFacade.it.sendNotification(CmdCode.GuildChallengeStatusBc, undefined);
  },
  views: async () => (await import('#view/guild/views')).default,
};
