import { table } from '../table';
import { reward, round, rowsFor } from '../values';

export const playerLevelRef = table(
  'PlayerLevelRef',
  rowsFor(1, 100, lv => ({
    lv,
    exp: reward(['exp', round(60 * lv ** 1.9)]),
    meatNum: 5000 + 2500 * lv,
    woodNum: 5000 + 2000 * lv,
    blueDiamondNum: 20000 + 10000 * lv,
    friendNum: 30 + Math.floor(lv / 5) * 2,
    dailyFriendGiftLimit: 20,
  })),
  { key: ['lv'], filled: ['exp'] },
);
