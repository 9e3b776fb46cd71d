import { Sprite, Texture } from 'pixi.js';
import { Node } from '../Node';
import { registerClass } from '../scene/registry';
import { Clip } from './Clip';

/** A container that can have a background colour and cut off what sticks out. Without a size it has that of its content. */
export class Box extends Node {
  private color = '';
  private ground: Sprite | null = null;
  private clipping: Clip | null = null;
  private passingOn = false;

  get bgColor(): string {
    return this.color;
  }

  /** '' is none. */
  set bgColor(value: string) {
    this.color = value;
    if (!value) {
      this.ground?.destroy();
      this.ground = null;
      return;
    }
    this.ground ??= super.addChildAt(new Sprite(Texture.WHITE), 0); // a panel's own addChildAt fills its content
    this.ground.tint = value;
    this.fit();
  }

  override get clips(): boolean {
    return !!this.clipping;
  }

  override set clips(value: boolean) {
    if (value === this.clips) return;
    if (value) this.mask = this.clipping = super.addChildAt(new Clip(), 0);
    else {
      this.mask = null;
      this.clipping?.destroy();
      this.clipping = null;
    }
    this.fit();
  }

  private fit() {
    this.clipping?.fit(this.width, this.height);
    this.ground?.setSize(this.width, this.height);
  }

  protected override onResize() {
    this.fit();
  }

  protected override onChildResized(_child: Node) {
    if (this.passingOn || (this.hasOwnWidth && this.hasOwnHeight)) return;
    this.passingOn = true; // children on our edges may change their size in turn
    this.resized();
    this.passingOn = false;
  }
}

registerClass('Box', Box);
