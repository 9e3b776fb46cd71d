import type { EAttrType } from '#frame/enums/EAttrType';
import { EItemFnType, type EQuality } from '#frame/enums/shared';
import { bonus, topLevel } from '../../balance/balance';
import { item, skill, style } from '../ids';
import { Blue, items, Orange, Purple, Red } from '../items/items';
import { pieces } from '../items/opening';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';

interface Pet {
  name: string;
  quality: EQuality;
  /** What it gives to every hero, half of its strength each. */
  gives: readonly [Gift, Gift];
  about: string;
}

/** By the names of their figures. */
export const pets: Readonly<Record<string, Pet>> = {
  yingwu: { name: '彩羽鹦鹉', quality: Blue, gives: ['attack', 'hit'], about: '会说十二种语言，句句都在要饼干。' },
  qie: { name: '小企鹅', quality: Blue, gives: ['hp', 'antCrit'], about: '从冰港一路滑过来找你。' },
  mao: { name: '橘子猫', quality: Purple, gives: ['attack', 'dodge'], about: '船上没有老鼠，也没有剩饭。' },
  maotouying: { name: '瞌睡咕咕', quality: Purple, gives: ['hp', 'hit'], about: '夜里放哨，白天谁也别叫它。' },
  hetun: { name: '鼓鼓河豚', quality: Purple, gives: ['hp', 'antCrit'], about: '生气的时候最可爱。' },
  shuita: { name: '小水獭', quality: Orange, gives: ['attack', 'hp'], about: '睡觉时要牵着手。' },
  haitun: { name: '海豚宝宝', quality: Orange, gives: ['hp', 'crit'], about: '它总能找到回港的路。' },
  xiaoling: { name: '小幽灵', quality: Red, gives: ['attack', 'crit'], about: '系着蝴蝶结，努力地吓人。' },
};

/** How much of an attribute is worth as much power as one of attack. */
const worth = { attack: 1, hp: 10, crit: 0.4, antCrit: 0.4, hit: 0.4, dodge: 0.4 } satisfies {
  [A in keyof typeof EAttrType]?: number;
};
type Gift = keyof typeof worth;

/** Beside a pet of the usual strength. */
const strength: Partial<Record<EQuality, number>> = { [Blue]: 0.7, [Purple]: 0.9, [Orange]: 1.15, [Red]: 1.5 };

/** Of its own kind, for each stage; the first wakes it. */
const costs = [1, 1, 1, 2, 2, 3, 3, 4, 5, 6];

/** All pets together bring half of what they are worth to a captain, their handbook the other half. */
function attrsOf({ quality, gives }: Pet, stage: number): string {
  const grown = 0.25 + (0.75 * (stage - 1)) / (costs.length - 1);
  const top = bonus('pet', topLevel);
  const each = (0.5 * (top.attack + top.hp / worth.hp)) / Object.keys(pets).length;
  const half = (each * grown * strength[quality]!) / 2;
  return attrs(Object.fromEntries(gives.map(name => [name, Math.max(1, half * worth[name])])));
}

table(
  'PetRef',
  Object.entries(pets).map(([name, pet]) => ({
    refId: item(`pet/${name}`),
    name: pet.name,
    quality: pet.quality,
    attrs: attrsOf(pet, 1),
    spineId: style(`pet/${name}`),
    skillRefId: skill(`pet/${name}`),
    desc: pet.about,
  })),
);

table(
  'PetStageRef',
  Object.entries(pets).flatMap(([name, pet]) =>
    rowsFor(1, costs.length, order => ({
      refId: item(`pet/${name}`),
      order,
      cost: reward([`pet/${name}`, costs[order - 1]]),
      attrs: attrsOf(pet, order),
    })),
  ),
  { key: ['refId', 'order'], filled: ['cost', 'attrs'] },
);

for (const [name, { name: title, quality, about }] of Object.entries(pets)) {
  const icon = `icon/generalIcon/${name}`;
  // Whoever cannot hatch eggs yet buys the plain ones.
  const from = quality === Blue ? (['PetBag', 'PetRare', 'Shop'] as const) : (['PetBag', 'PetRare'] as const);
  items({
    [`pet/${name}`]: { name: title, desc: about, quality, icon, from, opens: 'PetSub', feature: EItemFnType.Pet },
  });
  pieces(
    `pet-shard/${name}`,
    { name: `${title}碎片`, desc: `二十片，换来${title}。`, quality, kind: 'petShard', icon, from: ['PetRare'] },
    20,
    `pet/${name}`,
    2,
  );
}
