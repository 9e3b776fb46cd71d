// The places in the line-up, and the halo behind them.
import { asset } from '../ids';
import { table } from '../table';
import { reward } from '../values';

/**
 * What opens each: achievement points. The fourth place is the first to be won, when three have been too few; the story
 * gives what is missing for it and for the fifth.
 */
const lineUp = [0, 0, 0, 100, 210, 360, 760, 1660];
/** After the last place: the achievements' window offers only the next one. All achievements together give 2270. */
const halo = [1800, 1950, 2100, 2250];

table('GeneralFightRef', [
  ...lineUp.map((points, index) => ({
    refId: index + 1,
    type: 1,
    need: points ? reward(['achieve-active', points]) : '',
    name: `上阵位${index + 1}`,
    icon: asset('ui/function/General.png'),
  })),
  ...halo.map((points, index) => ({
    refId: 101 + index,
    type: 2,
    need: reward(['achieve-active', points]),
    name: `光环${index + 1}`,
    icon: asset('ui/gg/star.png'),
  })),
]);
