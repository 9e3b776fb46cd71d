import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';

const [enough, missing] = ['#06ff00', '#fc3a3a'];

/** What somebody on the map asks for, and whether the player has it. */
export class SceneTaskScript extends SMediator<mui.ui.map.SceneTaskUI> {
  static override readonly NAME = '#SceneTaskScript';
  private item: ItemVO | null = null;
  /** Something else must be done first: having enough is not all. */
  isLocked = () => false;

  get vo(): ItemVO | null {
    return this.item;
  }

  protected override reactions(): Reactions {
    return { [NotifyName.ItemRefresh]: () => this.colour() };
  }

  flush(cost = '') {
    if (!cost) return;
    this.item = ItemFactory.it.key2Item(cost);
    if (!this.item) return;
    this.view.imgItem.skin = this.item.getIcon();
    this.view.lblCount.text = String(this.item.count);
    this.colour();
  }

  itemEnough(): boolean {
    return !!this.item && this.item.getBagCount() >= this.item.count;
  }

  colour() {
    const { imgGreen, imgRed, imgTick, lblCount } = this.view;
    const isEnough = this.itemEnough();
    imgGreen.visible = isEnough;
    imgTick.visible = isEnough && !this.isLocked();
    imgRed.visible = !isEnough;
    lblCount.color = isEnough ? enough : missing;
  }
}
