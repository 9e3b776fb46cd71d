// What heroes wear: eight places, three types of heroes, six qualities, and a new tier every ten levels.
import { equipPiece, powerOf } from '../../balance/balance';
import { itemSeries } from '../items/items';
import { table } from '../table';
import { attrs, rowsFor } from '../values';

/** From this level on heroes wear them. */
const tiers: Readonly<Record<number, string>> = {
  30: '见习',
  40: '水手',
  50: '舵手',
  60: '大副',
  70: '船长',
  80: '提督',
  90: '海王',
  100: '灯塔',
};
/** For heroes of strength, agility and wits. */
const makes = ['铁锚', '飞鱼', '星辉'];
/** By place; a picture with a tier has one for each quality. */
const places: readonly [name: string, picture: string][] = [
  ['兵刃', 'weapon-'],
  ['副手', 'gun-'],
  ['帽', 'hat-'],
  ['衣', 'coat-'],
  ['手套', 'glove'],
  ['靴', 'boots-'],
  ['戒', 'ring'],
  ['项链', 'beads'],
];

const qualities = rowsFor(0, 5, quality => quality as 0 | 1 | 2 | 3 | 4 | 5);

/** The number of a piece by what it is: level, type of hero (1 to 3), place (1 to 8), quality. */
export const gear = (level: number, type: number, place: number, quality: number): number =>
  5_000_000 + level * 1000 + type * 100 + place * 10 + quality;

const pieces = Object.entries(tiers).flatMap(([key, tier], step) =>
  makes.flatMap((make, type) =>
    places.flatMap(([thing, picture], place) =>
      qualities.map(quality => {
        const level = Number(key);
        const [refId, name] = [gear(level, type + 1, place + 1, quality), `${tier}${make}${thing}`];
        const icon = picture.endsWith('-') ? `${picture}${quality + 1}` : picture;
        return { refId, name, icon, quality, level, step: step + 1, type: type + 1, place: place + 1 };
      }),
    ),
  ),
);

itemSeries(
  pieces.map(({ refId, name, icon, quality, step }) => [
    refId,
    {
      name,
      desc: '铁匠铺的手艺，越打越合身。',
      quality,
      kind: 'gear',
      icon,
      from: ['EquipWorkshop'],
      splits: ['stone', step * (quality + 1)],
    },
  ]),
);

table(
  'EquipRef',
  pieces.map(({ refId, name, quality, level, step, type, place }) => {
    const strength = equipPiece(level, quality);
    return {
      refId,
      name,
      order: quality,
      part: place,
      steps: step,
      generalType: type,
      needLevel: level,
      score: powerOf(strength),
      attrs: attrs({ ...strength }),
    };
  }),
);

/** What a piece may have by luck, for each step of its quality, and the worth of that. */
const luck: readonly [attribute: Parameters<typeof attrs>[0], score: number][] = [
  [{ attackPer: 10 }, 40],
  [{ hpPer: 10 }, 40],
  [{ crit: 2 }, 50],
  [{ antCrit: 2 }, 50],
  [{ hit: 2 }, 50],
  [{ dodge: 2 }, 50],
];

table(
  'EquipRandomAttrRef',
  rowsFor(1, 5, quality => quality).flatMap(quality =>
    luck.map(([attribute, score], index) => ({
      refId: quality * 100 + index + 1,
      quality,
      attrs: attrs(
        Object.fromEntries(Object.entries(attribute).map(([name, value]) => [name, (value ?? 0) * quality])),
      ),
      score: score * quality,
    })),
  ),
);
