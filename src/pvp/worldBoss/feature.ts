import { EInsType } from '#combat/enums';
import { tagColours, whoseName } from '#combat/nameTags';
import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { WorldBossCmd } from './WorldBossCmd';
import { WorldBossProxy } from './WorldBossProxy';

/** There everybody is an ally. */
const commonGround = 201;

/** Bosses are fought on this server or across servers, never both. */
const ofThisServer = [EFnId.WorldBoss, EFnId.WorldBossVip, EFnId.WorldBossNeutrality];
const ofAllServers = [EFnId.WorldBossRemote, EFnId.WorldBossVipRemote, EFnId.WorldBossNeutralityRemote];

export const worldBossFeature: Feature = {
  proxies: [WorldBossProxy],
  commands: [WorldBossCmd],
  views: async () => (await import('#view/worldBoss/views')).default,
  hiddenTabs: { [EFnId.WorldBossMain]: () => (WorldBossProxy.re.remoteServer ? ofThisServer : ofAllServers) },
  fights: {
    [EInsType.WorldBoss]: {
      judged: 'crew',
      isCrowded: true,
      nameTag(hero) {
        const others = hero.scene?.ref.refId === commonGround ? tagColours.ally : tagColours.foe;
        return { text: whoseName(hero), colour: hero.selfActor ? tagColours.own : others };
      },
    },
  },
};
