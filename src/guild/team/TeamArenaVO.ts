import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { TeamRefMgr } from './TeamRefMgr';
import type { TeamStageRef } from './teamRefs';

const [noWeek, registration, battle, display] = [0, 1, 2, 3];
const [mayEnter, isOut, hasBye, mayNot] = [1, 2, 3, 4];

/** Where this week's tournament is, and the player's team in it. */
export class TeamArenaVO {
  stage = noWeek;
  /** The team is registered. */
  report = false;
  /** Its place among those who are; 0 for none. */
  rank = 0;
  /** Of the running stage's fight; it contains the `subId` of a `TeamStageRef`. */
  stageId = '';
  startStageTime = 0;
  endStageTime = 0;
  state = 0;
  /** The best of the week, the first one first. */
  team: net.CmdTeamVO[] = [];
  winTeamId = 0;
  /** Who has met whom: a group each. */
  records: net.CmdTeamBattleRecord[] = [];

  copy({ team, records, ...told }: net.CmdTeamArenaInfoRspMsg) {
    Object.assign(this, told, { team: [...(team ?? [])], records: [...(records ?? [])] });
  }

  get passWeek(): boolean {
    return this.stage === noWeek;
  }

  get regTime(): boolean {
    return this.stage === registration;
  }

  get stageTime(): boolean {
    return this.stage === battle;
  }

  get displayTime(): boolean {
    return this.stage === display;
  }

  get canEnter(): boolean {
    return this.stageTime && this.state === mayEnter;
  }

  get noEligible(): boolean {
    return this.stageTime && this.state === isOut;
  }

  get bye(): boolean {
    return this.stageTime && this.state === hasBye;
  }

  get cantEnter(): boolean {
    return this.stageTime && this.state === mayNot;
  }

  get stageRef(): TeamStageRef | null {
    return TeamRefMgr.it.getTeamStageRef(this.stageId);
  }

  get stageName(): string {
    return this.stageRef?.desc ?? '';
  }

  /** The door opens with the stage, the fight begins a while later. */
  get startBattleTime(): number {
    return this.startStageTime + (this.stageRef?.readyTime ?? 0) * TimeUtil.oneSecondMs;
  }

  get isStartBattle(): boolean {
    return TimeUtil.serverTime >= this.startBattleTime;
  }

  getRecordsByStage(subId: string): net.CmdTeamBattleRecord[] {
    return this.records.filter(record => record.subId.includes(subId));
  }
}
