import { EInsType } from '#combat/enums';
import { tagOfCamp } from '#combat/nameTags';
import type { Feature } from '#frame/Feature';
import { VarazizazuProxy } from './VarazizazuProxy';

export const varazizazuFeature: Feature = {
  proxies: [VarazizazuProxy],
  fights: { [EInsType.Varazizazu]: { judged: 'camps', nameTag: tagOfCamp } },
  beforeFight() {
    if (VarazizazuProxy.re.vo.isMatching) VarazizazuProxy.re.sendMatchCancel();
  },
};
