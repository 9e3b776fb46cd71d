import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { Feature } from '#frame/Feature';
import { provide, services } from '#frame/services';
import { TimeUtil } from '#frame/util/TimeUtil';
import './bodies';
import { PlayerCmd } from './PlayerCmd';
import { PlayerProxy } from './PlayerProxy';
import { C_Player } from './PlayerVO';

export const playerFeature: Feature = {
  proxies: [PlayerProxy],
  commands: [PlayerCmd],
  views: async () => (await import('#view/player/views')).default,
  openRules: [[() => PlayerProxy.re.showGetWx2AppReward, EFnId.Wx2App]],
  install() {
    provide('player', {
      playerId: () => C_Player.playerId,
      createTime: () => C_Player.createTime,
      lastOfflineTime: () => C_Player.lastOfflineTime,
      login: player => C_Player.copy(player),
      report,
    });
  },
};

function report(kind: number): Record<string, unknown> {
  const server = services.login.curServer();
  const { playerId, nickname, gender, createTime, level, vipLevel } = C_Player;
  return {
    dataType: kind,
    serverId: server?.id ?? 0,
    serverName: server?.name ?? '',
    roleId: playerId,
    roleName: nickname,
    guildName: '',
    sex: gender,
    createTime,
    roleLevel: level || 1,
    moneyNum: services.items.countOf(EItemRefId.Diamond),
    vipLevel,
    level,
    ext: TimeUtil.serverTime,
    power: C_Player.getPower(),
  };
}
