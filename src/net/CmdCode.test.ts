import { expect, test } from 'vitest';
import { CmdProto } from '#protocol';
import { CmdCode } from './CmdCode';

/** Classes that are not named like their command, without "Cmd" and the ending. */
const otherNames: Record<string, string> = {
  PlayerUseCdKey: 'PlayerUseCDKey',
  PlayerGmItem: 'PlayerGMItem',
  PlayerWx2AppRewardInfo: 'PlayerWX2AppRewardInfo',
  PlayerWx2AppRewardGet: 'PlayerWX2AppRewardGet',
  ItemBc: 'Items',
  TaskInfoVobc: 'TaskInfoVO',
  GmTaskAchieve: 'GMTaskAchieve',
  DailyAdInfo: 'DailyADInfo',
  DailyAdReward: 'DailyADReward',
  EmailSend: 'EmailSendRpc',
  FriendBaseVoInfo: 'FriendBaseVOInfo',
  CumulativeChargeBc: 'CumulCharge',
  LimitTimeGiftUpdateBc: 'LimitTimeGift',
  GuildChatInfoCenter: 'RemoteGuildChatInfoCenter',
  GuildSendChatCenter: 'RemoteGuildSendChatCenter',
  AdInfo: 'ADInfo',
  AdComplete: 'ADComplete',
  WxClubTaskInfo: 'WXClubTaskInfo',
  WxClubTaskReward: 'WXClubTaskReward',
  WxClubTaskRecord: 'WXClubTaskRecord',
  DynamicActivityGmTaskAchieve: 'DynamicActivityGMTaskAchieve',
  DailyRechargeBc: 'DailyRechargeInfo',
  AccRechargeBc: 'AccRechargeInfo',
  ModuleConsumeRankAsync: 'ModuleConsumeRankActivityAsync',
  BehaviorReportRpc: 'BehaviorPushRpc',
  BehaviorRemotePushBc: 'BehaviorCenterPush',
  GmCommand: 'GMCommand',
};

test('every command has its classes, and every class its command', () => {
  const codes = Object.entries(CmdCode);
  expect(codes.length).toBe(544);
  expect(Object.keys(CmdProto)).toEqual(codes.map(([, code]) => code));
  for (const [name, code] of codes) {
    const { request, reply } = CmdProto[code]!;
    const expected = `Cmd${otherNames[name] ?? name.replace(/Bc$/, '')}`;
    expect(reply.name).toBe(expected + (request ? 'RspMsg' : 'BC'));
    if (request) expect(request.name).toBe(`${expected}ReqMsg`);
    if (name.endsWith('Bc')) expect(request).toBeUndefined();
  }
});
