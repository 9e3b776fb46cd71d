import type { Node } from '../Node';
import type { PointerEvent } from '../Pointer';
import { registerClass } from '../scene/registry';
import { Box } from './Box';
import { Button } from './Button';
import { Selection } from './Selection';

/** What a tab bar hands on to the buttons that it makes. */
const looks = [
  'skin',
  'slice',
  'labelSize',
  'labelFont',
  'labelBold',
  'labelStroke',
  'labelColors',
  'labelStrokeColor',
  'labelPadding',
] as const;

/**
 * A bar of items of which one is chosen. Items are the children named "item0", "item1" and so on, or buttons made from
 * `labels`. The handler hears of every change, also to -1; the same index again, and a choice that it takes back, tell
 * nobody.
 */
export class Tab extends Box {
  declare skin: string;
  declare slice: string;
  declare labelSize: number;
  declare labelFont: string;
  declare labelBold: boolean;
  declare labelStroke: number;
  declare labelColors: string;
  declare labelStrokeColor: string;
  declare labelPadding: string | number;

  selectHandler: ((index: number) => void) | null = null;
  private gap = 0;
  private upright = false;
  readonly look: Record<string, unknown> = {};
  private readonly selection = new Selection();
  private made = '';

  get items(): Node[] {
    return this.nodes.filter(isItem).sort((one, other) => numberOf(one) - numberOf(other));
  }

  // ---- items

  /** Adds an item at the end. Without `automatic` it stays where the caller has put it. */
  addItem(item: Node, automatic = true): number {
    const { items } = this;
    const index = items.length ? numberOf(items.at(-1)!) + 1 : 0;
    item.name = `item${index}`;
    this.addChild(item);
    if (automatic) this.placeAfter(item, items.at(-1));
    return index;
  }

  removeItem(item: Node) {
    item.removeSelf();
    this.items.forEach((each, index) => {
      each.name = `item${index}`;
    });
    this.layout();
  }

  get labels(): string {
    return this.made;
  }

  /** Makes a button for each text: "one,two,three". */
  set labels(value: string) {
    this.made = value ?? '';
    for (const item of this.items) item.destroy();
    for (const label of this.made ? this.made.split(',') : []) {
      const button = new Button();
      Object.assign(button, this.look, { label });
      this.addItem(button);
    }
  }

  // ---- places

  get space(): number {
    return this.gap;
  }

  set space(value: number) {
    this.gap = value;
    this.layout();
  }

  get vertical(): boolean {
    return this.upright;
  }

  set vertical(value: boolean) {
    this.upright = value;
    this.layout();
  }

  /** Puts visible items one after another. Items that were moved by code stay until then. */
  layout() {
    let before: Node | undefined;
    for (const item of this.items) {
      if (!item.visible) continue;
      this.placeAfter(item, before);
      before = item;
    }
  }

  private placeAfter(item: Node, before?: Node) {
    if (this.upright) {
      const start = before ? before.y - before.pivotY * before.scaleY + before.displayHeight + this.gap : 0;
      item.y = start + item.pivotY * item.scaleY;
    } else {
      const start = before ? before.x - before.pivotX * before.scaleX + before.displayWidth + this.gap : 0;
      item.x = start + item.pivotX * item.scaleX;
    }
  }

  protected override onChildResized(item: Node) {
    super.onChildResized(item);
    if (this.made) this.layout(); // a picture has come, or a text has changed
  }

  protected override onChildAdded(item: Node) {
    if (!isItem(item)) return;
    item.on('click', this.onItemClick, this);
    if ('selected' in item) item.selected = numberOf(item) === this.selectedIndex;
  }

  protected override onChildRemoved(item: Node) {
    item.off('click', this.onItemClick, this);
  }

  // ---- choosing

  private onItemClick(event: PointerEvent) {
    this.selectedIndex = this.items.indexOf(event.currentTarget);
  }

  get selectedIndex(): number {
    return this.selection.index;
  }

  set selectedIndex(value: number) {
    this.selection.choose(
      value,
      () => this.showChoice(),
      index => this.selectHandler?.(index),
    );
  }

  private showChoice() {
    this.items.forEach((item, index) => {
      if ('selected' in item) item.selected = index === this.selectedIndex;
    });
  }
}

for (const name of looks)
  Object.defineProperty(Tab.prototype, name, {
    get(this: Tab) {
      return this.look[name];
    },
    set(this: Tab, value: unknown) {
      this.look[name] = value;
      if (this.labels) for (const item of this.items) Object.assign(item, { [name]: value });
    },
  });

const isItem = (node: Node) => /^item\d+$/.test(node.name);
const numberOf = (item: Node) => Number(item.name.slice(4));

registerClass('Tab', Tab);
