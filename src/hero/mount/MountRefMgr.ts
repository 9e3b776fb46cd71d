import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type {
  MountBookGroupRef,
  MountLevelRef,
  MountRef,
  MountSkillRef,
  MountStageItemRef,
  MountStageRef,
  MountStarRef,
} from './mountRefs';

/** The tables of mounts. */
export class MountRefMgr {
  private readonly mounts = RefLoader.it.gainDict('MountRef');
  private readonly levels = RefLoader.it.gainDictArr('MountLevelRef');
  private readonly stars = RefLoader.it.gainDictArr('MountStarRef');
  private readonly skills = RefLoader.it.gainDict('MountSkillRef');
  private readonly stages = RefLoader.it.gainDict('MountStageRef');
  private readonly stageItems = RefLoader.it.gainDict('MountStageItemRef');
  private readonly bookGroups = RefLoader.it.gainDict('MountBookGroupRef');

  static get it(): MountRefMgr {
    return single(MountRefMgr);
  }

  getMountRef(id: number): MountRef | null {
    return this.mounts.get(id);
  }

  getMountRefs(): MountRef[] {
    return this.mounts.values;
  }

  /** Levels go by a mount's order. */
  getLevelRef(order: number, level: number): MountLevelRef | undefined {
    return this.levels.get(order)?.find(row => row.level === level);
  }

  getMaxLevel(order: number): number {
    return this.levels.get(order)?.at(-1)?.level ?? 0;
  }

  getStarRef(refId: number, star: number): MountStarRef | undefined {
    return this.stars.get(refId)?.find(row => row.star === star);
  }

  getMaxStar(refId: number): number {
    return this.stars.get(refId)?.at(-1)?.star ?? 0;
  }

  getSkillRef(refId: number): MountSkillRef | null {
    return this.skills.get(refId);
  }

  getStageRef(stage: number): MountStageRef | null {
    return this.stages.get(stage);
  }

  getStageItemRefs(): MountStageItemRef[] {
    return this.stageItems.values;
  }

  getBookGroupRefs(): MountBookGroupRef[] {
    return this.bookGroups.values;
  }

  /** Of all groups, one after the other; who belongs to two of them is there twice. */
  getAllBookIds(): number[] {
    return this.getBookGroupRefs().flatMap(({ mountRefIds }) => mountRefIds.split('#').map(Number));
  }
}
