import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { StrUtil } from '#frame/util/StrUtil';
import { single } from '#mvc/instances';
import { ConditionMgr, type ConditionVO } from './ConditionMgr';
import type { SkillEffectRef, SkillEntryGroupRef } from './skillRefs';

/** The tables of skills, effects, projectiles and buffs. A missing id gives null. */
export class SkillRefMgr {
  private readonly skills = RefLoader.it.gainDict('SkillRef', '${ skillId }');
  private readonly effects = RefLoader.it.gainDict('SkillEffectRef', '${ skillEffectId }');
  private readonly plays = RefLoader.it.gainDict('SkillEffectPlayRef', '${ playId }');
  private readonly trajectories = RefLoader.it.gainDict('TrajectoryRef');
  private readonly buffs = RefLoader.it.gainDict('BuffRef', '${ buffId }');
  private readonly entries = RefLoader.it.gainDict('SkillEntryRef');
  private readonly groups = RefLoader.it.gainDict('SkillEntryGroupRef');
  private readonly groupsBySkill = new Dictionary<SkillEntryGroupRef[]>();
  private readonly effectsBySkill = new Dictionary<readonly SkillEffectRef[]>();
  private readonly conditions = new Dictionary<readonly ConditionVO[]>();
  private readonly activeIds: number[] = [];
  private initialGroup: SkillEntryGroupRef | null = null;

  static get it(): SkillRefMgr {
    return single(SkillRefMgr);
  }

  constructor() {
    this.skills.forEach(({ skillId, effect, actType }) => {
      const rows = idsOf(effect).flatMap(id => this.effects.get(id) ?? []);
      this.effectsBySkill.set(
        skillId,
        rows.sort((one, other) => one.sort - other.sort),
      );
      if (actType === 1) this.activeIds.push(skillId);
    });
    this.effects.forEach(
      ref => void this.conditions.set(ref.skillEffectId, ConditionMgr.parserConditions(ref.condition)),
    );
    this.groups.forEach(ref => {
      this.groupsBySkill.set2Arr(ref.skillId, ref);
      if (ref.init) this.initialGroup = ref;
    });
  }

  getSkillRef(id: number) {
    return this.skills.get(id);
  }

  /** In the order in which they work. */
  getEffectMap(skillId: number): readonly SkillEffectRef[] {
    return this.effectsBySkill.get(skillId) ?? [];
  }

  getSkillActRefs(): readonly number[] {
    return this.activeIds;
  }

  getSkillEffectRef(id: number) {
    return this.effects.get(id);
  }

  getConditions(effectId: number): readonly ConditionVO[] {
    return this.conditions.get(effectId) ?? [];
  }

  getSkillEffectPlayRef(id: number) {
    return this.plays.get(id);
  }

  getTrajectoryRef(id: number) {
    return this.trajectories.get(id);
  }

  getTrajectoryRefs() {
    return this.trajectories.values;
  }

  getBuffRef(id: number) {
    return this.buffs.get(id);
  }

  // ---- entries

  getSkillEntryRef(id: number) {
    return this.entries.get(id);
  }

  getSkillEntryRefs() {
    return this.entries.values;
  }

  getSkillEntryGroupRef(id: number) {
    return this.groups.get(id);
  }

  getSkillEntryGroupRefs() {
    return this.groups.values;
  }

  get initSkillEntryGroupRef(): SkillEntryGroupRef | null {
    return this.initialGroup;
  }

  getEntryGroupRefsBySkillId(skillId: number): readonly SkillEntryGroupRef[] {
    return this.groupsBySkill.get(skillId) ?? [];
  }

  groups2entryIds(groupIds?: readonly number[] | null): number[] {
    return (groupIds ?? []).flatMap(id => idsOf(this.groups.get(id)?.entries ?? ''));
  }
}

const idsOf = (text: string): number[] => (text ? StrUtil.split2Int(String(text)) : []);
