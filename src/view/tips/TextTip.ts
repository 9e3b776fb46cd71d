import { clock } from '#engine/clock';
import { stage } from '#engine/Stage';
import { HtmlText } from '#engine/text/HtmlText';
import { quartOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { mui } from '#mui/early';
import { riseTime, Tip } from './Tip';

/** Longer texts need a wider ground. */
const longest = 562;
/** On a ground of at least this width there is more to read. */
const wideGround = 400;

/** Whoever has had so long a look needs no more when there is something new; ms. */
const readingTime = 400;
/** Where the crew's power stands while it changes, from its middle. */
const power = { y: 404, room: 50 };

/** One line of text on a dark ribbon. */
export class TextTip extends Tip<mui.ui.tips.TextTipUI> {
  readonly ui = new mui.ui.tips.TextTipUI();
  text = '';
  /** The crew's power is to be seen as well, and needs its place. */
  isCrowded = false;
  private begun = 0;
  private goal = 0;
  private readonly groundWidth = this.ui.imgBg.width;
  private html: HtmlText | null = null;
  private done = () => {};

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
    this.begun = clock.now;
    this.goal = 0.2 * this.stageHeight + index * this.ui.height;
    while (this.isCrowded && this.coversPower) this.goal += this.ui.height;
    this.done = done;
    this.rise(this.goal, this.pause, 1000, done);
  }

  /** The power has come after it: it stops below, instead of passing over the figures. */
  giveRoom() {
    while (this.coversPower) this.goal += this.ui.height;
    stopTweens(this.ui);
    this.moveAndFade({ y: this.goal, alpha: 1 }, riseTime, quartOut, this.pause, 1000, this.done);
  }

  private get pause(): number {
    return this.ui.imgBg.width >= wideGround ? 1500 : 800;
  }

  get coversPower(): boolean {
    return Math.abs(this.goal - power.y) < power.room;
  }

  override onRecycle() {
    super.onRecycle();
    this.text = this.ui.lblTip.text = '';
    this.html?.destroy();
    this.html = null;
    this.ui.imgBg.width = this.groundWidth;
  }
}
