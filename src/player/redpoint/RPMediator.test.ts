import '#engine/headless';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { freshStage, pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemFnType } from '#frame/enums/shared';
import { NotifyName as N } from '#frame/names/NotifyName';
import { addViews, forgetFeatures } from '#frame/start/registry';
import { CommonName } from '#frame/values/CommonName';
import { RPRareCtrl } from '#hero/rare/RPRareCtrl';
import { resetInstances, single } from '#mvc/instances';
import { CmdCode as C } from '#net/CmdCode';
import { net } from '#protocol';
import * as features from '../../features';
import { FnMgr } from '../fn/FnMgr';
import { RPBaseCtrl } from './RPBaseCtrl';
import { RPBaseFn } from './RPBaseFn';
import { RPCommonCtrl } from './RPCommonCtrl';
import { RPCtrlCollectVO } from './RPCtrlCollectVO';
import { RPMediator } from './RPMediator';
import { RPMgr } from './RPMgr';
import { redPointOrder } from './redPointOrder';

const called: string[] = [];

const views = await Promise.all(Object.values(features).map(feature => feature.views?.()));
const known = new Map(views.flatMap(each => each?.redPoints ?? []).map(type => [type.NAME, type]));

/** Stands for a controller: notes what it is asked for. */
const standIn = (name: string) => {
  class StandIn extends RPBaseCtrl {
    static readonly NAME = name;
    static readonly checks = known.get(name)?.checks;
    constructor() {
      super();
      // biome-ignore lint/correctness/noConstructorReturn: any method that is asked for is there
      return new Proxy(this, {
        get: (own, key) =>
          String(key).startsWith('throttle') ? () => called.push(`${name}.${String(key)}`) : Reflect.get(own, key),
      });
    }
  }
  return StandIn;
};

const mediator = () => new RPMediator();

beforeEach(() => {
  vi.restoreAllMocks();
  freshStage();
  resetInstances();
  RPMgr.clear();
  called.length = 0;
  vi.spyOn(RPCommonCtrl.prototype, 'checkRPNewFn').mockImplementation(() => void called.push('new functions'));
  addViews({ redPoints: [...redPointOrder.slice(1).map(standIn), RPCommonCtrl] });
  AppFacade.it.registerMediator(mediator());
  called.length = 0;
});

afterEach(() => {
  AppFacade.it.removeMediator(RPMediator.NAME);
  forgetFeatures();
});

const item = (refId: number, type: number, fnType = 0, ref: object | null = {}) => ({ refId, type, fnType, ref });
const task = (type: number) => ({ type, refId: 1 });

test.each<[string, string, unknown, string[]]>([
  ['a reply', C.VoyageLevelUp, null, ['RPVoyageCtrl.throttle']],
  ['news for two', C.MountActive, null, ['RPMountCtrl.throttleList', 'RPMountCtrl.throttleBook']],
  ['a currency', N.ItemRefresh, item(103, 0), ['RPGeneralCtrl.throttleLevel']],
  [
    'a thing of the bag',
    N.ItemRefresh,
    item(9, net.CmdItemType.item, EItemFnType.Suit),
    ['RPItemCtrl.throttle', 'RPSuitCtrl.throttle'],
  ],
  ['a thing without a row', N.ItemRefresh, item(9, 1, EItemFnType.Suit, null), ['RPItemCtrl.throttle']],
  ['a gem', N.ItemRefresh, item(9, net.CmdItemType.gem), ['RPGeneralCtrl.throttleGem']],
  [
    'tasks of some kinds',
    C.TaskInfoVobc,
    [3, 4, 3, 3, 2].map(task),
    ['RPTaskCtrl.throttleDailyTask', 'RPTaskCtrl.throttleWeekTask'],
  ],
  ['main tasks', C.TaskAutoReward, [task(2)], []],
  ['a chest', C.TaskActiveReward, task(1), ['RPCarnivalCtrl.throttleTask', 'RPCarnivalCtrl.throttleActive']],
  ['visited functions', C.PlayerAppendInfoSave, CommonName.RPNewFnIds, ['new functions']],
  ['another’s end', N.DActivityClose, 1, []],
])('%s is checked where it counts', (_, name, body, checks) => {
  AppFacade.it.sendNotification(name as 'ItemRefresh', body as never);
  expect(called).toEqual(checks);
});

/** With one function. */
class Orders extends RPBaseCtrl {
  static readonly NAME = 'RPMarketCtrl';
  starts = 0;
  checks = 0;
  rpFn = new (class extends RPBaseFn {
    protected onCheck() {
      (this.owner as Orders).checks++;
      return this.toggle(true, this.pFnId);
    }
  })(this, EFnId.Bag);

  override init() {
    this.starts++;
  }

  override collect() {
    const wiring = new RPCtrlCollectVO(true);
    wiring.uiFnOpen![EFnId.Bag] = () => this.rpFn.throttle();
    wiring.uiSwitch![EFnId.Bag] = isOpen => this.rpFn.checkByUI(isOpen);
    return wiring;
  }
}

test('functions and windows wake their check; after the logout nothing is lit any more', async () => {
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
  AppFacade.it.removeMediator(RPMediator.NAME);
  addViews({ redPoints: [Orders] });
  AppFacade.it.registerMediator(mediator());
  AppFacade.it.registerMediator(mediator());
  const orders = single(Orders);
  const frames = async (count: number) => {
    for (let frame = 0; frame < count; frame++) await pass();
    return orders.checks;
  };
  AppFacade.it.sendNotification(N.FnOpen, { fnId: EFnId.Bag } as never);
  expect([await frames(15), await frames(1)]).toEqual([0, 1]);
  AppFacade.it.sendNotification(N.MediatorOpen, { fnId: EFnId.Bag } as never);
  expect([await frames(3), await frames(1), RPMgr.isShow('RP_300')]).toEqual([1, 2, true]);
  orders.rpFn.throttle();
  AppFacade.it.removeMediator(RPMediator.NAME);
  orders.rpFn.throttle(); // a late reply
  expect([await frames(20), RPMgr.isShow('RP_300')]).toEqual([2, false]);
  AppFacade.it.registerMediator(mediator());
  expect(orders.starts).toBe(2);
});

test('checks that are due together share out the frames', async () => {
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
  let time = 0;
  vi.spyOn(clock, 'stopwatch').mockImplementation(() => time);
  const seen: number[] = [];
  class Slow extends RPBaseFn {
    protected onCheck() {
      time += 4;
      seen.push(clock.frame);
      return true;
    }
  }
  const owner = new RPBaseCtrl();
  for (let count = 0; count < 5; count++) new Slow(owner, count).throttle();
  const start = clock.frame + 16;
  for (let frame = 0; frame < 20; frame++) await pass();
  expect(seen.map(frame => frame - start)).toEqual([0, 0, 1, 1, 2]);
});

test('draws of pets and of mounts are looked at apart', () => {
  forgetFeatures();
  addViews({ redPoints: [RPRareCtrl] });
  AppFacade.it.removeMediator(RPMediator.NAME);
  vi.spyOn(RPRareCtrl.prototype, 'init').mockImplementation(() => {});
  AppFacade.it.registerMediator(mediator());
  const { fnRP, fnRP1, fnBagRP, fnBagRP1 } = single(RPRareCtrl);
  const checks = [fnRP, fnRP1, fnBagRP, fnBagRP1].map(check => vi.spyOn(check, 'throttle'));
  const asked = (name: string, body: unknown) => {
    AppFacade.it.sendNotification(name as 'ItemRefresh', body as never);
    return checks.map(check => check.mock.calls.splice(0).length);
  };
  expect(asked(N.ItemRefresh, item(9, 0, EItemFnType.MountRareCost))).toEqual([1, 0, 0, 0]);
  expect(asked(C.RareDigs, { rareType: net.CmdRareType.Rare_Type_Pet })).toEqual([0, 1, 0, 0]);
  expect(asked(N.ItemRefresh, item(9, net.CmdItemType.mount_debris))).toEqual([0, 0, 1, 0]);
  expect(asked(N.ItemRefresh, item(9, net.CmdItemType.pet_debris))).toEqual([0, 0, 0, 1]);
});
