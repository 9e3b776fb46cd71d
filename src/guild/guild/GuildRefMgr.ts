import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { single } from '#mvc/instances';
import type { EGuildIconType } from './enums';
import type {
  GuildBadgeRef,
  GuildBossInsRef,
  GuildConfigRef,
  GuildConstructionBoxRef,
  GuildConstructionRef,
  GuildGroupBuyRef,
  GuildLevelRef,
  GuildLogRef,
  GuildSkillLevelLimitRef,
  GuildSkillLevelRef,
  GuildSkillRef,
} from './guildRefs';

/** The guild's tables. */
export class GuildRefMgr {
  private readonly levels = RefLoader.it.gainArr('GuildLevelRef');
  private readonly config = RefLoader.it.gainSingle('GuildConfigRef');
  private readonly badges = RefLoader.it.gainDictArr('GuildBadgeRef', '${ iconType }');
  private readonly builds = RefLoader.it.gainArr('GuildConstructionRef');
  private readonly boxes = RefLoader.it.gainArr('GuildConstructionBoxRef');
  private readonly skills = RefLoader.it.gainDict('GuildSkillRef');
  private readonly skillLevels = RefLoader.it.gainDict('GuildSkillLevelRef', '${ guildSkillRefId }_${ level }');
  private readonly skillLimits = RefLoader.it.gainDictArr('GuildSkillLevelLimitRef', '${ guildSkillRefId }');
  private readonly logs = RefLoader.it.gainDict('GuildLogRef');
  private readonly bosses = RefLoader.it.gainDict('GuildBossInsRef', '${ groupId }');
  private readonly groupBuys = RefLoader.it.gainDict('GuildGroupBuyRef');

  static get it(): GuildRefMgr {
    return single(GuildRefMgr);
  }

  getGuildConfigRef(): GuildConfigRef {
    return this.config;
  }

  // ---- levels

  getGuildLevelRef(level: number): GuildLevelRef | undefined {
    return this.levels[level - 1];
  }

  /** What the next level asks for; at the top what the last one did. */
  getGuildNextLevelExp(level: number): number {
    return (this.getGuildLevelRef(level + 1) ?? this.getGuildLevelRef(level))?.guildExp ?? 0;
  }

  // ---- flags

  getGuildBadgeRefs(iconType: EGuildIconType): GuildBadgeRef[] {
    return this.badges.get(iconType) ?? [];
  }

  getGuildBadgeRef(iconType: EGuildIconType, refId: number): GuildBadgeRef | undefined {
    return this.getGuildBadgeRefs(iconType).find(row => row.refId === refId);
  }

  // ---- donations

  getGuildBuildRefs(): GuildConstructionRef[] {
    return this.builds;
  }

  getGuildBuildRef(refId: number): GuildConstructionRef | undefined {
    return this.builds[refId - 1];
  }

  getGuildBuildBoxRefs(): GuildConstructionBoxRef[] {
    return this.boxes;
  }

  getGuildBuildBoxRef(refId: number): GuildConstructionBoxRef | undefined {
    return this.boxes[refId - 1];
  }

  // ---- skills

  getGuildSkillRef(refId: number): GuildSkillRef | null {
    return this.skills.get(refId);
  }

  getGuildSkillRefs(): GuildSkillRef[] {
    return this.skills.filter(({ show }) => !!show);
  }

  getGuildSkillLevelRef(skillId: number, level: number): GuildSkillLevelRef | null {
    return this.skillLevels.get(`${skillId}_${level}`);
  }

  getGuildSkillLevelLimitRef(skillId: number, guildLevel: number): GuildSkillLevelLimitRef | undefined {
    return this.skillLimits.get(skillId)?.[guildLevel - 1];
  }

  /** The level at which the guild lets the skill grow further; its present one when none does. */
  getGuildNextSkillLevelLimit(skillId: number, guildLevel: number): number {
    const limit = this.getGuildSkillLevelLimitRef(skillId, guildLevel)?.maxLevel ?? 0;
    return this.skillLimits.get(skillId)?.find(({ maxLevel }) => maxLevel > limit)?.refId ?? guildLevel;
  }

  // ---- log, boss, group buy

  getGuildLogRef(kind: number): GuildLogRef | null {
    return this.logs.get(kind);
  }

  /** Those of today. */
  getGuildBossRefs(): GuildBossInsRef[] {
    const day = TimeUtil.openServerDay;
    return this.bosses.filter(
      ({ startDay, endDay }) => (startDay === -1 || day >= startDay) && (endDay === -1 || day <= endDay),
    );
  }

  getGuildBossRef(groupId: number): GuildBossInsRef | null {
    return this.bosses.get(groupId);
  }

  getGroupBuyRef(refId: number): GuildGroupBuyRef | null {
    return this.groupBuys.get(refId);
  }
}
