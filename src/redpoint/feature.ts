import { AppFacade } from '#frame/AppFacade';
import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { RPMediator } from './RPMediator';

export const redPointFeature: Feature = {
  install: () =>
    void Object.assign(services.redPoints, {
      start: () => AppFacade.it.registerMediator(new RPMediator()),
      setNode: (node, path) => RPMgr.setNode(node, path),
      removeNode: path => RPMgr.removeNode(path),
      isShowByNode: RPMgr.isShowByNode,
      prePath: RPPathMgr.prePath,
    } satisfies typeof services.redPoints),
};
