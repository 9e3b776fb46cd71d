import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { MatchProxy } from '#pvp/camps/MatchProxy';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import type { Scene } from '#world/scene/Scene';
import { allTables } from '../../../content/tables/all';
import playerViews from '../player/views';
import { opened, openViews } from '../testing';
import { BossInfoScript } from './fight/BossInfoScript';
import { BossStateScript } from './fight/BossStateScript';
import { VarazizazuScoreScript } from './script/VarazizazuScoreScript';
import type { VarazizazuMatchDialog } from './VarazizazuMatchDialog';
import views from './views';

const { TYPE_VARAZIZAZU, TYPE_VUZOZOZUZ } = net.CmdInsSettlementType;

async function prepare() {
  await openViews(InsProxy, MatchProxy, VarazizazuProxy, VuzOzozuzProxy);
  RefLoader.it.put(allTables());
  addViews(views);
}

test.each([
  [0, 0, '0%'],
  [1, 3, '33.34%'],
  [2, 3, '66.67%'],
  [1, 2, '50%'],
  [7, 100, '7%'],
  [5, 4, '100%'],
])('%i of %i battles won: %s', async (winCount, joinCount, rate) => {
  await prepare();
  const { vo } = VarazizazuProxy.re;
  vo.setData({ winCount, joinCount, enterCount: 5 });
  expect([vo.winRate, vo.canEnterCount]).toEqual([rate, 0]);
});

test('whoever says nothing when he is called comes along; who has said yes need not say it again', async () => {
  await prepare();
  const send = vi.spyOn(NetMgr.it, 'send').mockResolvedValue({} as never);
  const tips = vi.spyOn(services.tips, 'showTextTips');
  const call = async (confirmTimeout: number) => {
    const type = net.CmdMatchType.VARAZIZAZU;
    const news = { confirmId: 4, type, functionId: 8, startTime: TimeUtil.serverTime, confirmTimeout };
    NetMgr.it.event(CmdCode.MatchConfirmBc, news);
    await pass(50);
    return opened<VarazizazuMatchDialog>('VarazizazuMatchDialog');
  };
  const dialog = await call(9_000);
  expect(dialog.view.btnConfirm.label).toBe('确认(08)');
  tap(dialog.view.btnConfirm);
  await pass(500);
  expect(dialog.view.btnConfirm.label).toMatch(/^已确认\(0\d\)$/);
  tap(dialog.view.btnCancel);
  expect(tips.mock.calls.at(-1)?.[0]).toBe('已确认');
  await pass(9_000);
  expect(ViewMgr.it.names).not.toContain('VarazizazuMatchDialog');
  expect(send).toHaveBeenCalledOnce();

  await call(2_000);
  await pass(3_000);
  expect(ViewMgr.it.names).not.toContain('VarazizazuMatchDialog');
  expect(send.mock.calls.map(([, body]) => (body as { confirm: boolean }).confirm)).toEqual([true, true]);
});

test('both camps pull at one bar, and a fallen boss tells when he is back', async () => {
  await prepare();
  const score = (one: number, other: number) =>
    InsProxy.re.setBattleData(TYPE_VARAZIZAZU, {
      campScore: [
        { campId: 1, score: one },
        { campId: 11, score: other },
      ],
      posState: [{ refId: 1, occupyCamp: 11, score: 100 }],
      playerInfos: [],
    });
  const { uiTop } = new mui.ui.pvp.item.VarazizazuTopUI();
  score(0, 0);
  UIUtil.regScript(uiTop, VarazizazuScoreScript)!.flush(TYPE_VARAZIZAZU);
  expect(uiTop.imgLeft.width).toBe(uiTop.imgPrg.width / 2);
  score(30, 10);
  await pass(500);
  expect(uiTop.imgLeft.width).toBe(uiTop.imgPrg.width * 0.75);
  expect([uiTop.lblNum1.text, uiTop.lblNum2.text]).toEqual(['我方据点: 0', '敌方据点: 1']);

  const [{ monsterId }] = RefLoader.it.get('VuzOzozuzBossAttrRef') ?? allTables().VuzOzozuzBossAttrRef!;
  const boss = (bossRefId: number, bossDeadTime: number) => ({ bossUid: 1, bossRefId, ownerId: 0, bossDeadTime });
  const now = TimeUtil.serverTime;
  const bossInfo = [boss(monsterId, now - 19_500), boss(7, now - 90_000)];
  InsProxy.re.setBattleData(TYPE_VUZOZOZUZ, { campScore: [], playerInfos: [], bossInfo });
  const list = stage.addChild(new mui.ui.pvp.item.BoxPosStateUI());
  UIUtil.regScriptFlush(list, BossStateScript);
  const states = () => list.list.cells.map(cell => (cell as never as { lblState: { text: string } }).lblState.text);
  await pass(50);
  expect(states().sort()).toEqual(['00:00:40', '已阵亡']);
  await pass(3_000);
  expect(states()).toContain('00:00:37');
  list.destroy();
  uiTop.destroy();
  clock.reset();
});

test('whoever leaves a boss behind sees no more of him, until he comes back', async () => {
  await prepare();
  RefLoader.it.put({ SpineStyleRef: [] });
  addViews(playerViews);
  const boss = { x: 0, y: 0, getID: () => 1, isDead: () => false, hpInfo: { getHpRate: () => 0.5 }, ref: { name: '' } };
  const top = stage.addChild(new mui.ui.pvp.item.VuzOzozuzTopUI());
  UIUtil.regScript(top, BossInfoScript)!.flush({ monsters: { values: [boss] } } as unknown as Scene);
  const isShown = async (x: number) => {
    boss.x = x;
    await pass(900);
    return top.uiBossHp.visible;
  };
  expect([await isShown(900), await isShown(1100), await isShown(900)]).toEqual([true, false, true]);
  top.destroy();
});
