import type { Node } from '#engine/Node';
import { NotifyName } from '#frame/names/NotifyName';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { tran } from '#frame/texts/translate';
import { SMediator } from '#frame/window/SMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import type { mui } from '#mui';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';

/** Whether the crew get up where they fell, for a price, or leave. Some places only let them leave. */
export class BoxRebirthScript extends SMediator<mui.ui.result.BoxRebirthUI & Node> {
  static override readonly NAME = '#BoxRebirthScript';
  private cost: ItemVO | null = null;
  /** Nobody pays twice for a hasty tap. */
  private isAsking = false;

  override onRegister() {
    const { btnRevive, btnWaive, btnQuit } = this.view;
    btnRevive.on('click', this.revive, this);
    for (const button of [btnWaive, btnQuit]) button.on('click', this.waive, this);
  }

  flush(sceneId: number, showRevive = true) {
    const { boxRevive, btnRevive, btnWaive, btnQuit, imgCost, lblCost } = this.view;
    const canRevive = showRevive && SceneRefMgr.it.sceneCanRebirth(sceneId);
    this.cost = canRevive ? ItemFactory.it.key2Item(GlobalRefMgr.it.ref.rebirthCost) : null;
    imgCost.skin = this.cost?.getIcon() ?? '';
    lblCost.text = this.cost ? String(this.cost.count) : tran('复活');
    for (const part of [boxRevive, btnRevive, btnWaive]) part.visible = canRevive;
    btnQuit.visible = !canRevive;
    if (SceneRefMgr.it.sceneRebirthPos(sceneId)) btnWaive.label = btnQuit.label = '回登陆点';
  }

  private revive() {
    if (this.isAsking || (this.cost && !GoodsUtils.goodsCheck(this.cost))) return;
    this.isAsking = true;
    const end = () => void (this.isAsking = false);
    SceneProxy.re.sendRebirthReq().then(end, end);
  }

  private waive() {
    this.sendNotification(NotifyName.MapRebirthWaive);
  }
}
