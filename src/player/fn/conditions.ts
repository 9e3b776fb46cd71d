// Conditions as tables write them: numbers joined by "_", the kind (`ECondType`) first.

import type { TaskProxy } from '#activity/task/TaskProxy';
import { ECondType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { lateProxy } from '#frame/start/lateProxy';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { EquipQualityColorName } from '#frame/texts/captions';
import { StrUtil } from '#frame/util/StrUtil';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { C_Player } from '../player/PlayerVO';
import { ConditionTypeRefMgr } from './ConditionTypeRefMgr';
import { FnRefMgr } from './FnRefMgr';

export interface OpenProgress {
  /** What must be reached. */
  prog: number;
  /** The condition as players read it. */
  desc?: string;
  /** For a main task: its place in the chain. */
  data?: number;
}

type Words = (string | number)[];

const mainTasks = () => lateProxy<TaskProxy>('TaskProxy')?.getMainTasks();
const currentOrder = () => mainTasks()?.getCurTask()?.getRef()?.order ?? 0;
const orderOf = (taskId: number) => mainTasks()?.getTaskRef(taskId)?.order ?? 0;

const quality = ([count, colour]: number[]): Words => [count, EquipQualityColorName[colour] ?? ''];
const instance = ([count, type]: number[]): Words => [count, InsRefMgr.it.getInsNameByType(type)];

/** What is put into the texts of kinds that do not simply show their numbers. */
const wordsOf: Partial<Record<number, (numbers: number[]) => Words>> = {
  [ECondType.T2]: ([, npc]) => [SceneRefMgr.it.getNpcRef(npc)?.name ?? ''],
  [ECondType.T31]: ([, npc]) => [SceneRefMgr.it.getNpcRef(npc)?.name ?? ''],
  [ECondType.T3]: ([count, monster]) => [count, MonsterRefMgr.it.getMonsterRef(monster)?.name ?? ''],
  [ECondType.T9]: ([count, item]) => [count, ItemRefMgr.it.getItemRef(item)?.name ?? item],
  [ECondType.T19]: quality,
  [ECondType.T25]: quality,
  [ECondType.T20]: instance,
  [ECondType.T21]: instance,
  [ECondType.T23]: ([, scene]) => [SceneRefMgr.it.getSceneRef(scene)?.name ?? ''],
  [ECondType.T27]: ([, fnId]) => [FnRefMgr.it.getFnRef(fnId)?.name ?? ''],
  [ECondType.T49]: ([, task]) => [Math.max(0, orderOf(task) - currentOrder() + 1)],
};

export function getOpenProg(numbers: number[], type: number, withText = false): OpenProgress {
  const [prog] = numbers;
  if (!prog || !withText) return { prog };
  const desc = ConditionTypeRefMgr.it.getCondTypeRef(type)?.desc ?? '';
  const words = wordsOf[type]?.(numbers) ?? numbers;
  const result: OpenProgress = { prog, desc: StrUtil.formats(desc, words) };
  if (type === ECondType.T49) result.data = orderOf(numbers[1]);
  return result;
}

export function getCondDesc(entry: string): OpenProgress | null {
  if (!entry) return null;
  const [type, ...numbers] = StrUtil.split2Int(entry, '_');
  return getOpenProg(numbers, type, true);
}

/** One condition, split at its "_". */
export function isCondMeet([kind, ...rest]: string[]): boolean {
  if (!kind) return true;
  const [first, second] = StrUtil.toNumbers(rest);
  const { level } = C_Player;
  switch (Number(kind)) {
    case ECondType.T1:
      return level >= first;
    case ECondType.T48:
      return first <= level && level <= second;
    case ECondType.T49:
      return !currentOrder() || !orderOf(second) || currentOrder() > orderOf(second);
    default:
      SysLog.warn('需要补充条件判断', kind);
      return false;
  }
}

/** Of several, joined by "#", one is enough. */
export const getCondIsMeet = (text: string): boolean =>
  !text || text.split('#').some(entry => isCondMeet(entry.split('_')));
