import type { CarnivalTaskRef, TaskMapRef, TaskRef } from '#activity/task/taskRefs';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../../Context';
import { dayOf, weekOf } from '../../calendar';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { type Goods, type Item, readGoods, writeGoods } from '../../items/rewardKey';
import type { Player } from '../../Player';
import { openFunctions } from '../../player/functions';
import { profile } from '../../player/player';
import { beginningOf, doneOf, progress } from '../../progress';
import { maySpeak } from '../../social/chat';
import { knowsIsland } from '../../world/scene';
import { sendLeftovers } from '../activities';
import { chainsOf, type Kind, kinds, rowsOf } from './taskTables';

/** Tasks of all kinds. What is done is counted by `progress`; here it becomes states, rewards and chests. */
export const tasksFeature = new Feature('tasks');

const { Carnival_Type: Carnival, Main, Daily, Weekly, Achievement, MapSmall } = net.CmdTaskType;
const { UnAccepted, Accepted, Achieved, Finished } = net.TaskState;

const data = tasksFeature.data({
  /** The present main task. */
  main: 0,
  /** What had been done already when a task began: "kind_refId". */
  beginnings: {} as Record<string, number>,
  /** Tasks whose reward has been fetched, by kind. */
  taken: {} as Record<Kind, number[]>,
  chests: {} as Record<Kind, number[]>,
  maps: [] as number[],
  week: 0,
});

/** What the client knows of each task, so that it is told of changes alone. */
const told = tasksFeature.memory(() => new Map<string, string>());

const keyOf = (kind: Kind, { refId }: TaskRef) => `${kind}_${refId}`;

/** A boss comes back after minutes, tickets and chests of activity tomorrow: no main task keeps anybody waiting for them. */
const scarce: readonly number[] = [
  ConditionType.Beat,
  ConditionType.Challenge,
  ConditionType.Instance,
  ConditionType.TaskChest,
];
const mayBeDone = ({ count, finishCondition }: TaskRef) =>
  count === 1 && scarce.includes(Number.parseInt(finishCondition, 10));

function begin(player: Player, kind: Kind, rows: readonly TaskRef[]) {
  const { beginnings } = data(player);
  for (const row of rows) {
    const done = kind === Main && mayBeDone(row) ? 0 : beginningOf(player, row.finishCondition);
    if (done) beginnings[keyOf(kind, row)] = done;
    else delete beginnings[keyOf(kind, row)];
  }
}

const isTaken = (player: Player, kind: Kind, { refId }: TaskRef) => !!data(player).taken[kind]?.includes(refId);

/** What a closed function asks for can't be done: its tasks come with it. The chat is open to all, but not for speaking. */
function mayBegin(player: Player, { eventId }: TaskRef, { world }: Context): boolean {
  if (eventId === EFnId.Chat) return maySpeak(player, world);
  return !world.row('FnRef', eventId) || openFunctions(player).includes(eventId);
}

/** The rows that a player has: one main task, one step of each achievement, of the others all that he may begin. */
function presentRows(player: Player, kind: Kind, context: Context): readonly TaskRef[] {
  const { world } = context;
  const rows = rowsOf(world.tables, kind);
  if (kind === Main) return rows.filter(({ refId }) => refId === data(player).main);
  if (kind === Daily || kind === Weekly) return rows.filter(row => mayBegin(player, row, context));
  if (kind !== Achievement) return rows;
  return chainsOf(world.tables).map(steps => steps.find(step => !isTaken(player, kind, step)) ?? steps.at(-1)!);
}

function describe(player: Player, kind: Kind, row: TaskRef, context: Context): net.CmdTaskInfoVO {
  const beginning = data(player).beginnings[keyOf(kind, row)] ?? 0;
  const progress = Math.max(0, Math.min(row.count, doneOf(player, row.finishCondition) - beginning));
  const isLater =
    (kind === Carnival && (row as CarnivalTaskRef).days > dayOfCaptain(player, context)) ||
    (kind === MapSmall && !knowsIsland(player, (row as TaskMapRef).mapId, context));
  const state = isTaken(player, kind, row)
    ? Finished
    : isLater
      ? UnAccepted
      : progress < row.count
        ? Accepted
        : Achieved;
  return { type: kind, refId: row.refId, state, progress, extInfo: '' };
}

/** 1 on the day on which he was created. */
const dayOfCaptain = (player: Player, context: Context) => dayOf(context.now()) - dayOf(profile(player).createTime) + 1;

const presentTasks = (context: Context, ofKinds = kinds): net.CmdTaskInfoVO[] =>
  ofKinds.flatMap(kind =>
    presentRows(context.player, kind, context).map(row => describe(context.player, kind, row, context)),
  );

/** Whether the present main task asks for something of that kind. */
export const asksNow = (context: Context, type: ConditionType): boolean =>
  presentRows(context.player, Main, context).some(
    row =>
      Number.parseInt(row.finishCondition, 10) === type &&
      describe(context.player, Main, row, context).state === Accepted,
  );

/** Those that are not as the client knows them. */
function changedTasks(context: Context, ofKinds = kinds): net.CmdTaskInfoVO[] {
  const known = told(context.player);
  return presentTasks(context, ofKinds).filter(({ type, refId, state, progress }) => {
    const [key, now] = [`${type}_${refId}`, `${state}_${progress}`];
    if (known.get(key) === now) return false;
    known.set(key, now);
    return true;
  });
}

function tellChanges(context: Context) {
  const taskInfos = changedTasks(context);
  if (taskInfos.length) context.push(CmdCode.TaskInfoVobc, { taskInfos });
}

tasksFeature.handle(CmdCode.TaskInfoList, (player, _, context) => {
  told(player).clear();
  followStory(player, context);
  const { chests, maps } = data(player);
  return {
    taskInfos: changedTasks(context),
    activeRewardInfos: kinds.map(type => ({ type, refIds: chests[type] ?? [] })),
    finishMapBigIds: maps,
  };
});

// Only when the reply to what he has just done is on its way: until then the client still works with the old tasks.
for (const occasion of ['progressed', 'opened'] as const)
  tasksFeature.on(occasion, (player, context) => {
    if (told(player).size) context.afterwards(tellChanges);
  });

// ---- rewards

/** Marks a task as over, and returns what it gives. */
function take(player: Player, kind: Kind, refId: number, context: Context): Item[] {
  const row = presentRows(player, kind, context).find(each => each.refId === refId);
  if (!row) return context.fail(ErrorCode.NotFound);
  const { state } = describe(player, kind, row, context);
  if (state === Finished) return context.fail(ErrorCode.AlreadyTaken);
  if (state !== Achieved) return context.fail(ErrorCode.NotAllowed);
  const { taken } = data(player);
  taken[kind] = [...(taken[kind] ?? []), refId];
  return readGoods(row.reward);
}

tasksFeature.handle(CmdCode.TaskReward, (player, { type, refId }, context) => {
  const goods = take(player, type, refId, context);
  if (type === Main) tellFinished(refId, context);
  const reward = context.give(goods);
  if (type === Main) finishMain(player, refId, context);
  context.afterwards(tellChanges);
  return { reward };
});

/** Before the next one, and by itself: of several main tasks in one message the tutorial looks at the first. */
function tellFinished(refId: number, context: Context) {
  const task = { type: Main, refId, state: Finished, progress: 0, extInfo: '' };
  context.afterwards(later => later.push(CmdCode.TaskInfoVobc, { taskInfos: [task] }));
}

const nextOf = (refId: number, { world }: Context) =>
  world.tables.TaskMainRef?.find(row => row.refId === refId)?.nextTask;

function finishMain(player: Player, refId: number, context: Context) {
  const next = nextOf(refId, context);
  if (next) beginMain(player, next, context);
  progress(context, ConditionType.MainTask, refId);
}

/** Whoever had come to the end of the story goes on where the tables have more of it now. */
function followStory(player: Player, context: Context) {
  const { main, taken } = data(player);
  const next = taken[Main]?.includes(main) && nextOf(main, context);
  if (next) beginMain(player, next, context);
}

function beginMain(player: Player, refId: number, { world }: Context) {
  data(player).main = refId;
  begin(player, Main, world.tables.TaskMainRef?.filter(row => row.refId === refId) ?? []);
}

tasksFeature.handle(CmdCode.TaskAutoReward, (player, { type }, context) => {
  const goods: Item[] = [];
  // An achievement's next step may be done as well, a daily task may follow another.
  for (let done = achieved(type, context); done.length; done = achieved(type, context))
    goods.push(...done.flatMap(({ refId }) => take(player, type, refId, context)));
  if (!goods.length) return context.fail(ErrorCode.NothingToTake);
  const reward = context.give(readGoods(goods));
  return { reward, taskInfos: changedTasks(context, [type]) };
});

/** The main task leads on one by one. */
const achieved = (kind: Kind, context: Context) =>
  kind === Main ? [] : presentTasks(context, [kind]).filter(({ state }) => state === Achieved);

type Extra = (context: Context, type: Kind, refId: number) => Goods;
const extras: Extra[] = [];

/** What else lies in a chest, on some days. */
export const alsoInChests = (extra: Extra) => void extras.push(extra);

tasksFeature.handle(CmdCode.TaskActiveReward, (player, { type, refId }, context) => {
  const chest = chestOf(type, refId, context);
  const { chests } = data(player);
  const opened = chests[type] ?? [];
  if (!chest) return context.fail(ErrorCode.NotFound);
  if (opened.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  const [points] = readGoods(chest.active);
  if (points && context.countOf(points.refId) < points.count) return context.fail(ErrorCode.NotAllowed);
  chests[type] = [...opened, refId];
  const goods = [chest.reward, ...extras.map(extra => extra(context, type, refId))].flatMap(readGoods);
  const reward = context.give(goods);
  progress(context, ConditionType.TaskChest);
  return { reward, activeRewardInfos: { type, refIds: chests[type] } };
});

function chestOf(kind: Kind, refId: number, { world: { tables } }: Context) {
  if (kind !== Carnival) return tables.ActiveRewardRef?.find(row => row.type === kind && row.refId === refId);
  const row = tables.CarnivalActiveRef?.find(each => each.refId === refId);
  return row && { active: row.needActive, reward: row.reward };
}

tasksFeature.handle(CmdCode.TaskMapBigReward, (player, { refId }, context) => {
  const { maps } = data(player);
  const row = context.world.tables.TaskMapBigRef?.find(each => each.refId === refId);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (maps.includes(refId)) return context.fail(ErrorCode.AlreadyTaken);
  const own = context.world.tables.TaskMapRef?.filter(({ mapId }) => mapId === row.mapId) ?? [];
  if (!own.length || !own.every(task => isTaken(player, MapSmall, task))) return context.fail(ErrorCode.NotAllowed);
  maps.push(refId);
  return { finishMapBigIds: maps, reward: context.give(row.reward) };
});

tasksFeature.handle(CmdCode.TaskAddCount, (player, { type, refId }, context) => {
  const task = presentRows(player, type, context).find(row => row.refId === refId);
  if (task?.eventId !== EFnId.AD) return context.fail(ErrorCode.NotAllowed);
  progress(context, ConditionType.Advert, refId);
});

/** A captain who knows an island has stronger heroes. */
tasksFeature.strengthens((player, { world }) =>
  world.tables.TaskMapBigRef?.filter(({ refId }) => data(player).maps.includes(refId)).map(({ attrs }) => attrs),
);

// ---- days and weeks

tasksFeature.on('created', (player, context) => {
  const [first] = context.world.tables.TaskMainRef ?? [];
  if (first) beginMain(player, first.refId, context);
  data(player).week = weekOf(context.now());
});

tasksFeature.on('daily', (player, context, days) => {
  const today = dayOfCaptain(player, context);
  if (today > carnivalDays && today - days <= carnivalDays) closeCarnival(player, context);
  renew(player, Daily, EItemRefId.DailyActive, context);
  const week = weekOf(context.now());
  if (week !== data(player).week) renew(player, Weekly, EItemRefId.WeekActive, context);
  data(player).week = week;
  // The new day's tasks are to count it.
  progress(context, ConditionType.LoginDay);
});

export const carnivalDays = 7;

/** What its tasks and chests still hold comes by mail. */
function closeCarnival(player: Player, context: Context) {
  const goods = achieved(Carnival, context).flatMap(({ refId }) => take(player, Carnival, refId, context));
  const isScore = ({ refId }: Item) => refId === EItemRefId.CarnivalScore;
  context.give(goods.filter(isScore));
  const { chests } = data(player);
  const opened = chests[Carnival] ?? [];
  const due = (context.world.tables.CarnivalActiveRef ?? []).filter(
    ({ refId, needActive }) =>
      !opened.includes(refId) && readGoods(needActive).every(need => context.countOf(need.refId) >= need.count),
  );
  chests[Carnival] = [...opened, ...due.map(({ refId }) => refId)];
  const left = [...goods.filter(item => !isScore(item)), ...due.flatMap(({ reward }) => readGoods(reward))];
  sendLeftovers(context, '嘉年华', [writeGoods(left)]);
}

function renew(player: Player, kind: Kind, points: number, context: Context) {
  const { taken, chests } = data(player);
  taken[kind] = [];
  chests[kind] = [];
  begin(player, kind, rowsOf(context.world.tables, kind));
  context.pay([{ refId: points, count: context.countOf(points) }]);
}

// ---- for testers

/** Does what tasks ask for: all of a kind, or "kind_refId" for one. */
tasksFeature.command('task', (player, argument, context) => {
  const [kind, refId] = argument.split('_').map(Number);
  for (const row of presentRows(player, kind, context).filter(each => !refId || each.refId === refId)) {
    const { progress: done } = describe(player, kind, row, context);
    const [type, , subject = 0] = row.finishCondition.split('_').map(Number);
    if (done < row.count) progress(context, type, subject, row.count - done);
  }
});

/** Goes on to a main task, as if all before it were done. */
tasksFeature.command('mainTask', (player, argument, context) => {
  const rows = context.world.tables.TaskMainRef ?? [];
  const target = rows.findIndex(({ refId }) => refId === Number(argument));
  if (target < 0) return context.fail(ErrorCode.NotFound);
  for (const { refId } of rows.slice(0, target))
    if (!doneOf(player, `${ConditionType.MainTask}_1_${refId}`)) progress(context, ConditionType.MainTask, refId);
  beginMain(player, rows[target].refId, context);
  tellChanges(context);
});
