import type { net } from '#protocol';
import { PetRefMgr } from './PetRefMgr';
import type { PetStageRef } from './petRefs';

/** A pet that the player has. */
export class PetVO {
  refId = 0;
  stage = 0;

  static create({ refId, stage }: net.CmdPetVO): PetVO {
    return Object.assign(new PetVO(), { refId, stage });
  }

  getNextPetStageRef(): PetStageRef | null {
    return PetRefMgr.it.getPetStageRef(this.refId, this.stage + 1);
  }

  getPetStageRef(): PetStageRef | null {
    return PetRefMgr.it.getPetStageRef(this.refId, this.stage);
  }

  /** What it will be after the next step; what it is at the highest stage. */
  getCurStageRef(): PetStageRef | null {
    return this.getNextPetStageRef() ?? this.getPetStageRef();
  }

  /** 0 before the first one. */
  getCurSkillLevel(skillId: number): number {
    const reached = PetRefMgr.it.getPetSkillStageRefs(skillId).filter(({ order }) => order <= this.stage);
    return reached.at(-1)?.level ?? 0;
  }
}
