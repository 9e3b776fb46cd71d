import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { progress, reach } from '../progress';
import { crewOf, describeHero, heroOf, idsOf, joinCrew, lineUpOf, placesOf, refreshHeroes } from './crew';

/** What a player does with his heroes: the line-up, levels, stars and fruits. */
export const generalsFeature = new Feature('generals');

/** Sums up what has changed, and describes those whom the reply names. */
function described(context: Context, ...ids: number[]): net.CmdGeneralVO[] {
  refreshHeroes(context);
  return ids.map(id => describeHero(context, id));
}

generalsFeature.handle(CmdCode.GeneralList, (_player, _request, context) => {
  const { heroes, places } = crewOf(context);
  return { generals: described(context, ...Object.keys(heroes).map(Number)), activeFights: places };
});

// ---- the line-up

/** Returns those who have changed. */
function join(generalId: number, replaced: number, context: Context): number[] {
  const crew = crewOf(context);
  const comer = heroOf(context, generalId);
  const leaver = crew.heroes[replaced];
  if (comer.isSelect) return context.refuse('他已经上阵了');
  if (replaced && !leaver?.isSelect) return context.refuse('要换下的船员不在阵中');
  if (!leaver && lineUpOf(crew).length >= placesOf(crew, context)) return context.refuse('没有空的上阵位');
  comer.isSelect = true;
  if (leaver) leaver.isSelect = false;
  return [generalId, ...(leaver ? [replaced] : [])];
}

function leave(generalId: number, context: Context): number[] {
  const hero = heroOf(context, generalId);
  if (!hero.isSelect) return context.refuse('他没有上阵');
  if (lineUpOf(crewOf(context)).length < 2) return context.refuse('总得有人留在船上');
  hero.isSelect = false;
  return [generalId];
}

generalsFeature.handle(CmdCode.GeneralFight, (_, { generalId, replaceGeneralId = 0 }, context) => ({
  generals: described(context, ...join(generalId, replaceGeneralId, context)),
  equips: [],
}));

generalsFeature.handle(CmdCode.GeneralDown, (_, { generalId }, context) => ({
  general: described(context, ...leave(generalId, context))[0],
  equips: [],
}));

const countPlaces = (context: Context) =>
  reach(context, ConditionType.LineUpPlace, 0, placesOf(crewOf(context), context));

generalsFeature.on('created', (_, context) => countPlaces(context));

/** Marks of achievement open a place, and none of them is taken away. */
generalsFeature.handle(CmdCode.GeneralActiveFight, (_, { refId }, context) => {
  const { places } = crewOf(context);
  const row = context.world.tables.GeneralFightRef?.find(each => each.refId === refId);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (places.includes(refId)) return context.refuse('这个位置已经解锁了');
  const [, item, count] = row.need.split('_').map(Number);
  if (context.countOf(item) < count) return context.fail(ErrorCode.NotEnoughItems);
  places.push(refId);
  countPlaces(context);
  return { activeFights: places };
});

// ---- growth

generalsFeature.handle(CmdCode.GeneralUpgradeLevel, (_, { generalId }, context) => {
  const hero = heroOf(context, generalId);
  const rowOf = (level: number) =>
    context.world.tables.GeneralLvRef?.find(row => row.generalId === generalId && row.lv === level);
  const next = rowOf(hero.level + 1);
  if (!next) return context.refuse('已满级');
  if (next.star > hero.star) return context.refuse(`${next.star}星后可升级`);
  context.pay(rowOf(hero.level)!.cost);
  hero.level++;
  progress(context, ConditionType.HeroLevel, hero.level);
  progress(context, ConditionType.Training);
  return { general: described(context, generalId)[0] };
});

generalsFeature.handle(CmdCode.GeneralStar, (_, { generalId }, context) => {
  const hero = heroOf(context, generalId);
  const rowOf = (star: number) =>
    context.world.tables.GeneralStarRef?.find(row => row.generalId === generalId && row.star === star);
  if (!rowOf(hero.star + 1)) return context.refuse('已满星');
  context.pay(rowOf(hero.star)!.cost);
  hero.star++;
  progress(context, ConditionType.HeroStar, hero.star);
  return { general: described(context, generalId)[0] };
});

// ---- fruits

generalsFeature.handle(CmdCode.GeneralDevilFruitList, (_player, _request, context) => ({
  refIds: crewOf(context).fruits,
}));

generalsFeature.handle(CmdCode.GeneralDevilFruitUnlock, (_, { refId }, context) => {
  const { fruits } = crewOf(context);
  const row = context.world.tables.GeneralDevilFruitRef?.find(each => each.refId === refId);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (fruits.includes(refId)) return context.refuse('这枚灵果已经解锁了');
  context.pay(row.cost);
  fruits.push(refId);
});

/** A fruit that somebody else wears changes its owner. */
generalsFeature.handle(CmdCode.GeneralDevilFruitDress, (_, { generalId, devilFruit }, context) => {
  const { heroes, fruits } = crewOf(context);
  const hero = heroOf(context, generalId);
  const ref = context.world.tables.GeneralRef?.find(({ refId }) => refId === generalId);
  if (!fruits.includes(devilFruit)) return context.refuse('先解锁这枚灵果');
  if (!ref?.devilFruit) return context.refuse('他不能佩戴灵果');
  if (hero.star < ref.devilFruitStar) return context.refuse(`${ref.devilFruitStar}星解锁`);
  const before = Object.keys(heroes)
    .map(Number)
    .filter(id => id !== generalId && heroes[id].devilFruit === devilFruit);
  for (const id of before) heroes[id].devilFruit = 0;
  hero.devilFruit = devilFruit;
  return { generals: described(context, generalId, ...before) };
});

generalsFeature.handle(CmdCode.GeneralDevilFruitUndress, (_, { generalId }, context) => {
  heroOf(context, generalId).devilFruit = 0;
  return { general: described(context, generalId)[0] };
});

generalsFeature.handle(CmdCode.GeneralSwitchEquipType, (_, { generalId, equipType }, context) => {
  if (!(equipType in net.CmdEquipType)) return context.fail(ErrorCode.BadRequest);
  heroOf(context, generalId).equipType = equipType;
  return { general: described(context, generalId)[0] };
});

// ---- for testers

/** Heroes join, who need not be named if all are meant. */
generalsFeature.command('addGeneral', (_, argument, context) => {
  const { GeneralRef = [] } = context.world.tables;
  const ids = argument ? idsOf(argument) : GeneralRef.map(({ refId }) => refId);
  if (!ids.every(id => GeneralRef.some(({ refId }) => refId === id))) return context.fail(ErrorCode.NotFound);
  if (!joinCrew(context, ids, true).length) return context.fail(ErrorCode.AlreadyTaken);
});

const tell = (context: Context, ids: number[]) =>
  context.push(CmdCode.GeneralUpdateBc, { generals: described(context, ...ids) });

/** A hero joins the line-up, or leaves it if he is in it: "id", or "id#replaced". */
generalsFeature.command('lineUp', (_, argument, context) => {
  const [id, replaced = 0] = idsOf(argument);
  const isIn = crewOf(context).heroes[id]?.isSelect;
  tell(context, isIn ? leave(id, context) : join(id, replaced, context));
});

/** So many places of the line-up open, five if nothing is said, and heroes of as many roles as there are fill them. */
generalsFeature.command('crew', (_, argument, context) => {
  const { GeneralFightRef = [], GeneralRef = [] } = context.world.tables;
  const count = Number(argument) || 5;
  const places = GeneralFightRef.filter(({ type }) => type === 1).slice(0, count);
  const crew = crewOf(context);
  crew.places = [...new Set([...crew.places, ...places.map(({ refId }) => refId)])];
  const isFirstOfRole = (hero: (typeof GeneralRef)[number]) => GeneralRef.find(({ tag }) => tag === hero.tag) === hero;
  const byRole = [...GeneralRef].sort((one, other) => Number(isFirstOfRole(other)) - Number(isFirstOfRole(one)));
  const ids = byRole.slice(0, count).map(({ refId }) => refId);
  context.push(CmdCode.GeneralActiveFight, { activeFights: crew.places });
  joinCrew(context, ids, true);
});

/** All heroes of the tables, as far as they can grow. */
generalsFeature.command('generalMax', (_, argument, context) => {
  const { GeneralRef = [], GeneralLvRef = [], GeneralStarRef = [] } = context.world.tables;
  const ids = GeneralRef.map(({ refId }) => refId);
  joinCrew(context, ids, true);
  const highest = (values: number[]) => Math.max(1, ...values);
  for (const id of ids) {
    const hero = heroOf(context, id);
    hero.level =
      Number(argument) || highest(GeneralLvRef.filter(({ generalId }) => generalId === id).map(({ lv }) => lv));
    if (!argument) hero.star = highest(GeneralStarRef.filter(({ generalId }) => generalId === id).map(row => row.star));
  }
  refreshHeroes(context);
});
