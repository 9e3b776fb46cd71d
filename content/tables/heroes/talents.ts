// The tree of talents: leaves three to a row, and a blossom beside every third row.
import '#hero/talent/TalentRefMgr';
import { step } from '../../balance/balance';
import { asset } from '../ids';
import { table } from '../table';
import { attrs, reward, round, rowsFor } from '../values';

/** Of the rows, from the roots to the top. */
const names =
  '嫩芽 露珠 海风 浪花 贝壳 椰影 归帆 潮声 渔火 暖流 珊瑚 灯塔 信风 朝霞 海鸥 星砂 鲸歌 季雨 月潮 雷云 浮冰 极光 飓风 暗礁 深渊 火山 虹桥 龙涎 远星 苍穹 日冕 天河 神木 世界树'.split(
    ' ',
  );
const levelOf = (row: number) => 1 + 3 * row;
const nodes = 3 * names.length;
const perBlossom = 3;
/** What the leaves give of all that talents give; the rest are the blossoms. */
const ofLeaves = 0.8;

const bonusAt = (number: number) => (number ? step('talent', number, nodes).attrs : { attack: 0, hp: 0 });

/** What some nodes bring, up to the given one. */
function gain(last: number, count: number, share: number) {
  const [now, before] = [bonusAt(last), bonusAt(last - count)];
  return {
    attack: Math.max(1, round((now.attack - before.attack) * share)),
    hp: Math.max(10, round((now.hp - before.hp) * share)),
  };
}

/** The middle leaf of a row makes stronger, the two others tougher. */
table(
  'TalentRef',
  rowsFor(1, nodes, refId => {
    const row = Math.floor((refId - 1) / 3);
    const isAttack = refId % 3 === 2;
    const { attack, hp } = gain(3 * row + 3, 3, ofLeaves);
    const half = round(hp / 2);
    return {
      refId,
      level: levelOf(row),
      cost: reward(['talent-leaf', step('talent', refId, nodes).cost]),
      attrs: isAttack ? attrs({ attack }) : attrs({ hp: half }),
      imgAtrBg: asset(`ui/talent/${isAttack ? 'attack' : 'hp'}.png`),
      name: `${names[row]}之${['心', '力', '躯'][(refId - 1) % 3]}`,
      desc: isAttack ? `所有船员攻击+${attack}` : `所有船员生命+${half}`,
    };
  }),
  { filled: ['cost', 'attrs'] },
);

const blossoms = Math.floor((names.length + 1) / perBlossom);
table(
  'TalentAdvanceRef',
  rowsFor(1, blossoms, refId => {
    const row = perBlossom * refId - 2;
    const { attack, hp } = gain(3 * row + 3, 3 * Math.min(perBlossom, row + 1), 1 - ofLeaves);
    return {
      refId,
      level: levelOf(row),
      cost: reward(['talent-blossom', Math.ceil((refId + 1) / 2)]),
      attrs: attrs({ attack, hp }),
      imgAtrBg: asset('ui/talent/blossom.png'),
      name: `${names[row]}之花`,
      desc: `所有船员攻击+${attack}，生命+${hp}`,
    };
  }),
  { key: ['level'], filled: ['cost', 'attrs'] },
);
