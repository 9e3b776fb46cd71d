import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { mui } from '#mui';

/** Of more tabs than these, players scroll the bar; fewer share it. */
const mostInSight = 6;
const [bar, gap, usualWidth, widest] = [570, 8, 116, 170];

/** The tab of a function, with its picture. Pooled. */
export class TabFnItem extends mui.ui.common.TabFnItemUI {
  clickHandler: (() => void) | null = null;

  static createFromObjPool(): TabFnItem {
    const item = ObjPool.it.getUIObj(TabFnItem);
    item.on('click', item.onClick, item);
    return item;
  }

  /** One of so many. */
  set among(count: number) {
    if (count <= mostInSight) this.room = Math.min(widest, Math.floor((bar + gap) / count) - gap);
  }

  private set room(width: number) {
    this.width = this.btn.width = width;
    this.imgIcon.x = (width - this.imgIcon.width) / 2;
    this.lblName.fontSize = width < 100 ? 18 : 20; // four letters fit
  }

  init(index: number, skin: string, name: string): this {
    this.room = usualWidth;
    this.name = `item${index}`;
    this.imgIcon.skin = skin;
    this.lblName.text = name;
    this.imgIcon.name = name;
    return this;
  }

  getName(): string {
    return this.imgIcon.name;
  }

  getIcon(): string {
    return this.imgIcon.skin;
  }

  get selected(): boolean {
    return this.btn.selected;
  }

  set selected(value: boolean) {
    this.btn.selected = value;
    Object.assign(this.lblName, value ? { color: '#fdff7d', stroke: 4 } : { color: '#4b4b4b', stroke: 0 });
  }

  private onClick() {
    if (this.selected) return;
    this.selected = true;
    this.clickHandler?.();
  }

  onRecycle() {
    ResetUIUtil.offEvents(this).reset(this);
    this.selected = false;
    this.clickHandler = null;
  }

  override destroy() {
    ObjPool.it.recycleUIObj(this);
  }
}
