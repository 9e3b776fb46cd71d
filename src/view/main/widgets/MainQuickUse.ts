import { NotifyName } from '#frame/names/NotifyName';
import { QualityColor } from '#frame/settings/colors';
import { SMediator } from '#frame/window/SMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { QuickUseMgr } from '#items/item/QuickUseMgr';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { fitText } from '../../common/fitText';

/** Offers what is new in the bag, one thing after the other. */
export class MainQuickUse extends SMediator<mui.ui.main.widgets.MainQuickUseUI> {
  static override readonly NAME = 'MainQuickUse';

  private _id = 0;

  override onRegister() {
    const { btnUse, btnClose } = this.view;
    btnUse.on('click', () => {
      const goods = this.view.uiItem.dataSource;
      if (this._id && goods) this.sendNotification(NotifyName.ItemUse, { goods });
    });
    btnClose.on('click', () => {
      QuickUseMgr.it.removeItem(this._id);
      this.flush();
    });
  }

  flush() {
    this._id = QuickUseMgr.it.getItem() ?? 0;
    if (!this._id) return this.close();
    const item = ItemFactory.it.refId2Item(this._id);
    item.count = item.getBagCount();
    if (item.count <= 0) {
      QuickUseMgr.it.removeItem(this._id);
      return this.close();
    }
    const { uiItem, lblName } = this.view;
    GoodsUtils.regVOCtrlScript(uiItem, item, true);
    fitText(lblName, item.getName(), lblName.width);
    lblName.color = QualityColor[item.getQuality()];
  }

  private close() {
    this.sendNotification(NotifyName.MainViewDestroyDynamicUI, 'mainQuickUse');
  }

  protected override reactions(): Reactions {
    return { [NotifyName.ItemRefresh]: ({ refId }) => refId === this._id && this.flush() };
  }
}
