import type { ActivityTable, ActivityTables } from '#activity/delivery/DActivityRef';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayLength, dayOf, dayStart } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { passOf } from '../login/secrets';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { sendLetter } from '../social/letters';
import type { World } from '../World';

/** Activities that come and go. Each feature plans its own by `planActivity`; clients are told when one comes or ends. */
export const activitiesFeature = new Feature('activities');

export interface Activity {
  /** Unique among all. */
  id: string;
  /** `CmdEnumActivityType` */
  type: number;
  name: string;
  title?: string;
  description?: string;
  headDescription?: string;
  order?: number;
  /** Counted from the captain's first day, which is 1. */
  firstDay: number;
  days: number;
  /** Comes again after so many days. */
  every?: number;
  /** How long it is still shown when it has ended. */
  daysAfter?: number;
  /** The tables that it brings along. */
  tables: { readonly [N in ActivityTable]?: readonly ActivityTables[N][] };
}

const planned: Activity[] = [];

/**
 * To be called once, where the feature is made. The captain's calendar knows the days:
 *
 *     planActivity({ id: 'wheel', type: LuckyTurn, ...planOf('LuckyTurn'), tables: { luckyTurnConfigRef: [...] } });
 */
export const planActivity = (activity: Activity) => void planned.push(activity);

/** All that the calendar knows, whether they are on or not. */
export const plannedActivities = (): readonly Activity[] => planned;

/** Those that testers have added, and ids of those that they have taken away. */
const changes = activitiesFeature.worldData({ added: [] as net.CmdDynamicActivityInfo[], removed: [] as string[] });

/** What each client knows of, with its record as text. */
const told = activitiesFeature.memory(() => ({ isAsked: false, known: new Map<string, string>() }));

/** The round of an activity that is on, or has just ended. */
function recordOf(activity: Activity, player: Player, now: number): net.CmdDynamicActivityInfo | null {
  const { firstDay, days, every = 0, daysAfter = 0, order = 0, tables } = activity;
  const first = dayStart(profile(player).createTime) + (firstDay - 1) * dayLength;
  const round = every ? Math.max(0, Math.floor((now - first) / (every * dayLength))) : 0;
  const startTime = first + round * every * dayLength;
  const endTime = startTime + days * dayLength;
  const closeTime = endTime + daysAfter * dayLength;
  if (now < startTime || now >= closeTime) return null;
  return {
    activityId: round ? `${activity.id}-${round + 1}` : activity.id,
    activityName: activity.name,
    activityType: activity.type,
    order,
    isOpen: true,
    startTime,
    endTime,
    openTime: startTime,
    closeTime,
    title: activity.title ?? activity.name,
    description: activity.description ?? '',
    headDescription: activity.headDescription ?? '',
    extJsons: textOf(tables),
  };
}

/** Stands in the address of an outside page, and becomes what tells that page who comes. */
export const visitor = '{visitor}';

const textOf = (tables: object) =>
  JSON.stringify(
    Object.fromEntries(Object.entries(tables).map(([name, rows]) => [`${name}.json`, JSON.stringify(rows)])),
  );

export function activitiesOf({ player, world }: Context): net.CmdDynamicActivityInfo[] {
  const now = world.now();
  const { added, removed } = changes(world);
  const own = planned.flatMap(activity => recordOf(activity, player, now) ?? []);
  const all = [
    ...own.filter(
      ({ activityId }) => !removed.includes(activityId) && !added.some(each => each.activityId === activityId),
    ),
    ...added.filter(({ closeTime }) => now < closeTime),
  ];
  return all.map(info =>
    info.extJsons.includes(visitor)
      ? { ...info, extJsons: info.extJsons.replaceAll(visitor, passOf(world, player.id)) }
      : info,
  );
}

/** One that the player may take part in now, with the rows of its tables. Refuses what is not on. */
export function activityOf(context: Context, activityId: string, type: number) {
  const now = context.now();
  const info = activitiesOf(context).find(each => each.activityId === activityId && each.activityType === type);
  if (!info?.isOpen || now < info.startTime || now >= info.closeTime) return context.fail(ErrorCode.ActivityOver);
  return { info, rowsOf: tablesOf(info) };
}

/** Reads the tables that an activity has brought along, by their names. */
export function tablesOf({ extJsons }: net.CmdDynamicActivityInfo) {
  const tables = JSON.parse(extJsons) as Record<string, string>;
  return <N extends ActivityTable>(table: N): ActivityTables[N][] => JSON.parse(tables[`${table}.json`] ?? '[]');
}

/** All of a kind that are on now. */
export const allRunning = (context: Context, type: number): net.CmdDynamicActivityInfo[] =>
  activitiesOf(context).filter(
    info =>
      info.activityType === type && info.isOpen && info.startTime <= context.now() && context.now() < info.endTime,
  );

/** The first of them, or null. */
export const runningOf = (context: Context, type: number): net.CmdDynamicActivityInfo | null =>
  allRunning(context, type)[0] ?? null;

/** Which of its days it is, from 1. */
export const activityDay = (context: Context, { startTime }: net.CmdDynamicActivityInfo): number =>
  dayOf(context.now()) - dayOf(startTime) + 1;

/** What is kept of a player for one round of an activity. It begins anew with the next. */
export function roundOf<T extends object>(
  kept: Record<string, T>,
  { activityId }: net.CmdDynamicActivityInfo,
  fresh: () => T,
): T {
  kept[activityId] ??= fresh();
  return kept[activityId];
}

/** The rounds in which a player has taken part, each with its activity. Those that are over are told once, and forgotten. */
export function roundsOf<T>(context: Context, kept: Record<string, T>) {
  const known = new Set(activitiesOf(context).map(info => info.activityId));
  return Object.entries(kept).flatMap(([activityId, round]) => {
    const isOver = !known.has(activityId);
    if (isOver) delete kept[activityId];
    const activity = planned.find(({ id }) => activityId === id || activityId.startsWith(`${id}-`));
    return activity ? { activity, round, isOver } : [];
  });
}

/** Sends what somebody has earned or paid for, and never taken. */
export function sendLeftovers(context: Context, from: string, goods: readonly string[]) {
  const attachment = goods.filter(Boolean).join('#');
  if (attachment) sendLetter(context, { refId: leftovers, text: [from], attachment });
}
const leftovers = 60;

activitiesFeature.handle(CmdCode.GetDynamicActivityInfo, (player, _, context) => {
  const infos = activitiesOf(context);
  const memory = told(player);
  memory.isAsked = true;
  memory.known = new Map(infos.map(info => [info.activityId, JSON.stringify(info)]));
  return { dynamicActivityInfo: infos };
});

type Moment = (context: Context, info: net.CmdDynamicActivityInfo) => void;

const followed = new Map<number, { begins?: Moment; ends?: Moment }>();
/** Those that the player has seen running, of the kinds that are followed. */
const rounds = activitiesFeature.data({ running: {} as Record<string, net.CmdDynamicActivityInfo> });

/**
 * What happens for each player when an activity of a kind begins or is over for him, such as prizes by mail: within the
 * hour, or when he is back. Whoever misses all of it misses both.
 */
export const followActivity = (type: number, moments: { begins?: Moment; ends?: Moment }) =>
  void followed.set(type, moments);

function followRounds(context: Context) {
  const { running } = rounds(context.player);
  const now = context.now();
  for (const info of activitiesOf(context))
    if (followed.has(info.activityType) && now < info.endTime) {
      if (!running[info.activityId]) followed.get(info.activityType)!.begins?.(context, info);
      running[info.activityId] = info;
    }
  for (const info of Object.values(running))
    if (now >= info.endTime) {
      delete running[info.activityId];
      followed.get(info.activityType)?.ends?.(context, info);
    }
}

activitiesFeature.on('entered', (_, context) => followRounds(context));

/** Tells what has come, changed or gone since the client was told last. */
function tellChanges(context: Context) {
  const { isAsked, known } = told(context.player);
  if (!isAsked) return;
  const infos = activitiesOf(context);
  for (const activityId of known.keys())
    if (!infos.some(info => info.activityId === activityId)) {
      known.delete(activityId);
      context.push(CmdCode.DynamicActivityDelete, { activityId });
    }
  for (const info of infos) {
    const text = JSON.stringify(info);
    if (known.get(info.activityId) === text) continue;
    known.set(info.activityId, text);
    context.push(CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo: info });
  }
}

activitiesFeature.on('hourly', (_, context) => {
  followRounds(context);
  tellChanges(context);
});

/**
 * Adds an activity or changes one: `{ activityId: 'lucky', activityType: 6, endTime: ... }`. What is not said stays, or
 * is on from now on for a day. With no more than its id in quotes it is taken away.
 */
activitiesFeature.control('activity', (world, change: string | Partial<net.CmdDynamicActivityInfo>) => {
  const added = changeActivity(world, change);
  tellAll(world);
  return added;
});

/** All that the calendar has are on today. */
activitiesFeature.control('activities', world => {
  const startTime = dayStart(world.now());
  const endTime = startTime + dayLength;
  const today = { startTime, openTime: startTime, endTime, closeTime: endTime };
  for (const { id: activityId } of planned) changeActivity(world, { activityId, ...today });
  tellAll(world);
});

function changeActivity(world: World, change: string | Partial<net.CmdDynamicActivityInfo>) {
  const { added, removed } = changes(world);
  const activityId = typeof change === 'string' ? change : change.activityId!;
  const place = added.findIndex(each => each.activityId === activityId);
  const [before] = place < 0 ? [] : added.splice(place, 1);
  if (typeof change === 'string') {
    removed.push(activityId);
    return undefined;
  }
  const like = planned.find(({ id }) => id === activityId);
  const record = { ...(before ?? newRecord(like, world.now())), ...change };
  added.push(record);
  return record;
}

function tellAll(world: World) {
  for (const player of world.online())
    world.act(player, context => {
      followRounds(context);
      tellChanges(context);
    });
}

function newRecord(like: Activity | undefined, now: number): net.CmdDynamicActivityInfo {
  return {
    activityId: '',
    activityName: like?.name ?? '',
    activityType: like?.type ?? net.CmdEnumActivityType.Unknow,
    order: like?.order ?? 0,
    isOpen: true,
    startTime: now,
    endTime: now + dayLength,
    openTime: now,
    closeTime: now + dayLength,
    title: like?.title ?? like?.name ?? '',
    description: like?.description ?? '',
    headDescription: like?.headDescription ?? '',
    extJsons: textOf(like?.tables ?? {}),
  };
}
