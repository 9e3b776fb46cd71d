import { AppFacade } from '#frame/AppFacade';
import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { RPCommonCtrl } from './RPCommonCtrl';
import { RPMgr } from './RPMgr';
import { RPPathMgr } from './RPPathMgr';

export const redPointFeature: Feature = {
  async views() {
    const { RPMediator } = await import('./RPMediator');
    provide('redPoints', { start: () => AppFacade.it.registerMediator(new RPMediator()) });
    return { redPoints: [RPCommonCtrl] };
  },
  install() {
    provide('redPoints', {
      setNode: (node, path) => RPMgr.setNode(node, path),
      removeNode: path => RPMgr.removeNode(path),
      isShowByNode: RPMgr.isShowByNode,
      prePath: RPPathMgr.prePath,
    });
  },
};
