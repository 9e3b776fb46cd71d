// The main tasks: one after the other, from the beach to the mountain behind the last island.
import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { minutesTo, shardsOf, sources, type Thing, worth } from '../../balance/balance';
import { firstHour, lengthOf, type MainTask } from '../../balance/firstHour';
import { type NextTask, nextDays } from '../../balance/nextDays';
import { crew } from '../heroes/crew';
import { type ItemName, item } from '../ids';
import { isLater } from '../player/functions';
import { table } from '../table';
import { reward } from '../values';
import { among, chestOn, herdOf, landingOf, likesOf, personAt } from './places';

const T = ConditionType;
type Goods = [item: ItemName, count: number];

/** What a task asks for, and where: a function, or a place on the map. */
interface Aim {
  asks: [type: ConditionType, count: number, ...subjects: number[]];
  fn?: EFnId;
  place?: string;
}

const help = (npcId: number): Aim => ({ asks: [T.Help, 1, npcId], place: personAt(npcId) });
const reach = (sceneId: number): Aim => ({ asks: [T.Place, 1, sceneId], place: landingOf(sceneId) });

/** Of those whose aim does not follow from the plan's fields. */
const aims: Readonly<Record<number, Aim>> = {
  100120: help(102),
  100140: { ...reach(2), place: personAt(101) },
  100150: help(202),
  100180: { asks: [T.Recruit, 1], fn: EFnId.Recruit },
  100190: { asks: [T.Talent, 2], fn: EFnId.Talent },
  100210: { asks: [T.LoginGift, 1], fn: EFnId.SevenLogin },
  100240: { asks: [T.LineUpPlace, 4], fn: EFnId.AchieveTask },
  100270: { asks: [T.Box, 1], place: chestOn(2) },
  100280: reach(3),
  100300: help(302),
  100330: { asks: [T.Recruit, 3], fn: EFnId.Recruit },
  100340: { asks: [T.LineUpPlace, 5], fn: EFnId.AchieveTask },
  100350: { asks: [T.TaskChest, 1], fn: EFnId.DailyTask },
  100355: { asks: [T.Talent, 8], fn: EFnId.Talent },
  100365: help(8),
  100370: { asks: [T.Pet, 1], fn: EFnId.Pet },
  100400: { ...reach(4), place: personAt(209) },
  100450: help(402),
  100475: help(10),
  100480: { asks: [T.Mount, 1], fn: EFnId.Mount },
  100510: { asks: [T.Box, 3], place: chestOn(4) },
  100530: reach(5),
  100550: { asks: [T.Gather, 6], place: among(5, 'mineGem') },
  100570: help(502),
  100600: { asks: [T.VoyageTitle, 2], fn: EFnId.Voyage },
  100605: { asks: [T.Talent, 16], fn: EFnId.Talent },
  100660: { asks: [T.Level, 30], fn: EFnId.DailyTask },
  100695: help(9),
};

const dungeons = { exp: EInsType.InsExp, gold: EInsType.InsHJC, stone: EInsType.InsKC };

function aimOf({ refId, scene, kill, boss, meets, grown, instance, floors, asks, fn }: NextTask): Aim {
  if (kill) {
    const [kind] = kill[0].split('!');
    return { asks: [T.Beat, kill[1], ...likesOf(kind)], place: herdOf(scene, kind).place };
  }
  const guard = boss ?? meets;
  if (guard) {
    const { monsterId, place } = herdOf(scene, `boss/${guard}`);
    return { asks: [boss ? T.Beat : T.Challenge, 1, monsterId], place };
  }
  if (grown) {
    const [heroes, level, star] = grown;
    return { asks: star > 1 ? [T.HeroStar, heroes, star] : [T.HeroLevel, heroes, level], fn: EFnId.GeneralMain };
  }
  if (instance) return { asks: [T.Instance, 1, dungeons[instance]], fn: EFnId.Ins };
  if (floors) return { asks: [T.Floor, floors, EInsType.Tower], fn: EFnId.Tower };
  if (asks && fn) return { asks: [T[asks[0] as keyof typeof T], asks[1]], fn: EFnId[fn] };
  return aims[refId];
}

/** What a task must have given before the next can be done. */
const forNext: Readonly<Record<number, Goods[]>> = {
  100120: [['coconut', 2]],
  100150: [['fish', 1]],
  100190: [['talent-leaf', 10]],
  100240: [['achieve-active', 80]],
  100300: [['herb', 5]],
  100340: [['achieve-active', 80]],
  100355: [['talent-leaf', 6]],
  100365: [['egg', 1]],
  100370: [
    ['pet/yingwu', 2],
    ['pet-feed', 10],
  ],
  100420: [
    ['star-stone', 5],
    ['hero/guoguo', 10], // whoever has not used the shards of his choice yet gets on all the same
  ],
  100450: [['coral', 3]],
  100475: [['carrot', 1]],
  100480: [['mount/daogui', 1]],
  100570: [['wood', 100]],
  100605: [['talent-leaf', 8]],
  100695: [['wood', 300]],
};

/** Shards of friends who fight from the first day on, as many as two draws bring: in the tavern they are two of many. */
const tokens: Readonly<Record<number, Goods[]>> = {
  100255: [['hero/guoguo', 2 * shardsOf(crew.guoguo.color)]],
  100280: [['hero/tiemao', 2 * shardsOf(crew.tiemao.color)]],
};

/** What the ways of growing take, as soon as the story has opened them, and for how many minutes. */
const growth: readonly (readonly [from: number, thing: Thing & ItemName, minutes: number])[] = [
  [100200, 'talent-leaf', 1],
  [100380, 'pet-feed', 3],
  [100430, 'star-stone', 3],
  [100490, 'mount-feed', 3],
];

/** One of them, in turn. */
function feedFor(refId: number): Goods[] {
  const open = growth.filter(([from]) => refId >= from);
  return open
    .slice(Math.floor(refId / 10) % open.length)
    .slice(0, 1)
    .map(([, thing, minutes]) => [thing, worth(thing, minutes)]);
}

const speakerOf = ({ by = 'beilu' }: MainTask): number => (typeof by === 'number' ? by : item(`hero/${by}`));

/** The level of a captain who has come so far. */
function levelAt(minutes: number): number {
  let level = 1;
  while (minutesTo(level + 1) <= minutes) level++;
  return level;
}

function giftsOf({ refId, by, joins, draws, shards = 0 }: MainTask, next?: MainTask): Goods[] {
  const comes: Goods[] = joins && !draws && typeof by !== 'number' ? [[`hero/${joins}`, 1]] : [];
  const chosen: Goods[] = shards ? [['hero-choice', shards]] : [];
  const orders: Goods[] = next?.draws ? [['recruit-coin', 100 * next.draws]] : [];
  const needed = forNext[next?.refId ?? 0] ?? [];
  const fed = feedFor(refId).filter(([thing]) => !needed.some(([other]) => other === thing));
  return [...comes, ...chosen, ...orders, ...needed, ...(tokens[refId] ?? []), ...fed];
}

/** What leads to a screen that is still to come waits for it. */
const story = [...firstHour, ...nextDays.filter(({ fn }) => !fn || !isLater({ refId: EFnId[fn] }))];

let minutes = 0;
table(
  'TaskMainRef',
  story.map((task, index) => {
    const { asks, fn, place = '' } = aimOf(task);
    const next = story[index + 1];
    const length = lengthOf(task);
    minutes += length;
    // Later there is more to do in a day than its tasks.
    const level = index < firstHour.length ? levelAt(minutes) : task.level!;
    const earned = (['exp', 'gold', 'meat'] as const).map(
      thing => [thing, worth(thing, sources.mainTask * length, level)] as Goods,
    );
    return {
      refId: task.refId,
      order: index + 1,
      name: task.name,
      desc: task.says ?? '',
      speaker: speakerOf(task),
      reward: reward(...giftsOf(task, next), ...earned),
      count: asks[1],
      eventId: fn ?? (place ? 1 : 0),
      eventData: place,
      finishCondition: asks.join('_'),
      nextTask: next?.refId ?? 0,
      tipsImg: 0,
    };
  }),
  { names: { nextTask: 'TaskMainRef' }, filled: ['reward', 'finishCondition'] },
);
