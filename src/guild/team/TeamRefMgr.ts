import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type {
  TeamBossRef,
  TeamBossWeekRef,
  TeamConfigRef,
  TeamDonateRef,
  TeamIconRef,
  TeamInspireRef,
  TeamLvRef,
  TeamSkillRef,
  TeamStageRef,
} from './teamRefs';

/** What teams cost, grow by, fight and win. Lists are in the order of their rows. */
export class TeamRefMgr {
  readonly teamCfgRef = RefLoader.it.gainSingle('TeamConfigRef') as Partial<TeamConfigRef>;
  readonly teamInspireRefs: readonly TeamInspireRef[] = RefLoader.it.gainArr('TeamInspireRef');
  private readonly icons = RefLoader.it.gainDict('TeamIconRef');
  private readonly stages = RefLoader.it.gainDict('TeamStageRef', '${ subId }');
  private readonly levels = RefLoader.it.gainDict('TeamLvRef', '${ lv }');
  private readonly donations = RefLoader.it.gainDict('TeamDonateRef');
  private readonly bosses = RefLoader.it.gainDict('TeamBossRef', '${ refId }_${ startDay }_${ endDay }');
  private readonly weeks = RefLoader.it.gainDict('TeamBossWeekRef');
  private readonly skills = RefLoader.it.gainDict('TeamSkillRef');
  /** The bosses of a floor. */
  private readonly floors = new Dictionary<TeamBossRef[]>();
  private readonly unlockLevels = new Dictionary<number>();

  static get it(): TeamRefMgr {
    return single(TeamRefMgr);
  }

  constructor() {
    for (const row of this.bosses.values) this.floors.set2Arr(row.refId, row);
    for (const { lv, skillList } of this.levels.values)
      for (const id of String(skillList || '').split('#')) if (id) this.unlockLevels.set(id, lv);
  }

  getTeamIconRef(refId: number): TeamIconRef | null {
    return this.icons.get(refId);
  }

  get teamIconRefs(): TeamIconRef[] {
    return this.icons.values;
  }

  /** A fight's own id contains that of its stage. */
  getTeamStageRef(subId: string): TeamStageRef | null {
    if (!subId) return null;
    return this.stages.get(subId) ?? this.stages.find(row => !!row.subId && subId.includes(row.subId)) ?? null;
  }

  get teamStageRefs(): TeamStageRef[] {
    return this.stages.values;
  }

  getTeamLvRef(lv: number): TeamLvRef | null {
    return this.levels.get(lv);
  }

  get teamLvRefs(): TeamLvRef[] {
    return this.levels.values;
  }

  getTeamMemberLimit(lv: number): number {
    return this.getTeamLvRef(lv)?.teamNum ?? 0;
  }

  getTeamDonateRef(refId: number): TeamDonateRef | null {
    return this.donations.get(refId);
  }

  get teamDonateRefs(): TeamDonateRef[] {
    return this.donations.values;
  }

  get teamBossRefs(): TeamBossRef[] {
    return this.bosses.values;
  }

  getTeamBossRefs(refId: number): TeamBossRef[] {
    return this.floors.get(refId) ?? [];
  }

  getTeamWeekRef(refId: number): TeamBossWeekRef | null {
    return this.weeks.get(refId);
  }

  get teamWeekRefs(): TeamBossWeekRef[] {
    return this.weeks.values;
  }

  get teamSkillRefs(): TeamSkillRef[] {
    return this.skills.values;
  }

  /** The team's level that brings a skill; 0 when none does. */
  getSkillUnlockLv(skillRefId: number): number {
    return this.unlockLevels.get(skillRefId) ?? 0;
  }
}
