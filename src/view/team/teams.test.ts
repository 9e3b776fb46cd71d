import { expect, onTestFinished, test, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { JumpFnVO } from '#frame/JumpFnVO';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamVO } from '#guild/team/TeamVO';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { EShopId } from '#shop/shop/EShop';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { opened, openViews } from '#view/testing';
import type { Scene } from '#world/scene/Scene';
import { allTables } from '../../../content/tables/all';
import goodsViews from '../goods/views';
import { InsTeamArenaBoardScript } from './fight/InsTeamArenaBoardScript';
import { TeamArenaRewardItem } from './item/TeamArenaRewardItem';
import type { TeamApplyDialog } from './TeamApplyDialog';
import type { TeamArenaRewardDialog } from './TeamArenaRewardDialog';
import type { TeamCreateDialog } from './TeamCreateDialog';
import type { TeamMain } from './TeamMain';
import { TeamShopSub } from './TeamShopSub';
import views from './views';

async function begin() {
  await openViews(ExpireTimerProxy, ItemProxy, TeamProxy);
  RefLoader.it.put(allTables());
  addViews(goodsViews);
  addViews(views);
  vi.spyOn(services.player, 'playerId').mockReturnValue(1);
  return vi.spyOn(NetMgr.it, 'send').mockImplementation(async code => {
    if (code === CmdCode.TeamSet) throw 15;
    return {} as never;
  });
}

test('a refused change of who may join goes back, on the screen and in the record', async () => {
  const send = await begin();
  const team = Object.assign(new TeamVO(), { id: 7, leaderId: 1, autoJoin: true, name: 'crabs', avatarRefId: 1 });
  TeamProxy.re.team = team;
  openWindow('TeamApplyDialog');
  const { check } = (await opened<TeamApplyDialog>('TeamApplyDialog')).view;
  tap(check);
  expect([team.autoJoin, check.selected]).toEqual([false, false]);
  expect(send).toHaveBeenLastCalledWith(CmdCode.TeamSet, expect.objectContaining({ id: 7, autoJoin: false }));
  await pass(100);
  expect([team.autoJoin, check.selected]).toEqual([true, true]);
});

test('whoever is led to the team’s shop without a team finds one first', async () => {
  await begin();
  AppFacade.it.registerProxy(new FnProxy(FnProxy.NAME));
  FnProxy.re.setCmdFnIds([EFnId.TeamMain, EFnId.Team, EFnId.TeamBoss, EFnId.TeamArena, EFnId.TeamShop]);
  const tips = vi.spyOn(services.tips, 'showTextTips').mockReturnValue(undefined);
  openWindow('TeamMain', JumpFnVO.create(EFnId.TeamShop));
  const { selectedIndex, boxView } = await opened<TeamMain>('TeamMain');
  expect([tips.mock.calls[0][0], selectedIndex, boxView.nodes.length]).toEqual(['请先加入战队', 0, 1]);
});

test('midnight fills the shelves of the team’s shop while somebody looks at them', async () => {
  await begin();
  AppFacade.it.registerProxy(new ShopProxy(ShopProxy.NAME));
  const ask = vi.spyOn(ShopProxy.re, 'requestShopInfo').mockResolvedValue();
  const page = new TeamShopSub(TeamShopSub.NAME);
  page.init();
  AppFacade.it.registerMediator(page);
  onTestFinished(() => void AppFacade.it.removeMediator(TeamShopSub.NAME));
  for (const hour of [23, 0]) AppFacade.it.sendNotification(CmdCode.HourRefreshBc, hour);
  expect(ask.mock.calls).toEqual([[[EShopId.Team]]]);
});

test('signs pass by, and the one in the middle is chosen', async () => {
  await begin();
  openWindow('TeamCreateDialog');
  const { imgLeft, imgRight, boxIcon } = (await opened<TeamCreateDialog>('TeamCreateDialog')).view;
  const seen = () =>
    boxIcon.nodes.map(icon => [(icon as { refId?: number }).refId, Math.round(icon.x - boxIcon.width / 2)]);
  const places = [-576, -432, -288, -160, 0, 160, 288];
  const at = (...ids: (number | null)[]) => ids.map((id, place) => [id, places[place]]);
  expect([seen(), imgLeft.visible]).toEqual([at(null, null, null, null, 1, 2, 3), false]);
  for (let times = 0; times < 3; times++) tap(imgRight);
  await pass(400);
  expect([seen(), imgLeft.visible]).toEqual([at(null, 1, 2, 3, 4, 5, 6), true]);
  tap(imgLeft);
  await pass(400);
  expect(seen()).toEqual(at(null, null, 1, 2, 3, 4, 5));
});

test('the prizes of the arena begin with the champion, if there is one for him', async () => {
  const captions = async (winReward: string) => {
    await begin();
    const round = { desc: '', readyTime: 0, winReward: '', loseReward: '1_101_1' };
    const rounds = [
      { ...round, subId: 'report', stage: 0, joinNum: 0 },
      { ...round, subId: 'first', stage: 1, joinNum: 64 },
      { ...round, subId: 'final', stage: 2, joinNum: 4, winReward },
    ];
    RefLoader.it.put({ TeamStageRef: rounds });
    openWindow('TeamArenaRewardDialog');
    const { panel } = (await opened<TeamArenaRewardDialog>('TeamArenaRewardDialog')).view;
    return panel.nodes.flatMap(row => (row instanceof TeamArenaRewardItem ? [row.lblRank.text] : []));
  };
  expect(await captions('1_101_5')).toEqual(['冠军', '4强', '64强']);
  expect(await captions('')).toEqual(['4强', '64强']);
});

test('the board of a round counts players, not heroes; teams of equal strength keep their order', async () => {
  await begin();
  TeamProxy.re.teamBaseList = ['crabs', 'rays', 'seals'].map((name, index) => ({ id: index + 1, name }) as never);
  TeamProxy.re.team = Object.assign(new TeamVO(), { id: 1 });
  const hero = (camp: number, playerId: number, isDead = false) => ({ camp, playerId, isDead: () => isDead });
  const actors = { values: [hero(1, 1), hero(1, 1), hero(1, 2, true), hero(2, 5), hero(2, 6)] };
  const top = stage.addChild(new mui.ui.team.item.TeamArenaTopUI());
  UIUtil.regScript(top.uiBoard, InsTeamArenaBoardScript)!.flush('', { actors } as unknown as Scene);
  const look = async () => {
    await pass(600);
    return [top.uiBoard.lbMyScore.text, ...(top.uiBoard.list.array as string[][]).map(row => row.join(' '))];
  };
  expect(await look()).toEqual(['1人', 'rays 2人', 'crabs 1人', 'seals 0人']);
  actors.values = [hero(1, 1), hero(2, 5), hero(3, 7)];
  expect(await look()).toEqual(['1人', 'crabs 1人', 'rays 1人', 'seals 1人']);
  top.destroy();
});
