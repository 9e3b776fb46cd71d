import { beforeEach, expect, test, vi } from 'vitest';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { pass, tap } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { JumpFnVO } from '#frame/JumpFnVO';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { PetProxy } from '#hero/pet/PetProxy';
import { RPPetCtrl } from '#hero/pet/RPPetCtrl';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import { single } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import commonViews from '../common/views';
import type { GoodsGrid } from '../goods/GoodsGrid';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import views from './views';

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy, GeneralProxy, PetProxy);
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, views]) addViews(each);
  vi.spyOn(FnMgr.it, 'isUse').mockReturnValue(true);
});

const part = <T = Node>(name: string) => ViewMgr.it.getTop()!.view.findNode(name) as T;
const textOf = (name: string) => part<Label>(name).text;
const shown = (...names: string[]) => names.filter(name => part(name).visible);

async function openPets() {
  openWindow('PetMainView');
  await pass(400);
}

test('the first pet that can be woken is chosen, and what can be done follows its stage', async () => {
  const [parrot, cat] = [item('pet/yingwu'), item('pet/mao')];
  const info = PetProxy.re.getPetInfoVO();
  info.setPetInfoVO([{ refId: parrot, stage: 1 }], 0, [], [], parrot);
  hold(parrot, 1);
  hold(cat, 1);
  await openPets();
  const buttons = () => shown('btnAct', 'btnStage', 'btnXd', 'btnQx');
  expect([textOf('lbName'), buttons(), textOf('lbFight')]).toEqual(['橘子猫', ['btnAct'], '0']);
  const list = part<List>('listPet');
  list.scrollTo(0); // it had shown the cat with one pet before it
  tap(list.getCell(0));
  await pass(100);
  expect([textOf('lbName'), buttons()]).toEqual(['彩羽鹦鹉', ['btnStage', 'btnQx']]);
  const send = vi.spyOn(PetProxy.re, 'sendPetStageUp').mockResolvedValue();
  tap(part('btnStage'));
  expect(send.mock.calls).toEqual([[parrot]]);

  info.setPetVO({ refId: parrot, stage: 10 });
  PetProxy.re.sendNotification(CmdCode.PetStageUp);
  await pass(100);
  tap(part('btnStage')); // it has reached the top: no further request
  expect([send.mock.calls.length, shown('btnStage'), textOf('lbName')]).toEqual([1, ['btnStage'], '彩羽鹦鹉']);

  info.setPetVO({ refId: parrot, stage: 4 });
  PetProxy.re.sendNotification(CmdCode.PetStageUp);
  hold(parrot, 2);
  await pass(100);
  expect(part<GoodsGrid>('uiCurPet').lblCount.text).toBe('2/2'); // bought meanwhile
});

test('at its last stage the handbook calls nobody, and sends nobody for what the next one would cost', async () => {
  const ctrl = single(RPPetCtrl);
  const last = allTables().PetBookStageRef!.length;
  const send = vi.spyOn(PetProxy.re, 'sendPetBookStageUp').mockResolvedValue();
  const calls = [];
  for (const stage of [last - 1, last]) {
    PetProxy.re.getPetInfoVO().setBookStage(stage);
    hold(EItemRefId.PetSl, 1000);
    openWindow('PetMainView', JumpFnVO.create(EFnId.PetIllustrated));
    ctrl.throttle();
    await pass(600);
    calls.push([RPMgr.isShowByNode(part('btnLevel')), RPMgr.isShow(RPPathMgr.prePath(EFnId.PetIllustrated))]);
    hold(EItemRefId.PetSl, 0);
    tap(part('btnLevel'));
    calls.push(send.mock.calls.length);
    ViewMgr.it.popAll();
  }
  expect(calls).toEqual([[true, true], 0, [false, false], 1]);
});
