import { TaskProxy } from '#activity/task/TaskProxy';
import { ECondType } from '#frame/enums/shared';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { getCondDesc } from '#player/fn/conditions';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { C_Player } from '#player/player/PlayerVO';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';

export interface OpenCondition {
  text: string;
  /** How far the player is; empty where nobody can tell. */
  progress: string;
  isReached: boolean;
}

const lines = 3;

/** What a function takes to open, in so many lines; the server's age has the last one to itself. */
export function openConditions(fnId: number, isOpen: boolean): OpenCondition[] {
  const ref = FnRefMgr.it.getFnRef(fnId);
  const entries = ref?.finishCondition.split(';').filter(Boolean) ?? [];
  for (const entry of [...entries]) {
    const ofPerson = personOf(entry)?.finishCondition;
    if (ofPerson) entries.unshift(ofPerson);
  }
  const conditions = entries.slice(0, lines).map(entry => describe(entry, isOpen));
  if ((ref?.openDay ?? 1) > 1) conditions[lines - 1] = ofServer(ref!.openDay);
  return conditions;
}

function describe(entry: string, isOpen: boolean): OpenCondition {
  const [type, first] = StrUtil.split2Int(entry, '_');
  const told = getCondDesc(entry);
  let text = told?.desc ?? '';
  let progress = '';
  if (type === ECondType.T1) progress = `${C_Player.level}/${first}`;
  if (type === ECondType.T31) {
    text = StrUtil.format(Lang.w175, personOf(entry)?.name ?? '');
    progress = tran(Lang.b43);
  }
  if (type === ECondType.T49) {
    text = StrUtil.format(Lang.w171, told?.data ?? 0);
    const current = TaskProxy.re?.getMainTasks()?.getCurTask()?.getRef()?.order ?? 1;
    progress = `${current - 1}/${told?.data ?? 0}`;
  }
  return { text, progress: isOpen ? tran(Lang.w172) : progress, isReached: isOpen };
}

/** Who must be helped first. */
function personOf(entry: string) {
  const [type, , npcId] = StrUtil.split2Int(entry, '_');
  return type === ECondType.T31 ? SceneRefMgr.it.getNpcRef(npcId) : null;
}

function ofServer(openDay: number): OpenCondition {
  const day = TimeUtil.openServerDay;
  const isReached = day >= openDay;
  const progress = isReached ? tran(Lang.w172) : StrUtil.format(Lang.w173, day);
  return { text: StrUtil.format(Lang.a99, openDay), progress, isReached };
}
