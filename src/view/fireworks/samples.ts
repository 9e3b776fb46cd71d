import { FireworksProxy } from '#activity/fireworks/FireworksProxy';
import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = { FireworksRewardView: () => FireworksProxy.re.getRewardRefs() };
