import type { Node } from '../Node';
import { registerClass } from '../scene/registry';
import { HBox } from './HBox';
import { Image } from './Image';
import { partSkin } from './states';

/**
 * A row of pictures by a text: "110" shows two stars, and the "-off" picture for a third. With a height of its own the
 * clip makes them that high. Other children follow them.
 */
export class StarClip extends HBox {
  private path = '';
  private signs = '';
  private readonly stars: Image[] = [];

  constructor() {
    super();
    this.align = 'middle';
  }

  get skin(): string {
    return this.path;
  }

  set skin(value: string) {
    this.path = value ?? '';
    this.show();
  }

  get value(): string {
    return this.signs;
  }

  set value(value: string | number) {
    this.signs = String(value ?? '');
    this.show();
  }

  private show() {
    while (this.stars.length > this.signs.length) this.stars.pop()!.destroy();
    for (let index = 0; index < this.signs.length; index++) {
      const star = (this.stars[index] ??= this.addChildAt(new Image(), index));
      star.skin = this.signs[index] === '0' ? partSkin(this.path, 'off') : this.path;
      this.fitStar(star);
    }
  }

  private fitStar(star: Image) {
    if (!star.texture || !this.hasOwnHeight) return;
    star.size((star.texture.width * this.height) / star.texture.height, this.height);
  }

  protected override onResize() {
    for (const star of this.stars) this.fitStar(star);
    super.onResize();
  }

  protected override onChildResized(child: Node) {
    if (this.stars.includes(child as Image)) this.fitStar(child as Image); // its picture has come
    super.onChildResized(child);
  }
}

registerClass('StarClip', StarClip);
