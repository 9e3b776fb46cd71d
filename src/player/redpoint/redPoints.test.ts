import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage, pass } from '#engine/testing';
import { SysLog } from '#frame/log/loggers';
import { UrlConfig } from '#login/account/UrlConfig';
import { ErrorMgr } from '#login/errors/ErrorMgr';
import { resetInstances } from '#mvc/instances';
import { FnMgr } from '../fn/FnMgr';
import { ERPIconType } from './ERPIconType';
import { RPArrowIcon } from './icons/RPArrowIcon';
import { RPFactory } from './icons/RPFactory';
import { RPFnIcon } from './icons/RPFnIcon';
import { RPIcon } from './icons/RPIcon';
import { RPNpcIcon } from './icons/RPNpcIcon';
import { RPNumIcon } from './icons/RPNumIcon';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPBaseFn } from './RPBaseFn';
import { RPMgr } from './RPMgr';
import { iconOf } from './RPNode';

const button = () => stage.addChild(Object.assign(new Node(), { width: 100, height: 100 }));
const lit = (...paths: string[]) => paths.filter(path => RPMgr.isShow(path));

beforeEach(() => {
  vi.restoreAllMocks();
  freshStage();
  resetInstances();
  RPMgr.clear();
  vi.spyOn(SysLog, 'error').mockImplementation(() => {});
  vi.spyOn(ErrorMgr.it, 'setLog').mockImplementation(() => {});
});

test('what is lit lights the way up to it, as long as something below is lit', () => {
  const paths = ['RP_1', 'RP_1.a', 'RP_1.b', 'RP_1.b.Level'];
  RPMgr.show('RP_1.a');
  RPMgr.show('RP_1.b.Level');
  expect(lit(...paths)).toEqual(paths);
  RPMgr.hide('RP_1');
  RPMgr.hide('RP_1.a');
  expect(lit(...paths)).toEqual(['RP_1', 'RP_1.b', 'RP_1.b.Level']);
  RPMgr.hide('RP_1.b.Level', false);
  expect(lit(...paths)).toEqual(['RP_1', 'RP_1.b']);
  RPMgr.hide('RP_1.b');
  expect(lit(...paths, 'RP_2.never')).toEqual([]);
});

test('buttons show what their last path tells, from the moment they are bound', () => {
  const node = button();
  RPMgr.show('A.x');
  RPMgr.setNode(node, 'A');
  RPMgr.setNode(node, 'A');
  expect([RPMgr.isShowByNode(node), node.nodes.length]).toEqual([true, 1]);
  RPMgr.setNode(node, 'B');
  expect(RPMgr.isShowByNode(node)).toBe(false);
  RPMgr.show('B');
  RPMgr.hide('A.x');
  expect(RPMgr.isShowByNode(node)).toBe(true);
  RPMgr.removeLastRP(node);
  expect([node.nodes, RPMgr.isShow('B')]).toEqual([[], true]);
});

test('a path shows in four places; a fifth is told of and shows one moment', () => {
  const nodes = Array.from({ length: 5 }, button);
  for (const node of nodes) RPMgr.setNode(node, 'A.x');
  expect(ErrorMgr.it.setLog).toHaveBeenCalledExactlyOnceWith('Need more node! A.x.');
  RPMgr.show('A.x');
  expect(nodes.map(RPMgr.isShowByNode)).toEqual([true, true, true, true, false]);
  RPMgr.removeNode('A', true);
  expect(nodes.filter(iconOf)).toEqual([nodes[4]]);
  RPMgr.setNode(nodes[0], 'A.x');
  expect(RPMgr.isShowByNode(nodes[0])).toBe(true);
});

test('each screen places the point of a path in its own way', () => {
  const [person, sign] = [button(), button()];
  RPMgr.setNode(person, 'A', ERPIconType.Default, { callback: icon => void (icon.y = 48) });
  RPMgr.setNode(sign, 'A');
  RPMgr.show('A');
  expect([person, sign].map(node => iconOf(node)?.y)).toEqual([48, 15]);
});

test('a screen that knows by itself lights its buttons without a path', () => {
  const node = Object.assign(button(), { onRecycle() {}, destroyRPIcon: null as (() => void) | null });
  expect([RPMgr.setIcon(false, node), node.nodes.length]).toEqual([false, 0]);
  const callback = vi.fn();
  RPMgr.setIcon(true, node, ERPIconType.Default, { callback });
  expect(callback).toHaveBeenCalledWith(iconOf(node));
  node.destroyRPIcon!();
  expect(node.nodes).toEqual([]);
});

test('paths made of nothing are told while debugging', () => {
  expect(() => RPMgr.show(`RP_1.${undefined}`)).not.toThrow();
  UrlConfig.url.debug = true;
  for (const path of ['RP_1..Level', `RP_${Number.NaN}`, `RP_1.${null}`]) expect(() => RPMgr.show(path)).toThrow();
  expect(() => RPMgr.setNode(null, 'A')).toThrow('Node is necessary!!!');
  UrlConfig.url.debug = false;
});

test('icons: one class for each kind, numbers as they are read, one more hop every 6 s', async () => {
  const kinds = [0, 1, 2, 3, 4, 99].map(type => RPFactory.createIcon(type).constructor);
  expect(kinds).toEqual([RPIcon, RPNumIcon, RPFnIcon, RPNpcIcon, RPArrowIcon, RPIcon]);
  const number = RPFactory.createIcon(ERPIconType.Number) as RPNumIcon;
  const text = (num: number) => {
    number.show(true, { isShowNum: true, num, numInfo: 7 });
    return number.nodes.map(node => (node as { text?: string }).text).join('');
  };
  expect([100, 99, 0, -1].map(text)).toEqual(['...', '99', '', '']);
  number.show(true, { numInfo: 7 });
  expect([number.num, number.show(true), number.num]).toEqual([7, false, 7]);

  const icon = button().addChild(RPFactory.createIcon(ERPIconType.Default));
  const play = vi.spyOn(icon as unknown as { play(): void }, 'play');
  const dot = icon.nodes[0];
  dot.emit('stopped');
  icon.show(false);
  dot.emit('stopped');
  await pass(12_100);
  expect(play).toHaveBeenCalledTimes(2);
  icon.destroy();
  await pass(7000);
  expect(play).toHaveBeenCalledTimes(2);
  expect(RPFactory.createIcon(ERPIconType.Default)).toBe(icon);
});

/** Shows points as long as it may. */
class Checker extends RPBaseFn {
  checks = 0;
  news = true;
  protected onCheck() {
    this.checks++;
    return this.toggle(this.news, `${this.pFnId}.a`) && this.toggle(false, `${this.pFnId}.b`);
  }
}

test('many requests cost one check; the open screen is quicker and wants all points', async () => {
  const isUse = vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
  const checker = new Checker(new RPBaseCtrl(), 5);
  const frames = async (count: number) => {
    for (let frame = 0; frame < count; frame++) await pass();
    return checker.checks;
  };
  for (let time = 0; time < 10; time++) {
    checker.throttle();
    await pass();
  }
  expect([await frames(14), await frames(1)]).toEqual([0, 1]);
  expect([checker.isCheckAll, RPMgr.isShow('RP_5')]).toEqual([false, true]);
  checker.checkByUI(true);
  expect([await frames(3), await frames(1), checker.isCheckAll]).toEqual([1, 2, true]);
  checker.checkByUI(false);
  checker.checkByUI(true);
  expect(await frames(20)).toBe(2);
  isUse.mockReturnValue(false);
  checker.news = false;
  checker.throttle();
  expect([await frames(20), RPMgr.isShow('RP_5.a')]).toEqual([2, true]);
});
