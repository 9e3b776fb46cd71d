import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { BeMgr } from './BeMgr';
import { BeTransVO } from './BeTransVO';

export const behaviourFeature: Feature = {
  install() {
    provide('behaviour', {
      getOperationId: code => BeMgr.it.getOperationId(code),
      removeCode: code => BeMgr.it.removeCode(code),
      bindView: (view, operationId) => BeMgr.it.bindView(view, BeTransVO.createById(operationId)),
      removeView: view => BeMgr.it.removeView(view),
      sendResult: (...result) => BeMgr.it.sendBehaviorResult(...result),
      operationOf: node => (BeMgr.it.getVO(node) ?? BeMgr.it.onClickStage(node))?.operationId ?? null,
    });
  },
};
