import { clock } from '#engine/clock';
import { stage } from '#engine/Stage';
import { HtmlText } from '#engine/text/HtmlText';
import { mui } from '#mui/early';
import { riseTime, Tip } from './Tip';

/** Longer texts need a wider ground. */
const longest = 562;
/** On a ground of at least this width there is more to read. */
const wideGround = 400;

/** Whoever has had so long a look needs no more when there is something new; ms. */
const readingTime = 400;
/** Where the crew's power stands while it changes, from its middle. */
const power = { y: 404, room: 46 };

/** One line of text on a dark ribbon. */
export class TextTip extends Tip<mui.ui.tips.TextTipUI> {
  readonly ui = new mui.ui.tips.TextTipUI();
  text = '';
  /** The crew's power is to be seen as well, and needs its place. */
  isCrowded = false;
  private begun = 0;
  private readonly groundWidth = this.ui.imgBg.width;
  private html: HtmlText | null = null;

  setText(text: string, isHtml = false) {
    this.text = text;
    const { lblTip, imgBg } = this.ui;
    lblTip.visible = !isHtml;
    const width = isHtml ? this.writeHtml(text) : this.write(text);
    if (width > longest) imgBg.width = width + 2 * lblTip.fontSize;
  }

  private write(text: string): number {
    const { lblTip } = this.ui;
    lblTip.width = Number.NaN;
    lblTip.text = text;
    // What no screen could show becomes smaller.
    lblTip.width = Math.min(lblTip.textWidth, stage.width - 2 * lblTip.fontSize);
    return lblTip.width;
  }

  private writeHtml(text: string): number {
    const { lblTip } = this.ui;
    const { font, fontSize, color, stroke, strokeColor } = lblTip;
    this.html ??= this.ui.addChild(new HtmlText());
    const look = { font, fontSize, color, stroke, strokeColor, height: fontSize, wordWrap: false };
    Object.assign(this.html, look, { innerHTML: text, y: lblTip.y - 2 });
    const width = this.html.contextWidth;
    this.html.x = Math.floor((this.ui.width - width) / 2);
    return width;
  }

  get isRead(): boolean {
    return clock.now - this.begun > riseTime + readingTime;
  }

  play(index: number, done: () => void) {
    const pause = this.ui.imgBg.width >= wideGround ? 1500 : 800;
    let y = 0.2 * this.stageHeight + index * this.ui.height;
    while (this.isCrowded && Math.abs(y - power.y) < power.room) y += this.ui.height;
    this.begun = clock.now;
    this.rise(y, pause, 1000, done);
  }

  override onRecycle() {
    super.onRecycle();
    this.text = this.ui.lblTip.text = '';
    this.html?.destroy();
    this.html = null;
    this.ui.imgBg.width = this.groundWidth;
  }
}
