import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import { SdkUtil } from './SdkUtil';

export const kitFeature: Feature = {
  install() {
    services.kit = {
      copy: text => SdkUtil.it.copy(text),
      exitGame: done => SdkUtil.it.exitGame(done),
      submitData: report => SdkUtil.it.submitData(report),
      wxOpenId: () => SdkUtil.it.account?.wxOpenId ?? null,
    };
  },
};
