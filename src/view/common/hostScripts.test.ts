import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass } from '#engine/testing';
import { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { EActivityState } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { UrlConfig } from '#login/account/UrlConfig';
import { FnProxy } from '#player/fn/FnProxy';
import { openViews } from '../testing';
import { AdjustWxScript } from './AdjustWxScript';
import { FnExtCountDownScript } from './FnExtCountDownScript';
import { MapLoadingScript } from './MapLoadingScript';

beforeEach(() => openViews(LoginProxy, FnProxy));

const part = (varName: string, width: number, ...children: Node[]) => {
  const node = Object.assign(new Node().size(width, 10), { varName });
  for (const child of children) node.addChild(child);
  return node;
};

test('a node keeps clear of the host, once, unless it is not meant to', async () => {
  LoginProxy.re.allConfig = { gameConfig: { screenAdaptation: true } } as never;
  vi.spyOn(UrlConfig.url, 'wxGame', 'get').mockReturnValue('1');
  vi.spyOn(DeviceMgr, 'ctrlBtnHeight', 'get').mockReturnValue(40);
  const [node, other] = [part('', 10), part('', 10)].map(each => stage.addChild(Object.assign(each, { top: 5 })));
  node.addScript(AdjustWxScript);
  other.addScript(AdjustWxScript, { active: false });
  stage.removeChild(node);
  stage.addChild(node);
  expect([node.top, other.top]).toEqual([45, 5]);
  vi.restoreAllMocks();
});

test("a map's bar creeps to its share, then follows the load", async () => {
  const [panel, head] = [part('panelPrg', 0), part('imgPrg1', 4)];
  const bar = part('boxPrg', 200, panel, head);
  stage.addChild(part('', 200, bar)).addScript(MapLoadingScript);
  expect(bar.visible).toBe(false);
  AppFacade.it.sendNotification(NotifyName.MapMainResLoadPrgAuto, 0.5);
  await pass(300);
  expect(panel.width).toBeGreaterThan(0);
  expect(panel.width).toBeLessThan(40);
  await pass(6000);
  expect([bar.visible, panel.width, head.x]).toEqual([true, 100, 100]);
  for (const share of [0.2, 0.8]) AppFacade.it.sendNotification(NotifyName.MapMainResLoadPrg, share);
  expect(panel.width).toBe(160);
});

test('a function counts down to its activity', async () => {
  let left = 3;
  let state = EActivityState.CountDown;
  const activity = { getState: () => state, getStartLeft: () => `${left--}`, getEndLeft: () => 'end' };
  Object.assign(FnProxy.re, { getActivity: (fnId: number) => (fnId === 7 ? activity : null) });
  const label = Object.assign(new Label(), { varName: 'lblCD' });
  const cell = stage.addChild(part('', 100, label));
  const script = cell.addScript(FnExtCountDownScript, { endDelete: true });
  const show = (fnId: number, next: EActivityState) => {
    state = next;
    script.fnId = fnId;
    return cell.visible && label.text;
  };
  expect(show(7, EActivityState.CountDown)).toBe('3');
  await pass(1050);
  expect(label.text).toBe('2');
  expect(show(7, EActivityState.OnGoing)).toBe('活动中');
  expect([show(7, EActivityState.End), show(7, EActivityState.NoStart), show(8, state)]).toEqual([false, false, false]);
});
