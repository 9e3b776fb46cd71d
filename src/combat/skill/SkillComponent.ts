import type { Sprite } from '../actor/Sprite';
import { ESkillTriggerType, ESpriteType } from '../enums';
import { isLoot } from '../fighters';
import { Skill } from './Skill';
import { SkillRefMgr } from './SkillRefMgr';
import { nested, type TriggerData } from './triggers';

const { Enter, TrajEnter } = ESkillTriggerType;

/** The skills of a sprite, in the order in which it got them. */
export class SkillComponent {
  private readonly skills = new Map<number, Skill>();

  constructor(private readonly owner: Sprite) {}

  get all(): Iterable<Skill> {
    return this.skills.values();
  }

  get isEmpty(): boolean {
    return !this.skills.size;
  }

  /** One that he has already keeps its pause. */
  learn(id: number) {
    const ref = this.skills.has(id) ? null : SkillRefMgr.it.getSkillRef(id);
    if (ref) this.addSkill(new Skill(ref));
  }

  addSkill(skill: Skill) {
    this.skills.set(skill.ref.skillId, skill);
  }

  getSkill(id: number): Skill | null {
    return this.skills.get(id) ?? null;
  }

  toSkillList(): number[] {
    return [...this.skills.keys()];
  }

  tick(now: number) {
    for (const skill of [...this.skills.values()]) {
      if (this.owner.isDead()) return;
      skill.tick(this.owner, now);
    }
  }

  /** Tells all skills of an event; what was sent off tells its sender, too. */
  triggerSkill(type: ESkillTriggerType, target: Sprite, data: TriggerData) {
    const { owner } = this;
    if (isLoot(target) || isLoot(owner)) return;
    nested(() => {
      for (const skill of [...this.skills.values()]) skill.trigger(type, owner, target, data);
      if (owner.type === ESpriteType.Trajectory && type !== Enter && type !== TrajEnter)
        owner.owner?.skillComponent.triggerSkill(type, target, data);
    });
  }

  onRecycle() {
    this.skills.clear();
  }
}
