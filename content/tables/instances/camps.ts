// Battles of two camps: one for places, one for bosses. Both are fought between the same landings.
import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import { EFinishType } from '#instance/ins/insRefs';
import '#pvp/camps/campRefs';
import { bossRest, campBattle, campBosses, campRewards, places, type Spot } from '../../balance/sharedBosses';
import { strait } from '../../maps/islands/crews';
import { monster, rule } from '../ids';
import { besiegedRow } from '../monsters/monsters';
import { table } from '../table';
import { reward } from '../values';
import { bareLevel, unlisted } from './unlisted';

const tile = 64;
const at = ([x, y]: readonly [number, number]) => ({ x: x * tile, y: y * tile });

/** Nobody's camp has the number of monsters or pets, which are camps of their own. */
const campIds = [1, 11] as const;
const folder = 'camp';
export const campBossId = ({ kind, level }: { kind: string; level: number }) => monster(`${folder}/${kind}/${level}`);
export const spotOf = (spot: Spot) => at(strait.points[spot]);

const battles = [
  {
    mode: 'Varazizazu',
    ins: { refId: 5401, name: '群岛争霸', type: EInsType.Varazizazu, fnId: EFnId.Varazizazu },
    sceneId: 96,
    desc: '占住岛上的据点，先攒够资源的一方获胜',
    rules: ['camps', 'camps-places'],
  },
  {
    mode: 'VuzOzozuz',
    ins: { refId: 5402, name: '火山争夺', type: EInsType.VuzOzozuz, fnId: EFnId.VuzOzozuz },
    sceneId: 203,
    desc: '打倒火山里的首领，资源多的一方获胜',
    rules: ['camps', 'camps-bosses'],
  },
] as const;

for (const { mode, ins, sceneId, desc, rules } of battles) {
  const { insStart, lasts, rebirth, dailyCount } = campBattle;
  const [ruleId, ruleId1] = rules.map(rule);
  table(`${mode}Ref`, [{ insId: ins.refId, insStart, rebirth, dailyCount, desc, ruleId, ruleId1 }], { key: [] });
  const { winReward, deuceReward, loseReward, ranks } = campRewards;
  table(
    `${mode}SubRef`,
    [
      {
        subId: `camp-${ins.refId}`,
        winReward: reward(...winReward),
        deuceReward: reward(...deuceReward),
        loseReward: reward(...loseReward),
      },
    ],
    { key: [] },
  );
  table(
    `${mode}CampRef`,
    ['蓝帆', '红帆'].map((name, index) => ({ campId: campIds[index], desc: name, ...at(strait.camps[index]) })),
    { key: ['campId'] },
  );
  table(
    `${mode}RankRef`,
    ranks.map(({ min, max, showReward }) => ({ min, max, showReward: reward(...showReward) })),
    { key: ['min'] },
  );
  table('InsRef', [{ ...unlisted, ...ins, timeType: 2, time: lasts, finishType: EFinishType.Server }]);
  table('InsLvRef', [{ ...bareLevel, insId: ins.refId, sceneId }], { key: ['insId', 'lv'] });
}

table(
  'VarazizazuPosRef',
  places.map(({ at: spot, desc, opScore, opInterval, radius, maxScore }, index) => ({
    ...{ id: index + 1, desc, colour: index ? '' : '#ffe27a' },
    ...{ opScore, opInterval, ...spotOf(spot), radius, maxScore },
  })),
  { key: ['id'] },
);

table(
  'MonsterRef',
  campBosses.map(({ kind, level, name, ...boss }) => ({
    ...besiegedRow(folder, kind, level, boss, name),
    rebirth: bossRest,
  })),
);

table(
  'VuzOzozuzBossRef',
  campBosses
    .filter(({ refreshConfig }, index) => campBosses.findIndex(each => each.refreshConfig === refreshConfig) === index)
    .map(({ refreshConfig, opCamp }) => ({ refreshConfig, opCamp })),
  { key: ['refreshConfig'] },
);

table(
  'VuzOzozuzBossAttrRef',
  campBosses.map(boss => ({
    monsterId: campBossId(boss),
    refreshConfig: boss.refreshConfig,
    colour: boss.opCamp > 100 ? '#ffb05c' : '',
  })),
  { key: ['monsterId'] },
);
