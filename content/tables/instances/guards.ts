// Fights on the islands against those who guard somebody: a level for each of the guarded, by his own number.
import { EInsType } from '#combat/enums';
import { EFinishType } from '#instance/ins/insRefs';
import { asset } from '../ids';
import { guardReward } from '../monsters/monsters';
import { table } from '../table';
import { npcRef } from '../world/people';
import { unlisted } from './unlisted';

const refId = 20;

table('InsRef', [
  {
    ...unlisted,
    refId,
    name: '挑战首领',
    type: EInsType.NpcUnlockBoss,
    timeType: 0,
    fnId: 0,
    time: 180,
    finishType: EFinishType.Monsters,
    img: asset('icon/generalIcon/xiewang.png'),
  },
]);

table(
  'InsLvRef',
  npcRef
    .filter(({ bossId }) => bossId)
    .map(({ refId: lv, sceneId, bossId }) => ({
      insId: refId,
      lv,
      sceneId,
      preReward: guardReward,
      refreshConfig: `${bossId}_0_0`, // he comes where the fight begins
      reward: guardReward,
      switchReward: '',
      lootConfig: '',
    })),
  { key: ['insId', 'lv'] },
);
