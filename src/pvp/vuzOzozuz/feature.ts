import { EInsType } from '#combat/enums';
import { tagOfCamp } from '#combat/nameTags';
import type { Feature } from '#frame/Feature';
import { VuzOzozuzProxy } from './VuzOzozuzProxy';

export const vuzOzozuzFeature: Feature = {
  proxies: [VuzOzozuzProxy],
  fights: { [EInsType.VuzOzozuz]: { judged: 'camps', nameTag: tagOfCamp } },
  beforeFight() {
    if (VuzOzozuzProxy.re.vo.isMatching) VuzOzozuzProxy.re.sendMatchCancel();
  },
};
