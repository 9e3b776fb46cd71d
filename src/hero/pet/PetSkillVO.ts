import type { net } from '#protocol';

/** A place for a skill, and the skill in it. */
export class PetSkillVO {
  index = 0;
  skillId = 0;

  static create({ index, skillId }: net.CmdPetSkill): PetSkillVO {
    return Object.assign(new PetSkillVO(), { index, skillId });
  }
}
