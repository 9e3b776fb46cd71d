import { clock, Phase } from '../clock';
import { edgesOf } from '../controls/edges';
import { stage } from '../Stage';
import type { TextInput } from './TextInput';
import { lookOf } from './TextLook';
import { isSeen } from './TextSprite';

/** The page's own field over a text input that has the focus. It follows the input's place and scale. */
export class PageField {
  private element: HTMLInputElement | HTMLTextAreaElement;
  private place = '';
  private stopFollowing: () => void;

  /** None without a page. */
  static open(owner: TextInput): PageField | null {
    return stage.renderer ? new PageField(owner) : null;
  }

  private constructor(private owner: TextInput) {
    this.element = document.createElement(owner.multiline ? 'textarea' : 'input');
    const { element } = this;
    if (owner.password) element.setAttribute('type', 'password');
    const isNumber = owner.restrict === '0-9';
    if (isNumber) element.inputMode = 'numeric';
    element.autocomplete = owner.autofill;
    if (owner.autofill !== 'off') element.name = owner.autofill;
    element.setAttribute('aria-label', owner.prompt);
    element.autocapitalize = 'off';
    element.spellcheck = false;
    element.value = owner.text;
    element.style.cssText = styleFor(owner);
    element.addEventListener('input', this.onInput);
    element.addEventListener('compositionend', this.onComposed);
    element.addEventListener('keydown', this.onKey as EventListener);
    element.addEventListener('blur', this.onBlur);
    // Before the stage hears of the press: a button then finds the input done.
    window.addEventListener('pointerdown', this.onPress, true);
    this.stopFollowing = clock.each(Phase.Late, () => this.follow());
    document.body.append(element);
    this.follow();
    element.focus();
    if (isNumber) element.select(); // another one is written in its place
  }

  /** Also while a Chinese word is being composed, which the input does not know yet. */
  get hasText(): boolean {
    return this.element.value !== '';
  }

  write(text: string) {
    if (this.element.value !== text) this.element.value = text;
  }

  /** Returns the text with the word that is still being composed: phones compose each word, and somebody taps on. */
  close(): string {
    const { element } = this;
    const text = element.value;
    this.stopFollowing();
    window.removeEventListener('pointerdown', this.onPress, true);
    element.removeEventListener('compositionend', this.onComposed);
    element.remove();
    window.scrollTo(0, 0); // some phones leave the page shifted when their keyboard goes
    return text;
  }

  private onInput = (event: Event) => {
    if ((event as InputEvent).isComposing) this.owner.redraw();
    else this.owner.write(this.element.value);
  };

  private onComposed = () => this.owner.write(this.element.value);

  private onKey = (event: KeyboardEvent) => {
    // 229: the key belongs to a word that is being composed.
    if (this.owner.multiline || event.isComposing || event.keyCode === 229) return;
    if (event.key !== 'Enter' && event.key !== 'Tab') return;
    event.preventDefault();
    if (event.key === 'Enter') this.owner.enter();
    else this.owner.emit('tab'); // the page knows no field that could follow
  };

  private onBlur = () => this.owner.blur();

  private onPress = (event: Event) => {
    if (event.target !== this.element) this.owner.blur();
  };

  /** Puts the field where the input is drawn: all its lengths are design pixels, the rest is done by its transform. */
  private follow() {
    const { owner, element } = this;
    if (!isSeen(owner)) return owner.blur();
    const page = (stage.renderer!.canvas as HTMLCanvasElement).getBoundingClientRect();
    const scale = page.width / stage.width;
    const { left, top } = edgesOf(owner.frame);
    const start = owner.toGlobal({ x: -left, y: -top });
    const right = owner.toGlobal({ x: 1 - left, y: -top });
    const down = owner.toGlobal({ x: -left, y: 1 - top });
    const matrix = [right.x - start.x, right.y - start.y, down.x - start.x, down.y - start.y, start.x, start.y];
    const [a, b, c, d, x, y] = matrix.map(length => length * scale);
    const place = `matrix(${a},${b},${c},${d},${x + page.left},${y + page.top})`;
    if (place === this.place) return;
    this.place = place;
    element.style.transform = place;
  }
}

function styleFor(owner: TextInput): string {
  const { styling, width, height, multiline } = owner;
  const { fontSize, leading, color, align, letterSpacing } = styling;
  const frame = edgesOf(owner.frame);
  return [
    'position:fixed;left:0;top:0;margin:0;padding:0;outline:0;resize:none;background:none;transform-origin:0 0',
    // The frame is part of the field, so that a tap on it leaves the writer his focus.
    `border:solid transparent;border-width:${frame.top}px ${frame.right}px ${frame.bottom}px ${frame.left}px`,
    `width:${width}px;height:${height}px;color:${color};text-align:${align};letter-spacing:${letterSpacing}px`,
    `font:${lookOf(styling).cssFont}`,
    // The page puts half of the leading above the first line.
    multiline ? `line-height:${fontSize + leading}px;margin-top:${-Math.round(leading / 2) - 1}px` : '',
  ].join(';');
}
