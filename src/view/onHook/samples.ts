import type { WindowSamples } from '#gallery/windows';

const [gold, potion] = [105, 20001];

export const samples: WindowSamples = {
  OnHookDialog: () => ({
    offlineTime: 95,
    useTime: 95,
    itemVO: [gold, potion].map(refId => ({ refId, count: 9500, attrs: [], ext: '' })),
  }),
};
