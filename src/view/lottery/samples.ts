import { LotteryProxy } from '#activity/lottery/LotteryProxy';
import { LotteryPastVO } from '#activity/lottery/LotteryVO';
import type { WindowSamples } from '#gallery/windows';

/** The second of those on the stage has been drawn. */
function draw(): undefined {
  const lotteryGeneralVOs = LotteryProxy.re.getLotteryVO()!.getLotteryGeneralVOs();
  const past = Object.assign(new LotteryPastVO(), { lotteryGeneralVOs, lotteryIndex: 2 });
  Object.assign(LotteryProxy.re, { past });
}

export const samples: WindowSamples = {
  LotteryGetDebrisDialog: draw,
  LotteryGetPlayerDialog: () => LotteryProxy.re.getLotteryVO()!.generals[0].general,
};
