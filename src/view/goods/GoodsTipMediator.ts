import type { Button } from '#engine/controls/Button';
import { generTag } from '#frame/enums/maps';
import { QualityColor } from '#frame/settings/colors';
import { GameSetting } from '#frame/settings/GameSetting';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { GoodsAction, GoodsTip } from '#items/item/goodsTips';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { FnUtils } from '#player/fn/FnUtils';
import { net } from '#protocol';
import { FnCell3 } from '../fn/FnCell3';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GoodsTipMediator: GoodsTip;
  }
}

const margin = 20;
const mostWays = 6;

/** Tells about an item: what it is, where it can be had, and what can be done with it. It is as high as that takes. */
export class GoodsTipMediator extends BaseMediator<mui.ui.goods.GoodsTipUI, GoodsTip> {
  static readonly NAME = 'GoodsTipMediator';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.goods.GoodsTipUI();
  }

  private get tip(): GoodsTip {
    return this._args;
  }

  onInitUI() {
    const { view } = this;
    const { goods, actions = [] } = this.tip;
    GoodsUtils.regVOCtrlScript(view.grid, goods);
    view.grid.setNum(0);
    view.lbName.text = goods.getName();
    view.lbName.color = QualityColor[goods.getQuality()];
    view.lbDesc.text = goods.getDesc();
    this.showRole(goods);
    const about = view.lbDesc.parent!;
    const end = about.y + view.lbDesc.y + view.lbDesc.height + margin;
    const page = this.showWays(end) + margin;
    const buttons = actions.length ? 84 : 0;
    view.imgPage.bottom = 30 + buttons;
    view.height = page + 30 + buttons;
    this.showActions(actions);
  }

  override onReopen() {
    this.onInitUI();
  }

  /** Shards tell what the hero is good at. */
  private showRole({ refId, type }: ItemVO) {
    const { boxTag, lbTag, lbDesc } = this.view;
    const hero = type === net.CmdItemType.general_debris ? GeneralRefMgr.it.getGeneralRef(refId) : null;
    boxTag.visible = !!hero;
    lbTag.text = generTag[hero?.tag ?? 0] ?? '';
    lbDesc.y = boxTag.y + (hero ? boxTag.height + 10 : 0);
  }

  /** Returns where they end. */
  private showWays(top: number): number {
    const { obtainList, lbWays } = this.view;
    const { goods } = this.tip;
    const ids = GameSetting.hideRecharge ? [] : (goods.getObtainIds() ?? []).map(entry => entry.split('_')[1]);
    const ways = FnUtils.getFnsByObtainIds(ids);
    lbWays.visible = obtainList.visible = ways.length > 0;
    if (!ways.length) return top;
    lbWays.y = top;
    obtainList.y = top + 40;
    obtainList.itemRender = FnCell3;
    obtainList.renderHandler = (cell: FnCell3, index) => cell.setData(ways[index]);
    obtainList.array = ways;
    obtainList.height = 76 * Math.min(ways.length, mostWays);
    return obtainList.y + obtainList.height;
  }

  private showActions(actions: readonly GoodsAction[]) {
    const { btnList } = this.view;
    btnList.repeatX = Math.max(1, actions.length);
    btnList.renderHandler = (button: Button, index) => {
      const { label, isBlue } = actions[index];
      Object.assign(button, { label, varName: label, skin: isBlue ? AssetsRefMgr.BtnBlue : AssetsRefMgr.BtnYellow });
      button.labelStrokeColor = isBlue ? '#00104d' : '#4d1000';
    };
    btnList.mouseHandler = ({ type }, index) => {
      if (type !== 'click') return;
      actions[index].run();
      this.destroy();
    };
    btnList.array = [...actions];
    UIUtil.setListSize(btnList);
  }

  override onClose() {
    this.tip.goods.recycleSelf();
  }
}
