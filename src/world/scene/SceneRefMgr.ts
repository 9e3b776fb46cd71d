import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import { boxBonus } from '../box/boxBonus';
import type { BoxCountRef, NpcRef, SceneGroupRef, SceneRef, SceneRegionRef, SceneTransferRef } from './sceneRefs';

/** The world's twelve tables: maps, groups of scenes and what stands in them. A missing id gives null. */
export class SceneRefMgr {
  private readonly maps = RefLoader.it.gainDict('MapRef');
  private readonly groups = RefLoader.it.gainDict('SceneGroupRef');
  private readonly scenesByGroup = new Dictionary<SceneRef[]>();
  private readonly scenes = new Dictionary<SceneRef>();
  private readonly transfers = RefLoader.it.gainDictArr('SceneTransferRef', '${ groupId }');
  private readonly regions = new Dictionary<Dictionary<SceneRegionRef>>();
  private readonly regionsByNpc = new Dictionary<SceneRegionRef[]>();
  private readonly loots = RefLoader.it.gainDict('SceneLootRef');
  private readonly refreshes = RefLoader.it.gainDict('RefreshMonsterRef');
  private readonly refreshIds = new Dictionary<number[]>();
  private readonly npcs = RefLoader.it.gainDictArr('NpcRef', '${ sceneId }');
  private readonly boxConfig = RefLoader.it.gainSingle('BoxConfigRef');
  private readonly boxes = RefLoader.it.gainDict('BoxRef');
  private readonly boxCounts = RefLoader.it.gainArr('BoxCountRef');
  /** Where a player enters the world, the first rule first. */
  readonly enterRefs = RefLoader.it.gainArr('SceneEnterRef').sort((one, other) => one.sort - other.sort);

  static get it(): SceneRefMgr {
    return single(SceneRefMgr);
  }

  constructor() {
    RefLoader.it.each('SceneRef', ref => {
      this.scenesByGroup.set2Arr(ref.group, ref);
      this.scenes.set(ref.refId, ref);
    });
    RefLoader.it.each('SceneRegionRef', ref => {
      this.regions.set2Dict(ref.sceneId, ref.refId, ref);
      this.regionsByNpc.set2Arr(ref.npcId, ref);
    });
    this.refreshes.forEach(ref => void this.refreshIds.set2Arr(ref.sceneId, ref.refId));
  }

  // ---- maps, groups, scenes

  getMapRef(id: number) {
    return this.maps.get(id);
  }

  getSceneGroupRef(id: number): SceneGroupRef | null {
    return this.groups.get(id);
  }

  getSceneGroupRefs(type: number): SceneGroupRef[] {
    return this.groups.filter(ref => ref.type === type);
  }

  getSceneRef(id: number): SceneRef | null {
    return this.scenes.get(id);
  }

  getSceneRefs(group: number): SceneRef[] {
    return this.scenesByGroup.get(group) ?? [];
  }

  getSceneRefByType(type: number): SceneRef[] {
    return this.scenes.filter(ref => ref.type === type);
  }

  getSceneBgm(id: number): string {
    return this.getSceneRef(id)?.bgm ?? '';
  }

  isSameGroup(one: number, other: number): boolean {
    if (one && one === other) return true;
    const group = this.getSceneRef(one)?.group;
    return group !== undefined && group === this.getSceneRef(other)?.group;
  }

  private groupOf(sceneId: number): SceneGroupRef | null {
    const ref = this.getSceneRef(sceneId);
    return ref && this.getSceneGroupRef(ref.group);
  }

  sceneCanRebirth(sceneId: number): boolean {
    return !!this.groupOf(sceneId)?.canRebirthCurr;
  }

  sceneRebirthPos(sceneId: number): number {
    return this.groupOf(sceneId)?.rebirthPosCurr ?? 0;
  }

  // ---- ways between them

  getTransferRefs(group: number): SceneTransferRef[] {
    return this.transfers.get(group) ?? [];
  }

  getTransferRefBySceneId(sceneId: number): SceneTransferRef | null {
    return this.transfers.values.flat().find(ref => ref.sceneId === sceneId) ?? null;
  }

  /** The groups, not the scenes, that can be travelled to. */
  getTransferSceneIds(): number[] {
    return this.transfers.keys.map(Number);
  }

  // ---- what stands in them

  getSceneRegionRef(sceneId: number, regionId: number): SceneRegionRef | null {
    return this.regions.get(sceneId)?.get(regionId) ?? null;
  }

  getSceneRegionRefsByNpc(npcId: number): SceneRegionRef[] {
    return this.regionsByNpc.get(npcId) ?? [];
  }

  getLootRef(id: number) {
    return this.loots.get(id);
  }

  getRefreshRefIds(sceneId: number): number[] {
    return this.refreshIds.get(sceneId) ?? [];
  }

  getRefreshRef(id: number) {
    return this.refreshes.get(id);
  }

  getNpcRefs(sceneId: number): NpcRef[] {
    return this.npcs.get(sceneId) ?? [];
  }

  getNpcRef(id: number): NpcRef | null {
    return this.npcs.values.flat().find(ref => ref.refId === id) ?? null;
  }

  getBoxRef(id: number) {
    return this.boxes.get(id);
  }

  /** How many boxes the player may open in a day. */
  getBoxCount(level = boxBonus.level()): number {
    let count: BoxCountRef | undefined;
    for (const ref of this.boxCounts) {
      if (!ref) continue;
      if (ref.lv > level) break;
      count = ref;
    }
    return (this.boxConfig.initCount ?? 0) + (count?.add ?? 0) + boxBonus.vip() + boxBonus.privilege();
  }
}
