/*
 * Registers the proxy, command and views of instances, and gives their fights rules. Other
 * features reach InsArg through the service installed here, without importing it.
 */
import { EInsType } from '#combat/enums';
import type { FightRules } from '#combat/FightRules';
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { InsArg } from './InsArg';
import { InsCmd } from './InsCmd';
import { InsProxy } from './InsProxy';

/**
 * One object shared by five fight types, so a change to it affects them all.
 */
const alone: FightRules = { judged: 'none' };

export const insFeature: Feature = {
  proxies: [InsProxy],
  commands: [InsCmd],
  views: async () => (await import('#view/instance/views')).default,
  fights: {
    [EInsType.InsExp]: alone,
    [EInsType.InsHJC]: alone,
    [EInsType.InsKC]: alone,
    [EInsType.InsYS]: alone,
    [EInsType.Test]: alone,
    [EInsType.NpcUnlockBoss]: { judged: 'none', isOnIslands: true },
  },
  install() {
    // The result is null when the tables lack the level or its instance.
    provide('instances', { argument: (insId, level) => InsArg.argInsIdLv(insId, level) });
  },
};
