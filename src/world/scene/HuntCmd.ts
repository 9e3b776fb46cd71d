import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { C_Player } from '#player/player/PlayerVO';
import { SceneRefMgr } from './SceneRefMgr';
import { whereabouts } from './whereabouts';

/** Of those who live on the island: the strongest whom a captain of this level can beat, else the weakest. */
export function preyOn(sceneId: number, level: number) {
  const { it } = SceneRefMgr;
  const levelOf = (monsterId: number) => MonsterRefMgr.it.getMonsterRef(monsterId)?.level ?? 0;
  const herds = it
    .getRefreshRefIds(sceneId)
    .flatMap(id => it.getRefreshRef(id) ?? [])
    .filter(({ type }) => type === 1)
    .sort((one, other) => levelOf(one.monsterId) - levelOf(other.monsterId));
  return herds.findLast(({ monsterId }) => levelOf(monsterId) <= level) ?? herds[0] ?? null;
}

/** Shows where monsters can be fought for what they carry. */
export class HuntCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Hunt)]: () => {
      const herd = preyOn(whereabouts.curScene, C_Player.level);
      if (!herd) return;
      const { sceneId, posX, posY, monsterId } = herd;
      AppFacade.it.sendNotification(NotifyName.MapGuideStart, [`${sceneId}#${posX}#${posY}`, monsterId]);
    },
  };
}
