import type { WindowSamples } from '#gallery/windows';

export const samples: WindowSamples = {
  GuildChallengeEnd: () => ({ isFb: true }),
};
