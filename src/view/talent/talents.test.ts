import { beforeEach, expect, test, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { pass, tap } from '#engine/testing';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { TalentProxy } from '#hero/talent/TalentProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { hold } from '#items/item/testing';
import type { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { allTables } from '../../../content/tables/all';
import commonViews from '../common/views';
import goodsViews from '../goods/views';
import { openViews } from '../testing';
import type { TalenAttrItem } from './TalenAttrItem';
import type { TalenAttrTwoItem } from './TalenAttrTwoItem';
import type { TalentActivationSub } from './TalentActivationSub';
import views from './views';

const info = { refIds: [] as number[], advanceIds: [] as number[] };
let sent: string[] = [];

beforeEach(async () => {
  vi.restoreAllMocks();
  await openViews(ExpireTimerProxy, ItemProxy, GeneralProxy, TalentProxy);
  RefLoader.it.put(allTables());
  for (const each of [commonViews, goodsViews, views]) addViews(each);
  Object.assign(info, { refIds: [], advanceIds: [] });
  sent = [];
  C_Player.level = 5;
  vi.spyOn(NetMgr.it, 'send').mockImplementation(async (code: string) => {
    sent.push(code);
    await Promise.resolve();
    if (code === CmdCode.TalentActive) info.refIds = [...info.refIds, info.refIds.length + 1];
    if (code === CmdCode.TalentAdvanceActive) info.advanceIds = [...info.advanceIds, info.advanceIds.length + 1];
    return { info } as never;
  });
  await TalentProxy.re.sendTalentInfo();
});

async function open() {
  openWindow('TalentMainView');
  await pass(300);
  return ViewMgr.it.getTop()!.view as mui.ui.talent.TalentMainViewUI;
}
const leafOf = ({ panel }: mui.ui.talent.TalentMainViewUI, id: number) =>
  panel.getNodeByName(`talenAttrItem${id}`) as TalenAttrItem;
const blossomOf = ({ panel }: mui.ui.talent.TalentMainViewUI, id: number) =>
  panel.getNodeByName(`TalenAttrTwoItem${id}`) as TalenAttrTwoItem;
const bubbleOf = (view: Node) => view.nodes.at(-1) as TalentActivationSub;

test('the chain winds up in rows of three, the highest at the upper left', async () => {
  const view = await open();
  const count = allTables().TalentRef!.length;
  const place = (id: number) => [leafOf(view, id).x, leafOf(view, id).y];
  const rows = [0, 3, 6].map(first => [0, 1, 2].map(each => place(count - first - each)));
  const [left, middle, right] = rows[0].map(([x]) => x);
  expect([left < middle, middle < right]).toEqual([true, true]);
  expect(rows.map(row => row.map(([x]) => x))).toEqual([
    [left, middle, right],
    [right, middle, left],
    [left, middle, right],
  ]);
  expect(rows.map(row => row.map(([, y]) => y - rows[0][0][1]))).toEqual([
    [0, 0, 0],
    [262, 262, 262],
    [524, 524, 524],
  ]);
  const { value, max } = view.panel.vScrollBar!;
  expect([max > 7000, value]).toEqual([true, max]); // it opens where the captain has come to
});

test('an arrow hangs over what can be lit, and follows the bag; a hurried second tap lights nothing unseen', async () => {
  const view = await open();
  const arrows = () => [1, 2, 3, 4].filter(id => leafOf(view, id).imgAtr.visible);
  expect(arrows()).toEqual([]);
  hold(EItemRefId.TalenItem2, 20);
  hold(EItemRefId.TalenItem, 5);
  expect([arrows(), blossomOf(view, 1).isCanUp()]).toEqual([[1], false]);

  tap(leafOf(view, 3));
  expect([bubbleOf(view).btnAc.label, bubbleOf(view).btnAc.disabled, bubbleOf(view).boxItem.visible]).toEqual([
    '未激活',
    true,
    false,
  ]);
  tap(leafOf(view, 2)); // goes on to that one at once
  expect(bubbleOf(view).lbName.text).toBe(allTables().TalentRef![1].name);
  tap(leafOf(view, 2));
  expect(bubbleOf(view).lbName).toBeUndefined();
  const target = vi.spyOn(services.guide, 'set');
  for (const id of [1, 1]) {
    tap(leafOf(view, id));
    await pass(150);
    expect(target.mock.lastCall?.[1] === bubbleOf(view).btnAc).toBe(true);
    vi.mocked(NetMgr.it.send).mockImplementationOnce(() => new Promise(() => {}));
    tap(bubbleOf(view).btnAc);
  }
  expect(vi.mocked(NetMgr.it.send).mock.calls.length).toBe(2); // the first data, and one leaf
});

test('a lit leaf leads on to the next, and the leaves of a row to its blossom', async () => {
  hold(EItemRefId.TalenItem2, 20);
  hold(EItemRefId.TalenItem, 5);
  const view = await open();
  for (const id of [1, 2, 3, 4]) {
    expect([blossomOf(view, 1).isCanUp(), leafOf(view, id).canLight, leafOf(view, id).box.gray]).toEqual([
      false,
      true,
      true,
    ]);
    tap(leafOf(view, id));
    await pass(150);
    tap(bubbleOf(view).btnAc);
    await pass(400);
    expect(leafOf(view, id).box.gray).toBe(false);
  }
  expect(blossomOf(view, 1).isCanUp()).toBe(true);
  tap(blossomOf(view, 1));
  await pass(150);
  tap(bubbleOf(view).btnAc);
  await pass(400);
  expect([blossomOf(view, 1).box.gray, blossomOf(view, 2).isCanUp()]).toEqual([false, false]);
  expect(sent.slice(1)).toEqual([...Array(4).fill(CmdCode.TalentActive), CmdCode.TalentAdvanceActive]);
});
