import { host } from '#engine/host';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { showFigure } from './showFigure';

/** Around the feet. */
export interface CollisionBox {
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface Figure {
  refId: number;
  asset: number;
  /** Instead of standing idle. */
  animation?: string;
  size: CollisionBox;
}

export const sides = ['x', 'y', 'w', 'h'] as const;
export const keyOf = (box: CollisionBox) => sides.map(side => box[side]).join('#');

const storageKey = 'GmSpineItem';

/** One figure, and the box in which it can be hit. The numbers may be changed, kept and put into another. */
export class GmSpineItem extends mui.ui.test.GmSpineItemUI {
  private hitBox: CollisionBox = { x: 0, y: 0, w: 0, h: 0 };

  constructor() {
    super();
    for (const field of this.fields) field.on('blur', this.readFields, this);
    this.boxSize.on('doubleclick', () => this.box.scale.set(this.box.scaleX === 1 ? 0.5 : 1));
    this.btnExport.on('click', () => {
      const key = keyOf(this.hitBox);
      host.storage.set(storageKey, key);
      void StrUtil.toClipboard(key);
    });
    this.btnInput.on('click', () => this.write((host.storage.get(storageKey) ?? '').split('#').map(Number)));
  }

  private get fields() {
    return [this.tiX, this.tiY, this.tiW, this.tiH];
  }

  setData({ refId, asset, animation, size }: Figure) {
    this.hitBox = size;
    this.box.scale.set(1);
    this.lblId.text = refId;
    showFigure(this.boxSk, asset, 'GmSpineView', animation);
    this.write(sides.map(side => size[side]));
  }

  private write(numbers: number[]) {
    if (numbers.length < 4 || numbers.some(Number.isNaN)) return;
    this.fields.forEach((field, index) => {
      field.text = numbers[index];
    });
    this.readFields();
  }

  private readFields() {
    this.fields.forEach((field, index) => {
      this.hitBox[sides[index]] = Number(field.text) || 0;
    });
    const { x, y, w, h } = this.hitBox;
    this.boxSize.position.set(this.boxSk.x + x, this.boxSk.y + y);
    this.boxSize.size(w, h);
  }
}
