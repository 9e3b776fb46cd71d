import { beforeEach, expect, test, vi } from 'vitest';
import type { Button } from '#engine/controls/Button';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { buildNode } from '#engine/scene/build';
import { expectNoLeaks, pass, tap } from '#engine/testing';
import { Label } from '#engine/text/Label';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import {
  attributes,
  costs,
  foldPanel,
  Piece,
  pagedList,
  priceButton,
  rewards,
  taskButton,
} from '../../../content/scenes/kit';
import { allTables } from '../../../content/tables/all';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import { countDown, longTimeLeft } from './countDown';
import { FoldPanel } from './FoldPanel';
import { fitText } from './fitText';
import { PagedList } from './PagedList';
import { pay } from './pay';
import { showAttributes } from './showAttributes';
import { showCost } from './showCost';
import { showLimit } from './showLimit';
import { showPrice } from './showPrice';
import { showRewards } from './showRewards';
import { showTaskButton } from './showTaskButton';

const [Diamond, Gold] = [101, 105];

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy);
  RefLoader.it.put(allTables());
  addViews(goodsViews);
});

const put = <T extends Node>(piece: { node: Parameters<typeof buildNode>[0] }) =>
  stage.addChild(buildNode(piece.node)) as unknown as T;

test('a countdown misses no second, tells of its end once, and ends with its label', () =>
  expectNoLeaks(async () => {
    TimeUtil.serverTimeInterval = 3_600_000;
    const label = stage.addChild(new Label());
    const onEnd = vi.fn();
    const seen = new Set<string>();
    expect(countDown(label, TimeUtil.serverTime + 3500, { text: '倒计时: {0}', onEnd })).toBe(true);
    for (let time = 0; time < 300; time++) {
      seen.add(label.text);
      await pass();
    }
    expect([...seen]).toEqual([
      '倒计时: 00:00:03',
      '倒计时: 00:00:02',
      '倒计时: 00:00:01',
      '倒计时: 00:00:00',
      '已结束',
    ]);
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(countDown(label, TimeUtil.serverTime - 1, { onEnd, ended: '' })).toBe(false);
    expect([label.text, onEnd.mock.calls.length]).toEqual(['', 1]);
    countDown(label, TimeUtil.serverTime + 500, { onEnd });
    label.destroy();
    await pass(1000);
    expect(onEnd).toHaveBeenCalledTimes(1);
  }));

test('what lasts long is told in its largest units', () => {
  const texts = [0.5, 1.5, 45, 400].map(days => longTimeLeft(days * TimeUtil.oneDayMs).split(' ')[0]);
  expect(texts).toEqual(['剩余12:00:00', '剩余1日', '剩余1月15日', '剩余1年1月5日']);
});

test('a long name stays on its one line, in smaller letters', () => {
  const label = Object.assign(new Label(), { fontSize: 20, width: 98, wordWrap: true });
  fitText(label, '招募令', 98);
  const { textHeight } = label;
  fitText(label, '自选船员碎片', 98);
  expect([label.textWidth <= 98, label.textHeight <= textHeight, label.fontSize < 20]).toEqual([true, true, true]);
});

test('costs and the red point of the button that pays follow the bag', () => {
  const place = put<Node>(costs());
  const button = put<Button>(taskButton());
  showCost(place, `1_${Diamond}_10#1_${Gold}_5`, button);
  const state = () => [
    ...place.nodes.map(cost => ['lblLeft', 'lblRight'].map(name => (cost.findNode(name) as Label).text).join('')),
    RPMgr.isShowByNode(button),
  ];
  expect(state()).toEqual(['0/10', '0/5', false]);
  hold(Diamond, 10);
  hold(Gold, 6);
  expect(state()).toEqual(['10/10', '6/5', true]);
  showCost(place, '', button);
  expect([place.visible, RPMgr.isShowByNode(button)]).toEqual([false, false]);
});

test('a button that pays asks once at a time, and not at all with too little in the bag', async () => {
  const check = vi.spyOn(GoodsUtils, 'goodsCheck').mockReturnValueOnce(false).mockReturnValue(true);
  let refuse = (_code: number) => {};
  const request = vi.fn(() => new Promise<string>((_, reject) => void (refuse = reject)));
  const press = () => pay('button', `1_${Diamond}_10`, request);
  expect(await press()).toBeUndefined();
  expect(request).not.toHaveBeenCalled();
  const first = press();
  expect(await press()).toBeUndefined();
  refuse(7);
  await expect(first).rejects.toBe(7);
  void press();
  expect([request.mock.calls.length, check.mock.calls.length]).toEqual([2, 3]);
});

test('prices: money, goods that may be too dear, a film, or nothing', () => {
  const button = put<Button>(priceButton());
  const { skin } = button;
  const read = () => [button.label, button.icon.split('/').at(-1), button.skin === skin, RPMgr.isShowByNode(button)];
  showPrice(button, `1_${Diamond}_120`);
  expect(read()).toEqual(['120', 'diamond.png', false, false]);
  hold(Diamond, 120);
  expect(read()).toEqual(['120', 'diamond.png', true, false]);
  hold(Diamond, 0);
  showPrice(button, '');
  expect(read()).toEqual(['免费', '', true, true]);
  showPrice(button, { currency: '¥', price: 6 });
  expect(read()).toEqual(['¥6', '', true, false]);
  showPrice(button, { ad: true });
  expect(read()).toEqual(['免费', 'film.png', true, false]);
});

test('limits and tasks show the button, or the mark in its place', () => {
  const [button, mark, label] = [put<Button>(taskButton()), put<Node>(costs()), stage.addChild(new Label())];
  const limits = [
    [2, 5],
    [0, 5],
    [0, 0],
  ].map(([left, total]) => [showLimit(label, left, total, { soldOut: mark, button }), label.text, mark.visible]);
  expect(limits).toEqual([
    [true, '2/5', false],
    [false, '0/5', true],
    [true, '无限制', false],
  ]);
  const { UnAccepted, Accepted, Achieved, Finished } = net.TaskState;
  const tasks = [UnAccepted, Accepted, Achieved, Finished].map(state => {
    showTaskButton(button, state, { done: mark });
    return [button.visible && button.label, RPMgr.isShowByNode(button), mark.visible];
  });
  expect(tasks).toEqual([
    [false, false, false],
    ['前往', false, false],
    ['领取', true, false],
    [false, false, true],
  ]);
  const isShown = (state: net.TaskState, options: object) => {
    showTaskButton(button, state, options);
    return button.visible;
  };
  expect([isShown(Accepted, { canGo: false }), isShown(UnAccepted, { early: true })]).toEqual([false, true]);
});

test('values stand beside those that come next; at the top they stand alone', async () => {
  const list = put<List>(attributes(640, 2));
  const read = async () => {
    await pass(50);
    return list.cells.slice(0, list.length).map(cell => {
      const parts = cell as unknown as Record<string, Label>;
      return [parts.lblName, parts.lblValue, parts.lblNext].map(label => label.text).join(' ');
    });
  };
  showAttributes(
    list,
    [['攻击', '10', 1]],
    [
      ['生命', '5', 2],
      ['攻击', '12', 1],
    ],
  );
  expect(await read()).toEqual(['生命 0 5', '攻击 10 12']);
  showAttributes(list, [['攻击', '12', 1]]);
  expect(await read()).toEqual(['攻击 12 ']);
});

test('rewards carry the mark of their state', async () => {
  const list = put<List>(rewards(2));
  showRewards(list, `1_${Diamond}_50#1_${Gold}_7`, 'taken');
  await pass(50);
  const cells = list.cells as unknown as { lblCount: Label; imgMaskSelect: Node | null }[];
  expect(cells.map(cell => [cell.lblCount.text, cell.imgMaskSelect?.visible])).toEqual([
    ['50', true],
    ['7', true],
  ]);
});

test('names keep their letters inside marked-up text, and bring no markup or placeholder of their own', () => {
  const text = HtmlUtil.fill('<b>{0}</b>赠送{1}', '<i>{1}&', { markup: HtmlUtil.color('剑', 'red') });
  expect(text).toBe("<b>&lt;i&gt;{1}&amp;</b>赠送<font color='red'>剑</font>");
});

test('a list asks for one page at a time, again after a refusal, and forgets what a former search brings', async () => {
  const node = put<Node>(pagedList(600, 500, new Piece('View', 600, 90)));
  const list = node.nodes[0] as List;
  const asked: string[] = [];
  const answers: ((rows: number | null) => void)[] = [];
  let search = 'a';
  const places = new PagedList<string>(list, (page, rows) => {
    const own = search;
    asked.push(`${own}${page}`);
    return new Promise((resolve, reject) => {
      answers.push(count =>
        count === null ? reject(7) : resolve({ rows: [...rows, ...Array(count).fill(own)], total: 45 }),
      );
    });
  });
  const answer = async (rows: number | null) => {
    answers.shift()!(rows);
    await pass(50);
  };
  const scroll = (to: number) => void (list.scrollBar!.value = to);
  places.restart();
  scroll(9000);
  await answer(20);
  expect([asked, list.length]).toEqual([['a1'], 20]);
  scroll(9000);
  scroll(100);
  scroll(9000);
  expect([asked.at(-1), places.isPending]).toEqual(['a2', true]);
  await answer(null);
  scroll(8000);
  scroll(9000);
  expect([asked.length, places.isPending]).toEqual([2, false]);
  await pass(2100);
  scroll(100);
  scroll(9000);
  expect(asked).toEqual(['a1', 'a2', 'a2']);
  search = 'b';
  places.restart();
  await answer(20);
  expect(list.length).toBe(0);
  await answer(3); // does not fill the list
  expect([asked.slice(3), list.array]).toEqual([
    ['b1', 'b2'],
    ['b', 'b', 'b'],
  ]);
  await answer(0); // and there are fewer than was said
  scroll(9000);
  expect(asked.length).toBe(5);
});

test('a panel folds away behind its edge and comes back, one motion at a time', async () => {
  const content = new Piece('Box', 200, 100);
  const panel = put<Node>(foldPanel(content));
  const [handle, detail] = ['boxArrow', 'imgDetail'].map(name => panel.findNode(name)!);
  const onOpen = vi.fn();
  const fold = new FoldPanel({ panel, handle, detail }, { onOpen });
  tap(handle);
  tap(handle);
  await pass(300);
  expect([fold.isOpen, panel.x, detail.visible]).toEqual([false, -panel.width, false]);
  tap(handle);
  expect([detail.visible, onOpen.mock.calls.length]).toEqual([true, 1]);
  await pass(300);
  expect(panel.x).toBe(0);
});
