import { EInsType } from '#combat/enums';
import type { Feature } from '#frame/Feature';
import { InsArg } from '#instance/ins/InsArg';
import { TowerCmd } from './TowerCmd';
import { TowerProxy } from './TowerProxy';

export const towerFeature: Feature = {
  proxies: [TowerProxy],
  commands: [TowerCmd],
  views: async () => (await import('#view/tower/views')).default,
  fights: {
    [EInsType.Tower]: {
      judged: 'none',
      followUp(ext) {
        const launch = InsArg.argInsIdLv(ext.insId, ext.refId);
        return launch && Object.assign(launch, { ext });
      },
    },
  },
};
