import { EInsType } from '#combat/enums';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { WindowSamples } from '#gallery/windows';
import { InsProxy } from '#instance/ins/InsProxy';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { MatchProxy } from '#pvp/camps/MatchProxy';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';

const { Varazizazu } = EFnId;
const captains = ['罗莎', '独眼阿宽', '海风船长', '甜酱船长', '小金', '大胡子老葛', '铁锚老张', '半夜起锚'];

const camps = () => {
  const { idx0CampRef, idx1CampRef } = VarazizazuProxy.re.refs;
  return [idx0CampRef, idx1CampRef].map(camp => camp?.campId ?? 0);
};

/** How the battle of two camps stands: the player's is the first. */
function battle() {
  const campScore = camps().map((campId, index) => ({ campId, score: 1280 - index * 320 }));
  const playerInfos = captains.map((playerName, index) => ({
    ...{ playerName, playerId: index, serverId: 1, campId: camps()[index % 2], score: 412 - index * 40 },
    ...{ kda: { kill: 14 - index, assist: 19 - index, death: 1 + index }, occupyScore: 160 - index * 16 },
  }));
  Object.assign(VarazizazuProxy.re.campInfo, { camp: camps()[0], winStatus: 1 });
  return { campScore, playerInfos };
}

const told =
  <A>(args: A) =>
  () => {
    InsProxy.re.setBattleData(net.CmdInsSettlementType.TYPE_VARAZIZAZU, { ...battle(), posState: [] });
    return args;
  };

const reports = () =>
  [0, 1, 0].map((own, index) => ({
    ...{ ...battle(), campId: camps()[own], winCampId: camps()[0], status: 1 },
    settlementTime: Date.UTC(2026, 0, 6 - index, 12, 30),
  }));

export const samples: WindowSamples = {
  VarazizazuMatchDialog() {
    const time = { startTime: TimeUtil.serverTime, confirmTimeout: 60_000 };
    const call = { confirmId: 0, type: net.CmdMatchType.VARAZIZAZU, functionId: Varazizazu, ...time };
    Object.assign(MatchProxy.re, { call });
  },
  VarazizazuDataDialog: told(Varazizazu),
  VarazizazuRecordDialog() {
    // After the server's own answer.
    clock.once(500, captains, () => AppFacade.it.sendNotification(CmdCode.VarazizazuHistory, reports()));
    return Varazizazu;
  },
  VarazizazuRewardDialog: () => Varazizazu,
  VarazizazuResultDialog: told(EInsType.Varazizazu),
  PvpRebirthWaitDialog: () => ['独眼阿宽', 8],
  PvpReconnectDialog: () => Varazizazu,
};
