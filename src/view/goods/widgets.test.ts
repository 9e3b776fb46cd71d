import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { buildNode } from '#engine/scene/build';
import { pass, tap } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import type { TextInput } from '#engine/text/TextInput';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { chooseCount } from '../../../content/scenes/kit';
import { allTables } from '../../../content/tables/all';
import { ChooseCountScript } from '../common/ChooseCountScript';
import { ChooseCountVO } from '../common/ChooseCountVO';
import { GoodsCostListScript } from '../common/GoodsCostListScript';
import { openViews } from '../testing';
import type { GoodsAddScript } from './GoodsAddScript';
import views from './views';

const [Diamond, BoundDiamond, Gold] = [101, 111, 105];

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy);
  RefLoader.it.put(allTables());
  addViews(views);
});

const hold = (refId: number, count: number, restoreTime = 0) =>
  NetMgr.it.event(CmdCode.ItemBc, {
    itemList: [{ refId, count, attrs: [{ key: 'restoreTime', type: 'int64', int64Value: restoreTime }] }],
  });

test('a number is chosen by buttons or typed, and stays between its limits', () => {
  const node = stage.addChild(buildNode(chooseCount().node));
  const script = node.getScript(ChooseCountScript)!;
  const heard: number[] = [];
  const choose = (min: number, max: number) =>
    (script.vo = new ChooseCountVO({ min, max, chooseFn: ({ num }) => heard.push(num) }));
  const press = (...names: string[]) => {
    for (const name of names) tap(node.findNode(name)!);
  };
  const input = node.findNode('input') as TextInput;
  choose(1, 5);
  expect(input.text).toBe('1');
  press('btnDel', 'btnAdd', 'btnMax', 'btnAdd', 'btnMax', 'btnDel', 'btnMin');
  expect(heard.splice(0)).toEqual([2, 5, 5, 4, 1]);
  for (const text of ['9', '']) {
    input.text = text;
    input.emit('input');
  }
  expect([heard.splice(0), input.text]).toEqual([[5, 1], '1']);
  choose(1, 0);
  expect(script.value).toBe(1);
});

test('costs show what is held, in red while it cannot be paid; a twin pays as well', () => {
  const node = stage.addChild(new Node());
  const costs = (...counts: number[]) => counts.map(count => ItemFactory.it.ref2Item(Diamond, count));
  node.dataSource = costs(10, 2000);
  const list = node.addScript(GoodsCostListScript);
  const read = () =>
    node.nodes.map(cost => {
      const [left, right] = ['lblLeft', 'lblRight'].map(name => cost.findNode(name) as Label);
      return `${left.text}${right.text} ${right.color === '#d62121' ? 'red' : 'good'}`;
    });
  expect(read()).toEqual(['0/10 red', '0/2000 red']);
  hold(Diamond, 9);
  hold(BoundDiamond, 1);
  expect(read()).toEqual(['9/10 good', '9/2000 red']);
  node.dataSource = costs(3);
  list.flush();
  expect(read()).toEqual(['9/3 good']);
});

test('a counter follows the bag, fills its bar, and tells when more will grow', async () => {
  const view = stage.addChild(new mui.ui.main.MainViewUI());
  const { uiGold, uiDiamond } = view;
  const script = uiGold.scripts[0] as GoodsAddScript;
  script.limitNum = 100;
  const bar = () => [uiGold.imgProg.skin.slice(-6, -4), uiGold.imgProg.width / uiGold.imgBg.width];
  hold(Gold, 50);
  expect([uiGold.lblNum.text, ...bar()]).toEqual(['50', '01', 0.5]);
  script.enableCD = script.miniCD = true;
  hold(Gold, 60, TimeUtil.serverTime + 90_000);
  expect([uiGold.boxCD.visible, uiGold.lblCD?.text ?? (uiGold.boxCD.findNode('lblCD') as Label).text]).toEqual([
    true,
    '01:30',
  ]);
  hold(Gold, 150);
  await pass(1100);
  expect([uiGold.boxCD.visible, ...bar()]).toEqual([false, '03', 1]);
  const asked = vi.spyOn(AppFacade.it, 'sendNotification');
  tap(uiDiamond.imgAdd);
  tap(uiGold); // cannot be bought: its tip tells where it comes from
  expect(asked.mock.calls.map(([name]) => name)).toEqual([NotifyName.GoodsAddScriptClick, NotifyName.JumpEvent]);
});

test('a fortune stays between the picture of its purse and the plus', () => {
  const { uiDiamond } = stage.addChild(new mui.ui.main.MainViewUI());
  hold(Diamond, 98_765_432);
  const { imgIcon, imgAdd, lblNum } = uiDiamond;
  expect(lblNum.text).toBe('9876.5万');
  expect(lblNum.x).toBeGreaterThanOrEqual(imgIcon.x + imgIcon.width);
  expect(lblNum.x + lblNum.width).toBeLessThanOrEqual(imgAdd.x);
});
