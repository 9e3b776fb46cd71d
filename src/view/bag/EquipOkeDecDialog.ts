import type { List } from '#engine/controls/List';
import { EEquipDecType } from '#frame/enums/client';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { EquipRefMgr } from '#hero/equip/EquipRefMgr';
import { BagProxy } from '#items/bag/BagProxy';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { askForEquipRoom } from './askForEquipRoom';
import { EquipBtnItem } from './EquipBtnItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EquipOkeDecDialog: undefined;
  }
}

/** Takes all spare equipment of the chosen kinds apart. */
export class EquipOkeDecDialog extends BaseMediator<mui.ui.bag.EquipOkeDecDialogUI> {
  static readonly NAME = 'EquipOkeDecDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.bag.EquipOkeDecDialogUI();
  }

  onInitUI() {
    const { listSteps, listOrder, listType, listArea, btnDec } = this.view;
    const { it: refs } = EquipRefMgr;
    BagProxy.re.initEquipDecVO();
    this.fill(listSteps, EEquipDecType.Steps, refs.getAllSteps());
    this.fill(listOrder, EEquipDecType.Order, refs.getAllOrder());
    this.fill(listType, EEquipDecType.GeneralType, refs.getAllGeneralTypes());
    this.fill(listArea, EEquipDecType.Area, refs.getAllArea());
    btnDec.on('click', () => this.decompose());
  }

  private fill(list: List, kind: EEquipDecType, values: readonly number[]) {
    list.itemRender = EquipBtnItem;
    list.renderHandler = (cell: EquipBtnItem, index: number) => cell.setData(kind, values[index]);
    list.array = [...values];
  }

  private decompose() {
    const ids = BagProxy.re.getEquipDecVO()?.getServerDecEquipIds() ?? [];
    if (!ids.length) return UIUtil.showTips(Lang.x19);
    void spend(this.view.btnDec, async () => {
      await EquipProxy.re.sendEquipSplit(ids);
      this.destroy();
      await askForEquipRoom();
    });
  }
}
