import '#engine/headless';
import { beforeEach, expect, test } from 'vitest';
import { shownTexts } from '#engine/inspect';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { View } from '#engine/scene/View';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { provide } from '#frame/services';
import { BaseMediator } from '#frame/window/BaseMediator';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ViewMgr } from '#frame/window/ViewMgr';
import { resetInstances } from '#mvc/instances';
import { PopUps } from '#player/popup/PopUps';
import { Surprises } from '#player/popup/Surprises';
import { openViews } from '../testing';
import { PowerTips } from './PowerTips';
import type { PowerTipsItem } from './PowerTipsItem';
import type { TextTip } from './TextTip';
import { TipsMgr } from './TipsMgr';

beforeEach(() => openViews());

class Below extends BaseMediator {
  static readonly NAME = 'Below';
  init() {
    this.viewComponent = new View();
  }
  onInitUI() {}
}

const onTop = () => LayerMgr.it.topLayer.nodes.slice(2) as TextTip['ui'][]; // above lock and loading
const texts = () => onTop().map(tip => tip.lblTip?.text);

test('eleven texts fly at once; the same text again only when it may', async () => {
  const tips = TipsMgr.it;
  for (let index = 0; index < 12; index++) tips.showTextTips(`tip ${index}`);
  expect(texts()).toHaveLength(11);
  await pass(4000);
  expect(texts()).toEqual([]);
  tips.showTextTips('again');
  tips.showTextTips('again', false);
  tips.showTextTips('again');
  expect(texts()).toEqual(['again', 'again']);
  await pass(900);
  const { height } = onTop()[0];
  expect(onTop().map(({ y }) => y)).toEqual([0.2 * 1280 + height, 0.2 * 1280 + 2 * height]);
});

test('what has been read gives way to what is new, which takes its place', async () => {
  const { height } = onTop()[0] ?? { height: 46 };
  TipsMgr.it.showTextTips('烤肉不足');
  await pass(1300);
  TipsMgr.it.showTextTips('金币不足');
  await pass(900);
  expect(texts()).toEqual(['金币不足']);
  expect(onTop()[0].y).toBe(0.2 * 1280 + height);
});

test('what a window shows of power is told for all of it when the window has closed', async () => {
  class Growing extends BaseMediator {
    static readonly NAME = 'Growing';
    override readonly tellsPower = true;
    init() {
      this.viewComponent = new View();
    }
    onInitUI() {}
  }
  provide('tips', { holdPower: () => TipsMgr.it.holdPower() });
  const banners = () => onTop().filter(node => (node as Node) instanceof PowerTips);
  TipsMgr.it.showPowerTips([900, 1000]);
  await pass(300);
  expect(banners()).toHaveLength(1);
  ViewMgr.it.push(Growing);
  await pass(50);
  expect(banners()).toHaveLength(0); // it would lie over somebody's face
  TipsMgr.it.showPowerTips([1000, 1100]);
  TipsMgr.it.showPowerTips([1100, 1250]);
  await pass(3000);
  expect(banners()).toHaveLength(0);
  ViewMgr.it.push(Below);
  await pass(50);
  ViewMgr.it.popByName('Growing');
  await pass(350);
  expect(shownTexts()).toContain('+350');
});

test('a long text has a wide ground, and the next one the usual again', async () => {
  const ground = () => onTop()[0].imgBg.width;
  TipsMgr.it.showTextTips('短');
  const usual = ground();
  await pass(4000);
  TipsMgr.it.showTextTips('船'.repeat(24));
  expect(ground()).toBeGreaterThan(usual);
  await pass(4000);
  TipsMgr.it.showTextTips('<b>短</b>', true, true);
  expect([ground(), onTop()[0].lblTip.visible]).toEqual([usual, false]);
});

test('the power rolls from the old number to the new one, and on to what comes meanwhile', async () => {
  const tips = TipsMgr.it;
  const digits = () => {
    const banner = onTop()[0] as Node as PowerTips | undefined;
    const cells = (banner?.list.cells ?? []) as unknown as PowerTipsItem[];
    return cells.map(({ boxNums, lblNum1 }) => Math.round(-boxNums.y / lblNum1.y)).join('');
  };
  tips.showPowerTips([999, 1000]);
  await pass(250);
  expect(digits()).toBe('9990');
  expect(shownTexts()).toContain('+1');
  await pass(1200);
  expect(digits()).toBe('1000');
  tips.showPowerTips([1000, 1100]);
  tips.showPowerTips([1100, 1250]);
  await pass(1500);
  expect(digits()).toBe('1000');
  await pass(1300);
  expect(digits()).toBe('1250');
  await pass(2800);
  expect(onTop()).toEqual([]);
});

test('one surprise after the other, then what was gained, then the dialogs that come up by themselves', async () => {
  const { it } = Surprises;
  const told: string[] = [];
  it.begin('draw');
  TipsMgr.it.showRewardTips({ getIcon: () => '', getBriefCount: () => '5' });
  PopUps.it.start();
  PopUps.it.add({ rank: 'event', until: 'island', open: () => void told.push('dialog') });
  PopUps.it.add({
    rank: 'level',
    until: 'island',
    open() {
      told.push('level 8');
      it.begin('level');
    },
  });
  it.begin('hero');
  it.end('draw');
  await pass(50);
  expect([told, onTop()]).toEqual([[], []]);
  it.end('hero');
  await pass(50);
  expect([told, onTop()]).toEqual([['level 8'], []]);
  it.end('level');
  await pass(50);
  expect(told).toEqual(['level 8']);
  expect(shownTexts()).toContain('+5');
  await pass(1900);
  expect([told, onTop()]).toEqual([['level 8', 'dialog'], []]);
});

test('power that is held back comes as one change; nothing comes of none', async () => {
  const tips = TipsMgr.it;
  const { it } = Surprises;
  it.begin('draw');
  tips.showPowerTips([1000, 1100]);
  tips.showPowerTips([1100, 1250]);
  await pass(3000);
  expect(onTop()).toEqual([]);
  it.end('draw');
  await pass(250);
  expect(shownTexts()).toContain('+250');
  await pass(2800);
  it.begin('draw');
  it.end('draw');
  await pass(50);
  expect(onTop()).toEqual([]);
});

test('a new level has the place of texts and of the power, which comes again unless it has been read', async () => {
  const levelUp = async () => {
    Surprises.it.begin('level');
    AppFacade.it.eventAll(NotifyName.MediatorOpen, new Below(Below.NAME));
    await pass(200);
    expect(onTop()).toEqual([]);
    Surprises.it.end('level');
    await pass(250);
  };
  TipsMgr.it.showTextTips('激活成功');
  TipsMgr.it.showPowerTips([1000, 1100]);
  await pass(700);
  await levelUp();
  expect(shownTexts()).toContain('+100');
  await pass(1800);
  await levelUp();
  expect(onTop()).toEqual([]);
});

test('a tip before the screen is there is passed over, and takes no place from others', () => {
  resetInstances();
  for (let index = 0; index < 12; index++) TipsMgr.it.showTextTips('early');
  LayerMgr.it.init();
  TipsMgr.it.showTextTips('in time');
  expect(LayerMgr.it.topLayer.nodes).toHaveLength(1);
});

test('a text that the power would lie on stops below it, whichever came first', async () => {
  stage.size(stage.width, 1558); // as on a long phone
  const ends: number[] = [];
  for (const isFirst of [true, false]) {
    if (isFirst) TipsMgr.it.showTextTips('激活成功');
    TipsMgr.it.showPowerTips([1000, 1100]);
    if (!isFirst) TipsMgr.it.showTextTips('激活成功');
    await pass(1000);
    ends.push(onTop().find(({ lblTip }) => lblTip?.text === '激活成功')!.y);
    await pass(5000);
    expect(onTop()).toEqual([]);
  }
  expect(ends[0]).toBe(ends[1]);
  expect(ends[0]).toBeGreaterThan(454);
});
