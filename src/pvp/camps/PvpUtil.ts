import { InsProxy } from '#instance/ins/InsProxy';
import type { net } from '#protocol';

/** How a battle of camps stands, as the server tells it; what the other battle has is missing. */
export type CampRecord = Partial<net.CmdSettlementVarazizazu & net.CmdSettlementVuzOzozuz>;

/** Looks things up in the record of a battle. */
export class PvpUtil {
  static campScore(record: CampRecord | undefined, campId: number): number {
    return record?.campScore?.find(camp => camp.campId === campId)?.score ?? 0;
  }

  static occupyPosNum(record: CampRecord | undefined, campId: number): number {
    return record?.posState?.filter(({ occupyCamp }) => occupyCamp === campId).length ?? 0;
  }

  /** Who has done most comes first. */
  static campMembers(record: CampRecord | undefined, campId: number): net.CmdPlayerSettleInfo[] {
    const members = record?.playerInfos?.filter(player => player.campId === campId) ?? [];
    return members.sort((one, other) => other.score - one.score);
  }

  static getTargetInfo(record: CampRecord | undefined, playerId: number): net.CmdPlayerSettleInfo | undefined {
    return record?.playerInfos?.find(player => player.playerId === playerId);
  }

  static getPosState(record: CampRecord | undefined, refId: number): net.CmdPosState | undefined {
    return record?.posState?.find(place => place.refId === refId);
  }

  static getBossState(record: CampRecord | undefined, bossUid: number): net.CmdBossInfo | undefined {
    return record?.bossInfo?.find(boss => boss.bossUid === bossUid);
  }

  static killBossNum(record: CampRecord | undefined, campId: number): number {
    const isOf = ({ ownerId }: net.CmdBossInfo) => !!ownerId && InsProxy.re.getPlayerDesc(ownerId)?.campId === campId;
    return record?.bossInfo?.filter(isOf).length ?? 0;
  }
}
