import { hold } from '#items/item/testing';
import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Button } from '#engine/controls/Button';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { services } from '#frame/services';
import { bindCommands } from '#frame/start/BootstrapCommands';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { textWidth } from '#frame/util/textWidth';
import { CommonProxy } from '#frame/values/CommonProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GuildCmd } from '#guild/guild/GuildCmd';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { FriendProxy } from '#social/friend/FriendProxy';
import { ShieldWordUtil } from '#social/shield/ShieldWordUtil';
import { allTables } from '../../../content/tables/all';
import playerViews from '../player/views';
import { opened, openViews } from '../testing';
import type { GuildApplyDialog } from './GuildApplyDialog';
import { GuildAppointDialog } from './GuildAppointDialog';
import type { GuildFoundDialog } from './GuildFoundDialog';
import type { GuildInfoMain } from './GuildInfoMain';
import views from './views';

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const own = 7;
let asked: unknown[][];
let tips: string[];

const guildOf = (type: net.CmdMemberType, memberCount = 3): net.CmdGuildInfoVO => {
  const flag = { badgeRefId: 1, baseMapRefId: 1 };
  const base = { ...flag, guildId: 1, name: '海风船团', level: 2, memberCount, declaration: '', autoApply: false };
  const guild = { ...base, rank: 1, serverId: 1, power: 5 };
  const growth = { guildExp: 300, dailyGuildExp: 0, lastRecruitTime: 0 };
  return { guild: { guild, bulletin: '', presidentId: 8, presidentName: '', ...growth }, type };
};
const join = (type: net.CmdMemberType, memberCount?: number) =>
  NetMgr.it.event(CmdCode.GuildJoinBc, { guildInfo: guildOf(type, memberCount) });

const member = (playerId: number, type: net.CmdMemberType, serverId = 1): net.CmdGuildPlayerInfo => {
  const personality = { avatarRefId: 0, avatarFrameRefId: 0, title: 0 };
  const baseInfo = { playerId, playerName: `${playerId}`, serverId, level: 1, personality, power: 1 };
  return { baseInfo: { ...baseInfo, online: true, offlineTime: 0 }, type, guildContribution: 0 };
};

beforeEach(async () => {
  await openViews(PlayerProxy, CommonProxy, ItemProxy, FriendProxy, GuildProxy);
  RefLoader.it.put(allTables());
  addViews(playerViews);
  addViews(views);
  C_Player.playerId = own;
  ServersVO.curServer = { getId: () => 1 } as never;
  [asked, tips] = [[], []];
  vi.spyOn(services.tips, 'showTextTips').mockImplementation(text => void tips.push(text));
  vi.spyOn(NetMgr.it, 'send').mockImplementation((...request) => {
    asked.push(request);
    return new Promise(() => {});
  });
  return () => {
    C_Player.clear();
    vi.restoreAllMocks();
  };
});

test('whoever is led to a guild’s building without a guild finds one first', async () => {
  bindCommands([GuildCmd]);
  const follow = async () => {
    AppFacade.it.sendNotification(getOpenName(EFnId.GuildConstruct), JumpFnVO.create(EFnId.GuildConstruct));
    await pass(400);
    return ViewMgr.it.names;
  };
  expect(await follow()).toEqual(['GuildListDialog']);
  ViewMgr.it.popAll();
  join(ELITE);
  expect(await follow()).toEqual(['GuildBuildMain']);
});

test('each role finds on the guild’s page what it may do; whoever is sent away finds it closed', async () => {
  const shown = async (type: net.CmdMemberType) => {
    join(type);
    openWindow('GuildInfoMain');
    const window = await opened<GuildInfoMain>('GuildInfoMain');
    const view = window.getSubMediator(0)!.view as mui.ui.guild.GuildInfoSubUI;
    const { btnName, imgChange, btnDeclaration, btnApplyList, btnNotice, btnQuit } = view;
    const parts = [btnName, imgChange, btnDeclaration, btnApplyList, btnNotice].map(({ visible }) => Number(visible));
    const quit = [btnQuit.label, btnQuit.x];
    tap(view.guildIcon);
    await pass(400);
    const canChoose = ViewMgr.it.names.includes('GuildChangeIcon');
    NetMgr.it.event(CmdCode.GuildExitBc, { targetPlayerId: own });
    await pass(400);
    expect(ViewMgr.it.names).toEqual([]);
    return [parts.join(''), ...quit, canChoose];
  };
  expect(await shown(PRESIDENT)).toEqual(['11110', '解散船团', 184, true]);
  expect(await shown(VICE_PRESIDENT)).toEqual(['01110', '退出船团', 184, false]);
  expect(await shown(ELITE)).toEqual(['00000', '退出船团', 321, false]);
});

test('the menu on a member offers what the player’s role may do with his', async () => {
  const menu = new GuildAppointDialog();
  const offered = async (type: net.CmdMemberType, info: net.CmdGuildPlayerInfo) => {
    join(type);
    menu.show(info);
    await pass(50);
    const cells = menu.visible ? menu.list.cells.filter(cell => cell.visible) : [];
    return cells.map(cell => (cell.getNodeByName('btn') as Button).label);
  };
  expect(await offered(PRESIDENT, member(1, ELITE))).toEqual(['任命副船长(2)', '加为好友', '踢出船团', '禅让船长']);
  expect(await offered(PRESIDENT, member(1, VICE_PRESIDENT))).toEqual(['解除职位', '加为好友', '禅让船长']);
  expect(await offered(VICE_PRESIDENT, member(1, VICE_PRESIDENT))).toEqual(['加为好友', '踢出船团']);
  expect(await offered(VICE_PRESIDENT, member(1, PRESIDENT, 2))).toEqual([]); // from another server
  expect(await offered(ELITE, member(1, ELITE))).toEqual(['加为好友']);
  menu.destroy();
});

test('a new guild’s name has room for six Chinese letters or twelve others', async () => {
  expect([textWidth('\u0080'), textWidth('\u0081')]).toEqual([1, 2]);
  vi.spyOn(ShieldWordUtil, 'isHaveShieldWordAndTips').mockResolvedValue(false);
  hold(111, 500);
  openWindow('GuildFoundDialog');
  const { view } = await opened<GuildFoundDialog>('GuildFoundDialog');
  for (const name of ['', '一二三四五六七', '一二三四五六', 'abcdefghijkl']) {
    view.inputName.text = name;
    tap(view.btnFound);
    await pass(50);
  }
  expect(tips).toEqual(['名称不能为空', '长度超过限制']);
  expect(asked.map(([, body]) => (body as { name: string }).name)).toEqual(['一二三四五六']); // the button rests then
});

test('a door that the server does not open stays shut', async () => {
  join(PRESIDENT);
  openWindow('GuildApplyDialog');
  const { view } = await opened<GuildApplyDialog>('GuildApplyDialog');
  vi.spyOn(GuildProxy.re, 'sendGuildChangeBaseInfo').mockRejectedValue(9);
  tap(view.check);
  expect(view.check.selected).toBe(true);
  await pass(50);
  expect(view.check.selected).toBe(false);
  AppFacade.it.sendNotification(CmdCode.GuildApplyList);
  expect(view.lblNone.visible).toBe(true);
  let refuse = (_code: number) => {};
  const answer = new Promise<void>((_, reject) => (refuse = reject));
  vi.spyOn(GuildProxy.re, 'sendGuildChangeBaseInfo').mockReturnValue(answer);
  tap(view.check);
  ViewMgr.it.popByName('GuildApplyDialog');
  await pass(400);
  refuse(9); // nobody looks any more
  await pass(50);
});

test('no other flag peeps out from behind that of a guild', () => {
  const { guildIcon } = new mui.ui.guild.GuildListItemUI();
  guildIcon.show({ baseMapRefId: 2, badgeRefId: 2 });
  expect(guildIcon.nodes).toEqual([guildIcon.imgBaseMap, guildIcon.imgBadge]);
});
