import { TimeUtil } from '#frame/util/TimeUtil';
import type { WindowSamples } from '#gallery/windows';
import { LimitTimeGiftProxy } from '#shop/limitTimeGift/LimitTimeGiftProxy';

export const samples: WindowSamples = {
  LimitTimeGiftDialog() {
    LimitTimeGiftProxy.re.updateLimitTimeGift([{ refId: 1, startTime: TimeUtil.serverTime, index: 1 }]);
    return 1;
  },
};
