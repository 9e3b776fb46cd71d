import { clock } from '#engine/clock';
import { Script } from '#engine/Script';
import type { Align } from '#engine/text/flow';
import type { HtmlText } from '#engine/text/HtmlText';
import { type MarkupNode, parseMarkup, plainText } from '#engine/text/markup';
import { FontMgr } from '#frame/fonts/FontMgr';
import { Color } from '#frame/settings/colors';
import { HtmlUtil } from '#frame/ui/HtmlUtil';

const usualDelay = 100;

/** Styles a text with markup, and writes it letter by letter. */
export class HTMLDivScript extends Script {
  font = FontMgr.font;
  fontSize = FontMgr.size;
  color: string = Color.Yellow;
  align: Align = 'left';
  valign: 'top' | 'middle' | 'bottom' = 'top';
  wordWrap = false;
  leading = FontMgr.leading;
  letterSpacing = 0;
  stroke = FontMgr.stroke;
  strokeColor: string = Color.Brown;
  innerHTML = '';

  private delay = usualDelay;
  private text = '';
  private parts: MarkupNode[] = [];
  /** Ends the present reveal; true when it is complete. */
  private finish: ((complete: boolean) => void) | null = null;

  private get html(): HtmlText {
    return this.node as HtmlText;
  }

  protected override onAwake() {
    const { html, font, fontSize, color, align, valign, wordWrap, leading, letterSpacing } = this;
    Object.assign(html, { font, fontSize, color, align, valign, wordWrap, leading, letterSpacing });
    if (this.stroke > 0) Object.assign(html, { stroke: this.stroke, strokeColor: this.strokeColor });
    if (this.innerHTML) html.innerHTML = this.innerHTML;
  }

  setHtml(text: string) {
    this.innerHTML = text;
    this.html.innerHTML = text;
  }

  getHtml(): string {
    return this.innerHTML;
  }

  get contextWidth(): number {
    return this.html.contextWidth;
  }

  get contextHeight(): number {
    return this.html.contextHeight;
  }

  // ---- letter by letter

  initAni(text: string, delay?: number) {
    this.text = text;
    this.parts = parseMarkup(text);
    if (delay !== undefined) this.delay = delay;
  }

  /** Resolves with true after the last letter's time, with false when something ends it earlier. */
  play(): Promise<boolean> {
    this.cancel();
    if (!this.text) return Promise.resolve(true);
    const steps = stepsOf(this.parts, this.color);
    return new Promise(resolve => {
      this.finish = resolve;
      this.showNext(steps, 0);
    });
  }

  private showNext(steps: readonly string[], index: number) {
    if (index >= steps.length) return this.cancel(true);
    this.html.innerHTML = steps[index];
    clock.once(this.delay, this, this.showNext, steps, index + 1);
  }

  /** The whole text at once. */
  playEnd() {
    this.cancel();
    if (this.node && !this.node.destroyed) this.html.innerHTML = this.text;
  }

  playBy(text: string, skip = false, delay?: number): Promise<boolean> {
    this.initAni(text, delay);
    if (!skip) return this.play();
    this.playEnd();
    return Promise.resolve(true);
  }

  clearAni() {
    this.initAni('', usualDelay);
    this.playEnd();
  }

  private cancel(complete = false) {
    clock.clear(this, this.showNext);
    const { finish } = this;
    this.finish = null;
    finish?.(complete);
  }

  protected override onDestroy() {
    this.cancel();
  }
}

/** What is to be read after each letter. Elements keep their colour; black ones, and bare text, take the usual one. */
function stepsOf(parts: readonly MarkupNode[], usual: string): string[] {
  const steps: string[] = [];
  let before = '';
  for (const part of parts) {
    const words = plainText([part]);
    if (part.tag === 'br' || !words) {
      before += HtmlUtil.br();
      continue;
    }
    const own = part.style.color;
    const color = !own || own === Color.Black ? usual : own;
    const letters = [...words];
    const colored = (count: number) => HtmlUtil.color(HtmlUtil.escape(letters.slice(0, count).join('')), color);
    letters.forEach((_, index) => void steps.push(before + colored(index + 1)));
    before += colored(letters.length);
  }
  return steps;
}
