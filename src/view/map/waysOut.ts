import { ENpcType } from '#combat/enums';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import type { NpcRef } from '#world/scene/sceneRefs';

const isShip = ({ type }: NpcRef) => type === ENpcType.DirectTrans || type === ENpcType.TransferNh;
const isOpen = (npcId: number) => !npcId || SceneProxy.re.isNpcUnlock(npcId);
/** Whoever goes there stands beside the boat and not on it; pixels. */
const beside = { x: 92, y: 40 };

/** Boats and circles: where they lead, and which one leads off these islands. */
export const waysOut = {
  /** Says where one leads; of others nothing. */
  tell(npcId: number) {
    const npc = SceneRefMgr.it.getNpcRef(npcId);
    if (!npc || !(isShip(npc) || npc.type === ENpcType.Transfer)) return;
    if (npc.type === ENpcType.Transfer && npc.cost && !isOpen(npcId)) return UIUtil.showTips(Lang.z2);
    const goals = isShip(npc) ? [Number(npc.data)] : circlesBeside(npc);
    const names = goals.map(id => tran(SceneRefMgr.it.getSceneRef(id)?.name ?? '')).filter(Boolean);
    UIUtil.showTips(
      names.length ? StrUtil.format(tran(Lang.w165), names.join('、')) : tran('别的岛上，传送点还没修好'),
    );
  },

  /** Where in the world the squad goes to leave for another group of islands; null if no boat sails there. */
  placeFor(here: number, goal: number): { x: number; y: number } | null {
    const group = SceneRefMgr.it.getSceneRef(here)?.group ?? 0;
    const boat = SceneRefMgr.it
      .getSceneRefs(group)
      .flatMap(({ refId }) => SceneRefMgr.it.getNpcRefs(refId))
      .find(npc => isShip(npc) && SceneRefMgr.it.isSameGroup(Number(npc.data), goal));
    if (!boat) return null;
    const { x, y } = SceneTransferArg.mapPos2worldPos(boat.sceneId, `${boat.posX}_${boat.posY}`);
    return { x: x + (MapFacade.it.actorPoint.x < x ? -beside.x : beside.x), y: y + beside.y };
  },
};

/** The islands whose circles have been mended, but for its own. */
function circlesBeside({ sceneId }: NpcRef): number[] {
  const group = SceneRefMgr.it.getSceneRef(sceneId)?.group ?? 0;
  return SceneRefMgr.it
    .getTransferRefs(group)
    .filter(each => each.sceneId !== sceneId && isOpen(each.npcId))
    .map(each => each.sceneId);
}
