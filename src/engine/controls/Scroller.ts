import type { PointerEvent } from '../Pointer';
import { Box } from './Box';
import { Clip } from './Clip';
import { ScrollBar } from './ScrollBar';
import { ScrollContent } from './ScrollContent';
import { Scrolling } from './Scrolling';

/** The base of Panel and List: a content that scrolls in the directions that have a scroll bar. */
export abstract class Scroller extends Box {
  readonly content = new ScrollContent();
  private readonly clip = new Clip();
  private room = 0;
  protected across: ScrollBar | null = null;
  protected down: ScrollBar | null = null;
  private readonly scrolling = new Scrolling(
    this,
    () => this.hScrollBar,
    () => this.vScrollBar,
  );

  constructor() {
    super();
    super.addChild(this.clip); // one by one: pixi hands several to this.addChild, which fills the content
    super.addChild(this.content);
    this.clipsContent = true;
  }

  /** Whether the content ends at this node's edges. One that fills the screen is drawn faster without. */
  set clipsContent(value: boolean) {
    if (value === this.content.cut) return;
    this.content.cut = value;
    this.clip.visible = value;
    this.content.mask = value ? this.clip : null;
  }

  /** So far beyond the edges everything is still shown. */
  protected set clipRoom(value: number) {
    if (value === this.room) return;
    this.room = value;
    this.fitClip();
  }

  private fitClip() {
    this.clip.position.set(-this.room, -this.room);
    this.clip.fit(this.width + 2 * this.room, this.height + 2 * this.room);
  }

  /** The content has been moved by a scroll bar. */
  protected abstract onScroll(): void;

  // ---- scroll bars: '' scrolls without drawing one, null does not scroll

  get vScrollBarSkin(): string | null {
    return this.down?.skin ?? null;
  }

  set vScrollBarSkin(skin: string | null) {
    this.down = this.changeBar(this.down, skin, true);
    this.onBars();
  }

  get hScrollBarSkin(): string | null {
    return this.across?.skin ?? null;
  }

  set hScrollBarSkin(skin: string | null) {
    this.across = this.changeBar(this.across, skin, false);
    this.onBars();
  }

  get vScrollBar(): ScrollBar | null {
    return this.down;
  }

  get hScrollBar(): ScrollBar | null {
    return this.across;
  }

  private changeBar(present: ScrollBar | null, skin: string | null | undefined, vertical: boolean): ScrollBar | null {
    if (skin === null || skin === undefined) {
      present?.destroy();
      return null;
    }
    const bar = present ?? this.makeBar(vertical);
    bar.skin = skin;
    return bar;
  }

  private makeBar(vertical: boolean): ScrollBar {
    const bar = new ScrollBar();
    bar.vertical = vertical;
    bar.zOrder = 1;
    Object.assign(bar, vertical ? { right: 0, top: 0, bottom: 0 } : { bottom: 0, left: 0, right: 0 });
    bar.on('move', this.onScroll, this);
    super.addChild(bar);
    return bar;
  }

  /** A scroll bar has come or gone. */
  protected onBars() {}

  // ---- finger and wheel; scroll bars still work by code when they are off

  get touchScroll(): boolean {
    return this.scrolling.touch;
  }

  set touchScroll(value: boolean) {
    this.scrolling.touch = value;
  }

  get wheelScroll(): boolean {
    return this.scrolling.wheel;
  }

  set wheelScroll(value: boolean) {
    this.scrolling.wheel = value;
  }

  override onPointer(event: PointerEvent) {
    this.scrolling.hear(event);
  }

  protected override onResize() {
    super.onResize();
    this.fitClip();
    this.content.size(this.hasOwnWidth ? this.width : Number.NaN, this.hasOwnHeight ? this.height : Number.NaN);
  }
}
