import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { TeamRefMgr } from './TeamRefMgr';

const add = (list: number[], id: number) => {
  if (!list.includes(id)) list.push(id);
};

/** What the player himself has asked, given, fought and taken, in whatever team. */
export class TeamPlayerVO {
  /** Teams that he would like to join. */
  appliedTeamList: number[] = [];
  /** Levels, and floors, whose reward he has. */
  lvRewards: number[] = [];
  bossRewards: number[] = [];
  /** Seconds that he has fought bosses today. */
  bossTime = 0;
  /** Today's donations. */
  donate: net.CmdTeamDonateVO[] = [];
  lastBossRewardTime = 0;

  copy({ appliedTeamList, lvRewards, bossRewards, bossTime, donate, lastBossRewardTime }: net.CmdTeamPlayerVO) {
    this.appliedTeamList = [...(appliedTeamList ?? [])];
    this.lvRewards = [...(lvRewards ?? [])];
    this.bossRewards = [...(bossRewards ?? [])];
    this.donate = [...(donate ?? [])];
    Object.assign(this, { bossTime, lastBossRewardTime });
  }

  teamIsApplying(teamId: number): boolean {
    return this.appliedTeamList.includes(teamId);
  }

  addOrDelApplyTeam(teamId: number, isNew = true) {
    if (isNew) add(this.appliedTeamList, teamId);
    else this.appliedTeamList = this.appliedTeamList.filter(id => id !== teamId);
  }

  addLvReward(lv: number) {
    add(this.lvRewards, lv);
  }

  isGetLvReward(lv: number): boolean {
    return this.lvRewards.includes(lv);
  }

  addBossReward(refId: number) {
    add(this.bossRewards, refId);
  }

  isGetBossReward(refId: number): boolean {
    return this.bossRewards.includes(refId);
  }

  getDonateCount(itemRefId: number): number {
    return this.donate.find(each => each.itemRefId === itemRefId)?.count ?? 0;
  }

  addDonateCount(itemRefId: number, count: number) {
    const known = this.donate.find(each => each.itemRefId === itemRefId);
    if (known) known.count += count;
    else this.donate.push({ itemRefId, count });
  }

  /** What is left today, in ms. */
  get canBossTime(): number {
    return Math.max(0, (TeamRefMgr.it.teamCfgRef.bossSec ?? 0) - this.bossTime) * TimeUtil.oneSecondMs;
  }
}
