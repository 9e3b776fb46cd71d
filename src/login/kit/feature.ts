/*
 * Offers the kit to the rest of the client as a service.
 */
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { SdkUtil } from './SdkUtil';

export const kitFeature: Feature = {
  install() {
    provide('kit', {
      // `SdkUtil.it` is fetched at call time, so installing doesn't choose a kit yet.
      copy: text => SdkUtil.it.copy(text),
      exitGame: done => SdkUtil.it.exitGame(done),
      submitData: report => SdkUtil.it.submitData(report),
      wxOpenId: () => SdkUtil.it.account?.wxOpenId ?? null,
    });
  },
};
