import { hold } from '#items/item/testing';
import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Button } from '#engine/controls/Button';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { EPersonalityType } from '#frame/enums/shared';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { CommonProxy } from '#frame/values/CommonProxy';
import { openWindow } from '#frame/window/openWindow';
import { ItemProxy } from '#items/item/ItemProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { openPlayerMenu } from '#player/player/playerMenu';
import { FriendProxy } from '#social/friend/FriendProxy';
import { allTables } from '../../../content/tables/all';
import { opened, openViews } from '../testing';
import type { PlayerBtns } from './PlayerBtns';
import type { PlayerPersonality } from './PlayerPersonality';
import views from './views';

beforeEach(async () => {
  await openViews(PlayerProxy, CommonProxy, ItemProxy, FriendProxy);
  RefLoader.it.put(allTables());
  addViews(views);
});

test('the menu on a player offers what fits to him, and stays on the screen', async () => {
  const ask = vi.spyOn(PlayerProxy.re, 'sendOtherPlayerInfo').mockResolvedValue();
  const menu = () => stage.nodes.at(-1) as PlayerBtns;
  const offered = async (x = 10, y = 10, mode?: number) => {
    openPlayerMenu([8, 1, x, y, mode]);
    await pass(50);
    return menu().list.cells.map(cell => (cell.getNodeByName('btn') as Button).label);
  };
  expect(await offered()).toEqual(['查看', '私聊', '申请好友', '拉黑']);
  expect(await offered(10, 10, 2)).toEqual(['查看', '申请好友', '拉黑']);
  vi.spyOn(FriendProxy.re, 'checkIsBlacklist').mockReturnValue(true);
  expect(await offered()).toEqual(['查看', '解除拉黑']);
  vi.spyOn(FriendProxy.re, 'checkIsMyFriends').mockReturnValue(true);
  expect(await offered(stage.width - 20, stage.height - 20)).toEqual(['查看', '私聊', '移除好友', '拉黑']);
  const { img } = menu();
  expect([img.x + img.width, img.y + img.height]).toEqual([stage.width, stage.height]);
  const last = menu();
  tap(last.list.cells[0].getNodeByName('btn')!);
  expect([ask.mock.calls, last.destroyed]).toEqual([[[8, 1]], true]);
});

test('looks: what the bag can open comes first, then what one has; the button does what can be done', async () => {
  const frames = allTables()
    .PersonalityRef!.filter(({ type }) => type === EPersonalityType.AvatarFrame)
    .sort((one, other) => one.refId - other.refId);
  const [worn, locked, , , , , dear] = frames;
  C_Player.personality = { avatarRefId: 0, avatarFrameRefId: worn.refId, title: 0 };
  const info = { refId: worn.refId, activeFlag: true, endTime: Number.MAX_SAFE_INTEGER };
  NetMgr.it.event(CmdCode.PersonalityActiveBc, { info });
  hold(dear.refId, 1);
  openWindow('PlayerPersonality', { tabIndex: 1 });
  const window = await opened<PlayerPersonality>('PlayerPersonality');
  const { view } = window.getSubMediator(1)! as unknown as { view: import('#mui').mui.ui.player.PersonalityHeadUI };
  const shown = (view.list.array as typeof frames).map(({ refId }) => refId);
  expect(shown.slice(0, 3)).toEqual([dear.refId, worn.refId, locked.refId]);
  const foot = () => [view.btnActivity.visible && view.btnActivity.label, view.imgWear.visible, view.lblLock.visible];
  expect(foot()).toEqual([false, true, false]);
  view.list.selectedIndex = 0;
  expect(foot()).toEqual(['激活', false, false]);
  view.list.selectedIndex = 2;
  expect([...foot(), view.lblLock.text, view.btnGoto.visible]).toEqual([false, false, true, locked.desc, true]);
});
