import { AppFacade } from '#frame/AppFacade';
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { RPCommonCtrl } from './RPCommonCtrl';
import { RPMediator } from './RPMediator';
import { RPMgr } from './RPMgr';
import { RPPathMgr } from './RPPathMgr';

export const redPointFeature: Feature = {
  views: async () => ({ redPoints: [RPCommonCtrl] }),
  install() {
    provide('redPoints', {
      start: () => AppFacade.it.registerMediator(new RPMediator()),
      setNode: (node, path) => RPMgr.setNode(node, path),
      removeNode: path => RPMgr.removeNode(path),
      isShowByNode: RPMgr.isShowByNode,
      prePath: RPPathMgr.prePath,
    });
  },
};
