import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { doneOf, reach } from '../progress';
import { titleOf } from './titles';

/** Voyages: a captain's title, and the tasks that lead to the next one. */
export const voyageFeature = new Feature('voyage');

const data = voyageFeature.data({ taken: [] as number[] });
const told = voyageFeature.memory(() => new Map<number, string>());

const { Accepted, Achieved, Finished } = net.TaskState;

/** The numbers of a title's tasks begin with that of the title: 101, 102, 201. */
const rowsOf = (context: Context) =>
  context.world.tables.VoyageTaskRef?.filter(({ refId }) => Math.floor(refId / 100) === titleOf(context)) ?? [];

function tasksOf(context: Context): net.CmdVoyageTaskVO[] {
  const { player } = context;
  return rowsOf(context).map(({ refId, finishCondition }) => {
    const need = Number(finishCondition.split('_')[1]);
    const progress = Math.min(need, doneOf(player, finishCondition));
    const state = data(player).taken.includes(refId) ? Finished : progress < need ? Accepted : Achieved;
    return { refId, state, progress };
  });
}

function describe(context: Context) {
  const tasks = tasksOf(context);
  for (const task of tasks) told(context.player).set(task.refId, JSON.stringify(task));
  return { title: titleOf(context), tasks };
}

voyageFeature.handle(CmdCode.VoyageInfo, (_player, _, context) => describe(context));

voyageFeature.handle(CmdCode.VoyageLevelUp, (_player, _, context) => {
  const titles = context.world.tables.VoyageTitleRef ?? [];
  const next = titles.find(({ refId }) => refId === titles.find(each => each.refId === titleOf(context))?.next);
  if (!next || tasksOf(context).some(({ state }) => state !== Finished)) return context.fail(ErrorCode.NotAllowed);
  told(context.player).clear();
  reach(context, ConditionType.VoyageTitle, 0, next.refId);
  context.give(next.gift);
  context.refreshHeroes();
  return describe(context);
});

voyageFeature.handle(CmdCode.VoyageTaskReward, (player, { taskRefId }, context) => {
  const find = () => tasksOf(context).find(({ refId }) => refId === taskRefId);
  const state = find()?.state;
  if (state === undefined) return context.fail(ErrorCode.NotFound);
  if (state === Finished) return context.fail(ErrorCode.AlreadyTaken);
  if (state !== Achieved) return context.fail(ErrorCode.NotAllowed);
  data(player).taken.push(taskRefId);
  const reward = context.give(rowsOf(context).find(({ refId }) => refId === taskRefId)!.reward);
  const task = find()!;
  told(player).set(taskRefId, JSON.stringify(task));
  return { task, reward };
});

voyageFeature.on('progressed', (player, context) => {
  if (told(player).size) context.afterwards(tellChanges);
});

function tellChanges(context: Context) {
  const known = told(context.player);
  const tasks = tasksOf(context).filter(task => known.get(task.refId) !== JSON.stringify(task));
  for (const task of tasks) known.set(task.refId, JSON.stringify(task));
  if (tasks.length) context.push(CmdCode.VoyageTaskBc, { tasks });
}

voyageFeature.strengthens((_player, context) => {
  const title = titleOf(context);
  return context.world.tables.VoyageTitleRef?.find(({ refId }) => refId === title)?.attrs;
});

/** For testers: all that the next title asks for is done. */
voyageFeature.command('doVoyage', (_player, _, context) => {
  for (const { finishCondition } of rowsOf(context)) {
    const [type, need, subject = 0] = finishCondition.split('_').map(Number);
    reach(context, type, subject, need);
  }
});
