import { getItemIcon } from '#frame/tables/AssetsRefMgr';
import { mui } from '#mui';

/** Between a long number and the end of its ground. */
const margin = 10;

/** How much there is of something, or how much of all: what has been found, who has fallen. */
export class InsRes extends mui.ui.ins.InsResUI {
  private count = 0;
  private max = 0;

  /** An item, of which nothing has been found yet. */
  setItem(itemId: number): this {
    this.imgIcon.skin = getItemIcon(itemId);
    this.lblCount.text = `x${this.count}`;
    return this;
  }

  plusItemCount(count: number) {
    const { imgGround, lblCount } = this;
    this.count += count;
    lblCount.text = `x${this.count}`;
    imgGround.width = Math.max(imgGround.width, lblCount.x + lblCount.width + margin - imgGround.x);
  }

  setLootSkin(lootId: number): this {
    this.imgIcon.skin = `icon/loot/${lootId}.png`;
    return this;
  }

  setDeadNumUI(isBoss: boolean): this {
    this.imgIcon.skin = isBoss ? 'ui/main/insBoss.png' : 'ui/main/insMonster.png';
    return this;
  }

  setMax(max: number): this {
    this.max = max;
    return this;
  }

  updateNum(count: number): this {
    this.lblCount.text = `${count}/${this.max}`;
    return this;
  }
}
