import type { WindowSamples } from '#gallery/windows';
import { PlayerDescVO } from '#player/player/PlayerDescVO';

export const samples: WindowSamples = {
  PlayerLevelDialog: () => 37,
  PlayerOtherInfoDialog: () =>
    PlayerDescVO.create({
      playerId: 10028817,
      serverId: 1,
      nickname: '小金',
      level: 41,
      vipLevel: 3,
      gender: 2,
      personality: { avatarRefId: 8000004, avatarFrameRefId: 8000023, title: 0 },
      power: 152_000,
      guildName: '七海远征队',
      guild: { guildId: 1, guildName: '七海远征队' },
      generals: [1000009, 1000004, 1000008],
      maxPowerGeneral: 0,
      online: true,
      offlineTime: 0,
    }),
};
