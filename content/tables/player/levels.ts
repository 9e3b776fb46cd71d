import { captain } from '../../balance/balance';
import { table } from '../table';
import { reward, rowsFor } from '../values';

/** All the experience that a captain has gained when he leaves a level. */
let gained = 0;

table(
  'PlayerLevelRef',
  rowsFor(1, 100, lv => {
    const { exp, meat, wood, gold } = captain(lv);
    return {
      lv,
      exp: reward(['exp', (gained += exp)]),
      meatNum: meat,
      woodNum: wood,
      blueDiamondNum: gold,
      friendNum: 30 + Math.floor(lv / 5) * 2,
      dailyFriendGiftLimit: 20,
    };
  }),
  { key: ['lv'], filled: ['exp'] },
);
