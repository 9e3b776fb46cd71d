/*
 * Lays a node over the whole stage and stands a framed list on it, below or above its picker. Rows
 * take text and look from the picker when drawn. A click reports a row's index, or -1 beside the
 * list, to the callback. The node does not close itself; the callback's owner destroys it.
 */
import { Node } from '../Node';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { Button } from './Button';
import { Image } from './Image';
import { List } from './List';
import type { Picker } from './Picker';
import { partSkin } from './states';

/** Above windows and tips. */
const order = 9000;
const rim = 6;

/** The open list of a picker, above everything. A tap beside it closes it. */
export class PickerList extends Node {
  constructor(
    private readonly picker: Picker,
    /** -1: nothing was chosen. */
    private readonly chosen: (index: number) => void,
  ) {
    super();
    this.zOrder = order;
    this.size(stage.width, stage.height);
    this.addChild(this.makeList());
    stage.addChild(this);
  }

  private makeList(): Node {
    const { picker } = this;
    const { width, itemHeight } = picker;
    const rows = Math.min(picker.visibleNum, picker.items.length);
    const ground = new Image();
    ground.skin = partSkin(picker.skin, 'list') || picker.skin;
    ground.size(width, rows * itemHeight + 2 * rim);
    const { x, y } = picker.toGlobal({ x: 0, y: picker.height });
    // It opens upward when there is no room below. On a stage 800 high, a ground of 324 under a
    // picker 52 high that ends at 700 would reach 1024, so it starts at 700 - 52 - 324 = 324.
    const isRoom = y + ground.height <= stage.height;
    ground.position.set(x, isRoom ? y : Math.max(0, y - picker.height - ground.height));

    const list = new List();
    list.size(width - 2 * rim, rows * itemHeight);
    list.position.set(rim, rim);
    list.vScrollBarSkin = '';
    list.itemRender = Button;
    list.itemSize = () => itemHeight;
    list.renderHandler = (row: Button, index: number) => this.drawRow(row, index);
    list.mouseHandler = ({ type }, index) => type === 'click' && this.chosen(index);
    list.array = [...picker.items];
    list.selectedIndex = picker.selectedIndex;
    // Asks for a start half a view before the choice: with 6 rows and choice 10, item 7.
    list.scrollTo(picker.selectedIndex - Math.floor(rows / 2));
    ground.addChild(list);
    return ground;
  }

  private drawRow(row: Button, index: number) {
    const { picker } = this;
    // Set in both cases, so a row drawn earlier as the chosen one loses its mark.
    row.skin = index === picker.selectedIndex ? partSkin(picker.skin, 'row-on') : '';
    const { labelSize, labelFont, labelBold, labelStroke, labelColors, labelStrokeColor } = picker;
    Object.assign(row, { labelSize, labelFont, labelBold, labelStroke, labelColors, labelStrokeColor });
    row.label = picker.items[index];
  }

  override onPointer({ type, target }: PointerEvent) {
    if (type === 'click' && target === this) this.chosen(-1);
  }
}
