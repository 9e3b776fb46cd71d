/*
 * Registers the tutorial's proxy, loads its views on demand and offers it to other features as the
 * `guide` service.
 */
import { AppFacade } from '#frame/AppFacade';
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import './bodies';
import { GuideMediator } from './GuideMediator';
import { GuideProxy } from './GuideProxy';
import { GuideUIMgr } from './GuideUIMgr';

export const guideFeature: Feature = {
  proxies: [GuideProxy],
  views: async () => (await import('#view/guide/views')).default,
  install() {
    // The methods can be passed on unbound because they name GuideUIMgr instead of using `this`.
    provide('guide', {
      start() {
        if (!AppFacade.it.hasMediator(GuideMediator.NAME)) AppFacade.it.registerMediator(new GuideMediator());
      },
      set: GuideUIMgr.set,
      remove: GuideUIMgr.remove,
      removeList: GuideUIMgr.removeList,
      sendEvent: GuideUIMgr.sendEvent,
    });
  },
};
