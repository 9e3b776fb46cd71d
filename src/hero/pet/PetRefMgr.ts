import { RefLoader } from '#frame/tables/RefLoader';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { single } from '#mvc/instances';
import { PetProxy } from './PetProxy';
import type {
  PetBookGroupRef,
  PetBookStageRef,
  PetRef,
  PetSkillIndexRef,
  PetSkillStageRef,
  PetStageRef,
} from './petRefs';

/** The tables about pets, their handbook and their skills. */
export class PetRefMgr {
  private readonly pets = RefLoader.it.gainDict('PetRef');
  private readonly stages = RefLoader.it.gainDict('PetStageRef', '${ refId }_${ order }');
  private readonly bookStages = RefLoader.it.gainDict('PetBookStageRef');
  private readonly bookGroups = RefLoader.it.gainDict('PetBookGroupRef');
  private readonly skillIndexes = RefLoader.it.gainDict('PetSkillIndexRef');
  private readonly skillStages = RefLoader.it.gain('PetSkillStageRef') ?? [];

  static get it(): PetRefMgr {
    return single(PetRefMgr);
  }

  // ---- pets

  getPetRef(refId: number): PetRef | null {
    return this.pets.get(refId);
  }

  /** An item for each pet, of which there are none. */
  getPetItemVOs(): ItemVO[] {
    return this.pets.values.map(({ refId }) => ItemFactory.it.refId2Item(refId));
  }

  getPetStageRef(refId: number, order: number): PetStageRef | null {
    return this.stages.get(`${refId}_${order}`);
  }

  // ---- skills

  /** Whose skill it is. */
  getStagePetRef(skillId: number): PetRef | undefined {
    return this.pets.find(({ skillRefId }) => skillRefId === skillId);
  }

  getPetSkillStageRefs(skillId: number): PetSkillStageRef[] {
    return this.skillStages.filter(({ refId }) => refId === skillId);
  }

  /** The highest that a pet's stage has reached; of equal ones the last. */
  getPetSkillStageRef(skillId: number, order: number): PetSkillStageRef | undefined {
    let highest: PetSkillStageRef | undefined;
    for (const row of this.skillStages)
      if (row.refId === skillId && row.order <= order && row.order >= (highest?.order ?? row.order)) highest = row;
    return highest;
  }

  getPetSkillLevelRef(skillId: number, level: number): PetSkillStageRef | undefined {
    return this.skillStages.find(row => row.refId === skillId && row.level === level);
  }

  /** The skill of every pet at its level; the first level for pets that the player does not have. */
  getPetSkillStageRefss(): (PetSkillStageRef | undefined)[] {
    const info = PetProxy.re.getPetInfoVO();
    return this.pets.values.map(({ refId, skillRefId }) =>
      this.getPetSkillLevelRef(skillRefId, info.getPetVO(refId)?.getCurSkillLevel(skillRefId) || 1),
    );
  }

  getPetSkillIndexRef(slot: number): PetSkillIndexRef | null {
    return this.skillIndexes.get(slot);
  }

  getPetSkillIndexRefs(): PetSkillIndexRef[] {
    return this.skillIndexes.values;
  }

  // ---- the handbook

  getPetBookStageRef(stage: number): PetBookStageRef | null {
    return this.bookStages.get(stage);
  }

  getPetBookGroupRef(refId: number): PetBookGroupRef | null {
    return this.bookGroups.get(refId);
  }

  getPetBookGroupRefs(): PetBookGroupRef[] {
    return this.bookGroups.values;
  }
}
