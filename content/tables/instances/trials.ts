// For developers, who open them by the keys Q, W and E: a fight that is won at once, one that is lost, and one against
// the clock.
import { EInsType } from '#combat/enums';
import { EFinishType } from '#instance/ins/insRefs';
import { item, monster } from '../ids';
import { table } from '../table';
import { reward } from '../values';
import { unlisted } from './unlisted';

const spoils = reward(['gold', 20]);
const post = (kind: string, x: number, y: number) => `${monster(kind)}_${x}_${y}`;

const trials = [
  { refId: 9997, name: '热身赛', time: 180, sceneId: 91, foes: [post('xie/1', 700, 700), post('xie/1', 900, 800)] },
  { refId: 9998, name: '送头赛', time: 180, sceneId: 92, foes: [post('boss/canglong/100', 780, 860)] },
  { refId: 9999, name: '憋气赛', time: 10, sceneId: 91, foes: [post('boss/canglong/100', 200, 200)] },
];

table(
  'InsRef',
  trials.map(({ refId, name, time }) => ({
    ...unlisted,
    refId,
    name,
    type: EInsType.Test,
    timeType: 1,
    fnId: 0,
    time,
    finishType: EFinishType.Monsters,
    res: `1_${item('gold')}`,
  })),
);

table(
  'InsLvRef',
  trials.map(({ refId, sceneId, foes }) => ({
    insId: refId,
    lv: 1,
    sceneId,
    preReward: spoils,
    refreshConfig: foes.join('#'),
    reward: spoils,
    switchReward: spoils,
    lootConfig: spoils,
  })),
);
