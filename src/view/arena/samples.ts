import type { WindowSamples } from '#gallery/windows';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';

const side = (nickname: string, score: number) => ({
  ...{ nickname, score, power: 9000 },
  ...{ avatarRefId: 8000004, avatarFrameRefId: 8000023 },
});

export const samples: WindowSamples = {
  ArenaLineupDialog: () => [3400, []],
  ArenaMatchDialog() {
    Object.assign(ArenaProxy.re, { matchData: { self: side('海风船长', 1240), target: side('独眼阿宽', 1265) } });
  },
  ArenaRankDialog: () => true,
};
