import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { net } from '#protocol';
import { ArenaRefMgr } from './ArenaRefMgr';
import type { ArenaStageRef } from './arenaRefs';

const { TaskState } = net;

/** A stretch of the score, and how far the player is in it. */
export interface Stage {
  ref?: ArenaStageRef;
  /** 0 to 1 */
  prg: number;
  lblPrg: string;
}

/** The player's season in the arena. What can be done when goes by the season's times. */
export class ArenaVO {
  /** So many meet in the finals. */
  static readonly FINALS_RANK = 32;

  score = 0;
  /** -1: not ranked. */
  rank = -1;
  win = 0;
  lose = 0;
  /** The arena's own line-up, in the order of its places. */
  generals: readonly number[] = [];
  /** Stages whose reward he has. */
  rewardStages: readonly number[] = [];
  rankReward = false;
  state: net.CmdArenaStatue | null = null;

  copy({ score, rank, win, lose, generals, rewardStages, rankReward }: net.CmdArenaVO) {
    Object.assign(this, { score, rank, win, lose, generals, rewardStages, rankReward });
  }

  get generalEmpty(): boolean {
    return !this.generals.length;
  }

  // ---- the season

  get enterFinals(): boolean {
    return this.rank > 0 && this.rank <= ArenaVO.FINALS_RANK;
  }

  get showRank(): string {
    return this.rank < 0 ? '未上榜' : StrUtil.format('第{0}名', this.rank);
  }

  get preEnd(): boolean {
    return !!this.state && this.state.endRankTime < TimeUtil.serverTime;
  }

  /** The finals have not begun. */
  get prepareTime(): boolean {
    return !!this.state && TimeUtil.serverTime < this.state.startBattleTime;
  }

  /** Whether the finals can be entered now, and why not. */
  get canEnterFinalsIns(): { can: boolean; tips: string } {
    const { initBattleTime = 0, startBattleTime = 0, endBattleTime = 0 } = this.state ?? {};
    const now = TimeUtil.serverTime;
    if (now >= endBattleTime) return { can: false, tips: '战斗已结束' };
    if (now > startBattleTime) return { can: false, tips: '战斗已开始，无法进入' };
    if (now >= initBattleTime) return { can: true, tips: '' };
    const left = TimeUtil.leftTime1(Math.max(0, initBattleTime - now));
    return { can: false, tips: StrUtil.format('战斗准备阶段，{0}后可进入', left) };
  }

  // ---- stages

  /** On the border between two, the later one counts. */
  get scoreStage(): Stage {
    const { score } = this;
    const ref = ArenaRefMgr.it.stageRefs.findLast(({ min, max }) => min <= score && (max === -1 || score <= max));
    if (!ref) return { prg: 0, lblPrg: '' };
    const { min, max } = ref;
    if (max === -1 || score === max) return { ref, prg: 1, lblPrg: String(score) };
    return { ref, prg: (score - min) / (max - min), lblPrg: `${score}/${max}` };
  }

  hasGetStageReward(lv: number): boolean {
    return this.rewardStages.includes(lv);
  }

  stageRewardState(lv: number): net.TaskState {
    if (this.hasGetStageReward(lv)) return TaskState.Finished;
    const stage = ArenaRefMgr.it.getStageRef(lv);
    return stage && this.score >= stage.min ? TaskState.Achieved : TaskState.Accepted;
  }
}
