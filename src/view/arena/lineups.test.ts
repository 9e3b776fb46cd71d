import { expect, test } from 'vitest';
import { stage } from '#engine/Stage';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { ArenaVO } from '#pvp/arena/ArenaVO';
import { allTables } from '../../../content/tables/all';
import { item } from '../../../content/tables/ids';
import { openViews } from '../testing';
import { ArenaLineupScript } from './script/ArenaLineupScript';
import views from './views';

test('a line-up tells the power that its heroes have now', async () => {
  await openViews(GeneralProxy, ArenaProxy);
  RefLoader.it.put(allTables());
  addViews(views);
  const generalId = item('hero/beilu');
  const grow = (value: number) => {
    const hero = { generalId, level: 10, star: 1, isSelect: true, devilFruit: 0, equipType: 0, skillIds: [] };
    const attrs2 = [{ key: EAttrType.power, value }];
    NetMgr.it.event(CmdCode.GeneralUpdateBc, { generals: [{ ...hero, attrs: [], displayAttrs: [], attrs2 }] });
  };
  grow(158_000);
  ArenaProxy.re.arenaVO = Object.assign(new ArenaVO(), { generals: [generalId] });
  const box = stage.addChild(new mui.ui.arena.ArenaLineupSubUI());
  UIUtil.regScript(box, ArenaLineupScript)!.flush(EFnId.Arena);
  expect(box.lblPower.text).toBe('15.8万');
  grow(175_000);
  expect(box.lblPower.text).toBe('17.5万');
});
