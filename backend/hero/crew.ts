import { ConditionType } from '#frame/enums/ConditionType';
import { EAttrType } from '#frame/enums/EAttrType';
import { readAttributes } from '#hero/attr/attributes';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { reach } from '../progress';
import type { World } from '../World';

/** Who sails with a player, and how strong each of them is. All that makes heroes stronger is added up here. */
export const crewFeature = new Feature('crew');

type Values = Record<number, number>;

export interface Hero {
  level: number;
  star: number;
  isSelect: boolean;
  devilFruit: number;
  equipType: net.CmdEquipType;
  /** By `EAttrType`, as his player was last told. What he has lost stays with 0. */
  attrs: Values;
}

interface Crew {
  heroes: Record<number, Hero>;
  /** Open places, as rows of `GeneralFightRef`. */
  places: number[];
  fruits: number[];
  /** Skills that all of them have learned, as the player was last told. */
  taught: number[];
}

const data = crewFeature.data<Crew>({ heroes: {}, places: [], fruits: [], taught: [] });

export const idsOf = (text: string | undefined): number[] => (text ? text.split('#').map(Number) : []);

/** A player begins with a crew of some, who are in the line-up at once. */
export function crewOf(context: Context): Crew {
  const crew = data(context.player);
  if (crew.places.length) return crew;
  const { GeneralFightRef = [], GlobalRef } = context.world.tables;
  crew.places = GeneralFightRef.filter(({ type, need }) => type === 1 && !need).map(({ refId }) => refId);
  addHeroes(context, idsOf(GlobalRef?.[0].initGeneral));
  refreshHeroes(context);
  return crew;
}

export const heroOf = (context: Context, id: number): Hero =>
  crewOf(context).heroes[id] ?? context.fail(ErrorCode.NotFound);

export const lineUpOf = ({ heroes }: Pick<Crew, 'heroes'>): number[] =>
  Object.keys(heroes)
    .map(Number)
    .filter(id => heroes[id].isSelect);

/** Places of the line-up, without those of the halo. */
export const placesOf = ({ places }: Crew, { world }: Context): number =>
  world.tables.GeneralFightRef?.filter(({ refId, type }) => type === 1 && places.includes(refId)).length ?? 0;

/** Those of them who can fight together: his own, each once, and no more than he has places for. */
export function fitting(context: Context, ids: readonly number[]): number[] {
  const crew = crewOf(context);
  return [...new Set(ids)].filter(id => crew.heroes[id]).slice(0, placesOf(crew, context));
}

/** Who fights for a mode that keeps a team of its own: as long as nobody was chosen, the line-up. */
export const teamOf = (context: Context, chosen: readonly number[]): number[] =>
  fitting(context, chosen.length ? chosen : lineUpOf(crewOf(context)));

const taughtBy = (context: Context): number[] =>
  context.world.registry.teachings.flatMap(source => source(context.player, context));

/** What a hero of the player can do: what his level has brought, and what all have learned. */
export function skillsOf(context: Context, generalId: number): number[] {
  const { level } = data(context.player).heroes[generalId];
  const rows = context.world.tables.GeneralSkillGroupRef ?? [];
  const own = rows.filter(row => row.generalId === generalId && row.lock <= level).map(({ skillId }) => skillId);
  return [...own, ...taughtBy(context)];
}

export function describeHero(context: Context, generalId: number): net.CmdGeneralVO {
  const { attrs, ...hero } = crewOf(context).heroes[generalId];
  const list = Object.entries(attrs).map(([key, doubleValue]) => ({ key, type: 'double', doubleValue }));
  return { generalId, ...hero, skillIds: skillsOf(context, generalId), attrs: list, displayAttrs: list, attrs2: [] };
}

// ---- joining

/** Returns those who were not there yet. While a place is free, they join the line-up. */
function addHeroes(context: Context, ids: readonly number[]): number[] {
  const crew = data(context.player);
  const comers = ids.filter(id => !crew.heroes[id] && context.world.tables.GeneralRef?.some(row => row.refId === id));
  for (const id of comers) {
    const isSelect = lineUpOf(crew).length < placesOf(crew, context);
    const equipType = net.CmdEquipType.TYPE_PVE;
    crew.heroes[id] = { level: 1, star: 1, isSelect, devilFruit: 0, equipType, attrs: {} };
  }
  reach(context, ConditionType.Hero, 0, Object.keys(crew.heroes).length);
  return comers;
}

/**
 * Heroes join the crew, as far as they don't belong to it yet: returns those who are new. `byLot` when the player has
 * drawn them and sees it on the screen of draws. To give a hero's shards is to give items, and the first ones bring him.
 */
export function joinCrew(context: Context, ids: readonly number[], byLot = false): number[] {
  crewOf(context);
  const comers = addHeroes(context, ids);
  if (!comers.length) return comers;
  for (const id of comers) crewOf(context).heroes[id].attrs = strengthOf(context, id);
  context.push(CmdCode.GeneralActiveBc, { generals: comers.map(id => describeHero(context, id)), isLottery: byLot });
  refreshHeroes(context);
  return comers;
}

crewFeature.on('created', (_, context) => void crewOf(context));
crewFeature.on('given', (_, context) => {
  const shards = context.world.tables.GeneralRef?.filter(({ refId }) => context.countOf(refId)) ?? [];
  joinCrew(
    context,
    shards.map(({ refId }) => refId),
  );
});

// ---- strength

/** Level, star and fruit. */
crewFeature.strengthens((player, { world }, id) => {
  const { level, star, devilFruit } = data(player).heroes[id];
  const { GeneralLvRef, GeneralStarRef, GeneralDevilFruitRef } = world.tables;
  const grown = GeneralLvRef?.find(row => row.generalId === id && row.lv === level);
  return [
    `${EAttrType.attack}_${grown?.attack ?? 0}#${EAttrType.hp}_${grown?.hp ?? 0}`,
    GeneralStarRef?.find(row => row.generalId === id && row.star === star)?.attrs ?? '',
    GeneralDevilFruitRef?.find(({ refId }) => refId === devilFruit)?.attrs ?? '',
  ];
});

const strengthOf = (context: Context, id: number): Values =>
  addUp(
    context.world,
    context.world.registry.strengths.flatMap(source => source(context.player, context, id) ?? []),
  );

/** All that strengthens a hero; then percentages raise what they belong to, and all of it is worth power. */
export function addUp({ tables }: World, strengths: readonly string[]): Values {
  const sum: Values = {};
  for (const text of strengths)
    readAttributes(text).forEach((value, key) => {
      sum[Number(key)] = (sum[Number(key)] ?? 0) + value;
    });
  const rows = (tables.AttrRef ?? []).filter(({ refId }) => sum[refId]);
  for (const { refId, percent, useAttribute } of rows)
    if (percent && useAttribute) sum[useAttribute] = (sum[useAttribute] ?? 0) * (1 + sum[refId] / 10_000);
  for (const key of Object.keys(sum).map(Number)) sum[key] = Math.round(sum[key]);
  sum[EAttrType.power] = Math.round(rows.reduce((power, { refId, rate }) => power + sum[refId] * rate, 0));
  return sum;
}

/** Tells the player who has become stronger or weaker, and what his line-up is worth. */
export function refreshHeroes(context: Context) {
  const crew = data(context.player);
  const ids = Object.keys(crew.heroes).map(Number);
  const taught = taughtBy(context);
  const haveLearned = taught.join() !== crew.taught.join();
  crew.taught = taught;
  const changed = ids.filter(id => {
    const hero = crew.heroes[id];
    const lost = Object.fromEntries(Object.keys(hero.attrs).map(key => [key, 0]));
    const now: Values = { ...lost, ...strengthOf(context, id) };
    if (Object.keys(now).every(key => now[Number(key)] === hero.attrs[Number(key)])) return haveLearned;
    hero.attrs = now;
    return true;
  });
  if (changed.length) context.push(CmdCode.GeneralUpdateBc, { generals: changed.map(id => describeHero(context, id)) });
  const { attrs } = profile(context.player);
  const power = lineUpOf(crew).reduce((sum, id) => sum + crew.heroes[id].attrs[EAttrType.power], 0);
  if (attrs[EAttrType.power] === power) return;
  attrs[EAttrType.power] = power;
  context.push(CmdCode.PlayerAttrChangeBc, {
    attrs: [{ attrType: EAttrType.power, attrValue: power }],
    generals: [],
  });
}

crewFeature.on('grown', (_, context) => {
  crewOf(context);
  refreshHeroes(context);
});

/** For ranks and cards of players, who may be away. */
export const crewOfPlayer = (player: Player): Crew => data(player);
