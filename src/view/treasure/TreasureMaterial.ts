import { NotifyName } from '#frame/names/NotifyName';
import { QualityColor } from '#frame/settings/colors';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { TreasureProxy } from '#hero/treasure/TreasureProxy';
import { limitsOf, type MaterialLimit } from '#hero/treasure/TreasureRefMgr';
import type { TreasureVO } from '#hero/treasure/TreasureVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { pay } from '../common/pay';

/** A material: how much of it the treasure has got, and what that gives. */
class TreasureMaterialItem extends mui.ui.treasure.TreasureMaterialItemUI {
  private meal = { treasure: 0, refId: 0 };

  constructor() {
    super();
    this.btnUse.on('click', () => this.feed());
  }

  update({ refId, most }: MaterialLimit, treasure: TreasureVO) {
    this.meal = { treasure: treasure.refId, refId };
    const item = ItemFactory.it.refId2Item(refId);
    const { count } = treasure.getMaterial(refId);
    const held = item.getBagCount();
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.ref2Item(refId, held), true, false);
    Object.assign(this.lblName, { text: item.getName(), color: QualityColor[item.getQuality()] });
    this.prog.value = count / most;
    this.lblProg.text = `${count}/${most}`;
    const isFull = count >= most;
    this.btnUse.visible = !isFull;
    this.btnUse.gray = !held;
    RPMgr.setIcon(!isFull && held > 0, this.btnUse);
    this.lblMax.visible = isFull;
    this.lblMax.text = most < treasure.getMaterialMaxLimit(refId) ? '请提升宝物星级' : '达到上限';
    const [gain] = AttrUtil.getPropDescArr2(treasure.getMaterialAttr(refId));
    this.lblAttr.text = gain ? `${gain[0]} ${gain[1]}` : '';
  }

  private feed() {
    const { treasure, refId } = this.meal;
    const unit = { refId, count: 1 };
    void pay(this.btnUse, ItemFactory.it.ref2Item(refId, 1), () =>
      TreasureProxy.re.sendTreasureMaterial(treasure, unit),
    );
  }
}

/** What the player's treasure likes, a piece a tap. */
export class TreasureMaterial extends SubMediator<mui.ui.treasure.TreasureMaterialUI, number> {
  static readonly NAME = 'TreasureMaterial';

  init() {
    this.viewComponent = new mui.ui.treasure.TreasureMaterialUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TreasureMaterial]: () => this.show(),
      [NotifyName.TreasureSwitch]: refId => {
        this.args = refId;
        this.show();
      },
    };
  }

  onInitUI() {
    this.view.list.itemRender = TreasureMaterialItem;
  }

  override byTabChanged() {
    this.show();
  }

  private show() {
    const { list } = this.view;
    const treasure = TreasureProxy.re.getVO(this._args);
    if (!treasure) return;
    list.renderHandler = (row: TreasureMaterialItem, index) => row.update(list.getItem(index), treasure);
    list.array = limitsOf(treasure.getStarRef());
  }
}
