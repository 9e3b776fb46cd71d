import type { net } from '#protocol';

export const CRankDefaultPageNum = 20;

/** One list of ranks, as far as it is known. Its rows stand at their places. */
export class RankVO {
  type = -1;
  functionId = -1;
  myRank: net.CmdMyRankDataVO | null = null;
  /** How many are ranked; -1 until the server has said. */
  totalSize = -1;
  rankInfos: net.CmdRankDataVO[] = [];
  /** Across servers. */
  isKF = false;
  serverIds: readonly number[] = [];

  static create(type: number): RankVO {
    return Object.assign(new RankVO(), { type });
  }

  static createKFAct(functionId: number): RankVO {
    return Object.assign(new RankVO(), { functionId });
  }

  setDate(rows: readonly net.CmdRankDataVO[], page: number) {
    const first = CRankDefaultPageNum * (page - 1);
    rows.forEach((row, index) => void (this.rankInfos[first + index] = row));
  }

  setKfDate(rows: readonly net.CmdRemoteRankInfo[], page: number) {
    this.setDate(rows.map(toRow), page);
  }

  clearInfo() {
    this.rankInfos = [];
  }

  clear() {
    Object.assign(this, new RankVO());
  }
}

/** Titles are known on one's own server alone. */
function toRow({ desc, playerScore, recordTime }: net.CmdRemoteRankInfo): net.CmdRankDataVO {
  const { playerId, nickname, personality, level, vipLevel, serverId, power, maxPowerGeneral } = desc;
  const { avatarRefId, avatarFrameRefId } = personality;
  return {
    playerId,
    playerName: nickname,
    personality: { avatarRefId, avatarFrameRefId, title: 0 },
    playerScore,
    level,
    vipLevel,
    serverId,
    reportTime: recordTime,
    power,
    generalId: maxPowerGeneral,
    extInfo: '',
  };
}
