import { beforeEach, expect, test, vi } from 'vitest';
import type { MonsterSprite } from '#combat/actor/MonsterSprite';
import { Box } from '#engine/controls/Box';
import { Image } from '#engine/controls/Image';
import { List } from '#engine/controls/List';
import { Panel } from '#engine/controls/Panel';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { openViews } from '#view/testing';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { WbBossHpScript } from '../boss/WbBossHpScript';
import { WbRankBoardScript } from '../boss/WbRankBoardScript';
import { InsMiniMapScript } from './InsMiniMapScript';

beforeEach(() => openViews(InsProxy));

test("a boss's life goes down layer by layer, and the colours change places with each", async () => {
  RefLoader.it.put({ SpineStyleRef: [] });
  const bar = stage.addChild(new mui.ui.ins.BossHpUI());
  let rate = 1;
  const boss = (id: number) =>
    ({ getID: () => id, isDead: () => !rate, hpInfo: { getHpRate: () => rate } }) as unknown as MonsterSprite;
  const script = UIUtil.regScript(bar, WbBossHpScript)!;
  script.flush(boss(1));
  const { imgHp1, imgHp2, lblHp, imgMaxHp } = bar;
  const [first, second] = [imgHp1.skin, imgHp2.skin];
  const look = async (now: number) => {
    rate = now;
    await pass(120);
    const share = ({ width }: Image) => Math.round((width / imgMaxHp.width) * 100);
    return [lblHp.text, share(imgHp1), share(imgHp2), imgHp1.skin === first];
  };
  expect(await look(1)).toEqual(['x10', 100, 100, true]);
  expect(await look(0.75)).toEqual(['x7', 50, 100, false]);
  script.flush(boss(1)); // the same one goes on as he is
  expect(await look(0.45)).toEqual(['x4', 50, 100, true]);
  expect(await look(0.05)).toEqual(['', 50, 0, false]);
  expect([imgHp1.skin, imgHp2.skin]).toEqual([second, first]);
  expect(await look(0)).toEqual(['', 0, 0, false]);
  expect(await look(0.5)).toEqual(['', 0, 0, false]);
  script.flush(boss(2));
  expect(await look(0.55)).toEqual(['x5', 50, 100, true]);
});

class Row extends Box {
  readonly lbl1 = this.addChild(new Label());
  readonly lbl2 = this.addChild(new Label());
}

test('the board of those who hurt a boss most folds down to the own place', async () => {
  const list = Object.assign(new List().size(200, 100), { itemRender: Row });
  const parts = { list, btn: new Box().size(40, 40), lbMyRank: new Label(), lbMyScore: new Label() };
  const board = stage.addChild(Object.assign(new Box().size(200, 176), parts));
  for (const part of Object.values(parts)) board.addChild(part);
  UIUtil.regScript(board as never, WbRankBoardScript)!.flush('boss-1');
  const tell = (myRank: number, myScore: number, ...names: string[]) =>
    AppFacade.it.sendNotification(CmdCode.TeamBossRankBc, {
      myRank: { myRank, myScore },
      rankInfos: names.map((playerName, index) => ({ playerName, playerScore: 900 - index })),
    } as never);
  const own = () => [parts.lbMyRank.text, parts.lbMyScore.text];
  tell(-1, 12, 'anne');
  expect(own()).toEqual(['未上榜', '12']);
  tap(parts.btn);
  tap(parts.btn); // it is on its way
  await pass(300);
  expect([board.height, list.visible]).toEqual([74, false]);
  tell(0, 950, 'mary', 'anne');
  expect([own(), list.visible]).toEqual([['0', '950'], false]);
  tap(parts.btn);
  await pass(300);
  expect([board.height, list.visible, list.array]).toMatchObject([176, true, [['1.mary', '900'], {}]]);
});

test('the small map marks players, bosses and points, and follows the player', async () => {
  RefLoader.it.put({
    AssetsRef: [{ refId: 1, path: 'map.png' }] as never,
    MonsterRef: [{ refId: 5, name: '蟹王' }] as never,
  });
  const at = (x: number, y: number, more = {}) => ({ x, y, isDead: () => false, ...more });
  const bosses = [at(100, 900, { id: 5, getID: () => 8, isDead: () => true })];
  const heroes = new Map([
    [1, at(500, 500)],
    [2, at(250, 0)],
  ]);
  vi.spyOn(SceneMgr.prototype, 'curSceneObj', 'get').mockReturnValue({
    ref: { miniMap: 1 },
    context: { allBoss: { values: bosses } },
    pvpPos: [{ refId: 3, x: 1000, y: 1000, smallImg: 'flag.png', posName: '北岸' }],
    getAlivePlayerActor: (id: number) => heroes.get(id) ?? null,
  } as never);
  vi.spyOn(C_Player, 'playerId', 'get').mockReturnValue(1);
  MapFacade.it.objLayer = new Node().size(1000, 1000);
  const players = [1, 2, 3].map(playerId => ({ playerId, campId: playerId }));
  InsProxy.re.insData = { players } as never;
  const panel = Object.assign(new Panel().size(400, 200), { hScrollBarSkin: '', vScrollBarSkin: '' });
  const map = stage.addChild(panel).addChild(new Image());
  UIUtil.regScript(map, InsMiniMapScript)!.flush(panel, false);
  await pass(100);
  const marks = () => map.nodes.flatMap(({ nodes }) => nodes).map(({ x, y }) => [x, y]);
  expect(map.width).toBe(400); // all of the window
  expect(marks()).toEqual([
    [400, 400],
    [40, 360],
    [100, 0],
    [200, 200],
  ]);
  expect(panel.vScrollBar!.value).toBe(100);
  heroes.delete(2);
  heroes.set(1, at(500, 600));
  await pass(300);
  expect(marks()).toEqual([
    [400, 400],
    [40, 360],
    [200, 240],
  ]);
  expect(panel.vScrollBar!.value).toBe(140);
});
