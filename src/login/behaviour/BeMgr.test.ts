/*
 * Checks how `BeMgr` ties clicks, request codes and windows together by one operation id. Records
 * that would go to `FlumeClient` are caught in `records`, and `ViewMgr` is mocked to report `Shop`
 * as the top window, so the tests can compare the ids they carry. The stage is rebuilt and the
 * list emptied before each test.
 */
import '#engine/headless';

import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { freshStage } from '#engine/testing';
import { setNodeExtraParameter } from '#frame/ui/extraParameters';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { resetInstances } from '#mvc/instances';
import { FlumeClient } from '../events/FlumeClient';
import { BeMgr, EBehaviorResult } from './BeMgr';
import { BeTransVO } from './BeTransVO';

const records: Record<string, unknown>[] = [];
let button: Node;
let icon: Node;

beforeEach(() => {
  freshStage();
  resetInstances();
  records.length = 0;
  vi.spyOn(FlumeClient, 'append').mockImplementation(record => void records.push(record));
  vi.spyOn(ViewMgr.it, 'getTop').mockReturnValue({ mediatorName: 'Shop' } as BaseMediator);
  vi.spyOn(ViewMgr.it, 'getNameList').mockReturnValue('MainView,Shop');
  button = Object.assign(new Node(), { varName: 'btnBuy', varClass: 'Button' });
  button.on('click', () => {});
  // Clicks land on this child, which has no name of its own; the record must still name the button
  // around it.
  icon = new Node();
  button.addChild(icon);
  stage.addChild(button);
  return () => vi.restoreAllMocks();
});

test('one click is one operation, which its request and its window carry on', () => {
  setNodeExtraParameter(button, { f1: 'gold' });
  // The code is bound before the click arrives, yet both must share one id and leave a single
  // record.
  BeMgr.it.bindCode(button, '1802');
  const operation = BeMgr.it.getOperationId('1802');
  expect(operation).toBeTruthy();
  expect(BeMgr.it.onClickStage(icon)?.operationId).toBe(operation);
  expect(records).toHaveLength(1);
  expect(records[0]).toMatchObject({ from_type: 'Shop_btnBuy', control_id: 'btnBuy', f1: 'gold', view_id: button.uid });

  // With the clock 60 further on, a click on the same button counts as a new operation with its
  // own id.
  clock.step(60);
  const next = BeMgr.it.onClickStage(icon)?.operationId;
  expect(next).not.toBe(operation);
  clock.step(100);
  // Exactly two records, in click order: binding the code has added none.
  expect(records.map(record => record.transaction_id)).toEqual([operation, next]);
  BeMgr.it.removeCode('1802');
  expect(BeMgr.it.getOperationId('1802')).toBe(null);
});

test('windows name the click that has opened or closed them', () => {
  const click = BeMgr.it.onClickStage(button)!;
  // Nothing is bound to `Bag`, so its record takes the id of the last click. `Shop` is bound to
  // "closing" below, and that id goes before the click's.
  BeMgr.it.sendBehaviorResult(EBehaviorResult.OpenView, 'Bag', 1, 'MainView', 5);
  BeMgr.it.bindView('Shop', BeTransVO.createById('closing'));
  BeMgr.it.sendBehaviorResult(EBehaviorResult.CloseView, 'Shop', 2, 'MainView', 900);
  const [, opened, closed] = records;
  expect(opened).toMatchObject({ transaction_id: click.operationId, event_type: 'open_view', residence_time: 5 });
  // The list of windows goes along with closing only.
  expect(opened).not.toHaveProperty('view_list');
  expect(closed).toMatchObject({ transaction_id: 'closing', view_list: 'MainView,Shop' });
  BeMgr.it.removeView('Shop');
  expect(BeMgr.it.getVO(button)).toBe(null);
});

test('what is no control, or no window, makes no record', () => {
  expect(BeMgr.it.onClickStage(new Node())).toBe(null);
  vi.spyOn(ViewMgr.it, 'getTop').mockReturnValue(undefined);
  // Without a top window, binding leaves no operation behind, so the code has no id to hand on.
  BeMgr.it.bindCode(button, '1802');
  expect([records.length, BeMgr.it.getOperationId('1802')]).toEqual([0, null]);
});
