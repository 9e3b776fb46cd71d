import { Dictionary } from '#frame/containers/Dictionary';
import type { net } from '#protocol';
import { PetRefMgr } from './PetRefMgr';
import { PetSkillVO } from './PetSkillVO';
import { PetVO } from './PetVO';

/** All that the player has of pets. */
export class PetInfoVO {
  private readonly pets = new Dictionary<PetVO>();
  /** By place. */
  private readonly skills = new Dictionary<PetSkillVO>();
  private bookStage = 0;
  private bookGroupPetIds: number[] = [];
  private appearId = 0;

  setPetInfoVO(
    pets: readonly net.CmdPetVO[],
    bookStage: number,
    bookGroupPetIds: readonly number[],
    petSkills: readonly net.CmdPetSkill[],
    appearId: number,
  ) {
    this.pets.clear();
    for (const record of pets) this.setPetVO(record);
    this.setPetSkills(petSkills);
    this.setBookStage(bookStage);
    this.setBookGroupPetIds(bookGroupPetIds);
    this.setAppearId(appearId);
  }

  // ---- pets

  setPetVO(record: net.CmdPetVO) {
    this.pets.set(record.refId, PetVO.create(record));
  }

  /** Null for one that he does not have. */
  getPetVO(refId: number): PetVO | null {
    return this.pets.get(refId);
  }

  setAppearId(id: number) {
    this.appearId = id;
  }

  /** The pet that walks with the squad; 0 for none. */
  getAppearId(): number {
    return this.appearId;
  }

  // ---- the handbook

  setBookStage(stage: number) {
    this.bookStage = stage;
  }

  getBookStage(): number {
    return this.bookStage;
  }

  setBookGroupPetIds(ids: readonly number[]) {
    this.bookGroupPetIds = [...ids];
  }

  /** The handbook counts a pet that waits in the bag. */
  isInBook(petId: number): boolean {
    return this.bookGroupPetIds.includes(petId);
  }

  setBookGroupPetId(petId: number) {
    if (!this.isInBook(petId)) this.bookGroupPetIds.push(petId);
  }

  // ---- skills

  setPetSkills(records: readonly net.CmdPetSkill[]) {
    this.skills.clear();
    for (const record of records) this.skills.set(record.index, PetSkillVO.create(record));
  }

  /** Null for an empty place. */
  getPetSkillVO(index: number): PetSkillVO | null {
    return this.skills.get(index);
  }

  /** Where a skill stands. */
  getPetSkillIdVo(skillId: number): PetSkillVO | undefined {
    return this.skills.find(each => each.skillId === skillId);
  }

  /** Places that are open and empty. */
  getGoIntoBattleSkillIndex(): number[] {
    return PetRefMgr.it
      .getPetSkillIndexRefs()
      .filter(({ refId, order }) => order <= this.bookStage && !this.getPetSkillVO(refId))
      .map(({ refId }) => refId);
  }
}
