import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { GoodsCostScript } from './GoodsCostScript';

/** Costs side by side. The node's data is their list; `flush` shows it. */
export class GoodsCostListScript extends SMediator {
  static override NAME = '#GoodsCostListScript';

  get costList(): readonly ItemVO[] {
    return (this.node.dataSource as ItemVO[] | undefined) ?? [];
  }

  override onRegister() {
    this.flush();
  }

  flush() {
    const { node, costList } = this;
    while (node.nodes.length < costList.length) node.addChild(new mui.ui.common.GoodsCostUI());
    while (node.nodes.length > costList.length) node.nodes[0].destroy();
    node.nodes.forEach((child, index) => {
      child.dataSource = costList[index];
      UIUtil.regScriptFlush(child, GoodsCostScript);
    });
  }
}
