import { edgesOf } from '../controls/edges';
import { logger } from '../log';
import type { PointerEvent } from '../Pointer';
import { registerClass } from '../scene/registry';
import type { Flow } from './flow';
import { Label } from './Label';
import { translated } from './language';
import { lettersOf } from './measure';
import { PageField } from './PageField';
import type { TextStyle } from './TextLook';

const nothing: Flow = { lines: [], width: 0, height: 0 };

/**
 * A text that people write. Tapped, it gets the focus, and a real field of the page lies over it, so that phones show
 * their keyboard and Chinese can be written. Emits 'focus', 'input' at each change, 'enter', 'tab', 'change' when the
 * changed text is done, 'blur'; setting `text` emits nothing.
 */
export class TextInput extends Label {
  private value = '';
  private valueAtFocus = '';
  private field: PageField | null = null;
  private isFocused = false;
  private hint = '';
  private hintColor = '#888888';
  private isSecret = false;
  private hasLines = false;
  private allowed = '';
  private forbidden: RegExp | null = null;
  /** Of the text, in characters; 0 is as many as one likes. */
  maxChars = 0;
  /** What the browser may remember and fill in, by its words for `autocomplete`. */
  autofill: 'off' | 'username' | 'current-password' = 'off';
  /** Off: it can only be read. */
  editable = true;
  /** How far the frame around it reaches beyond the text, "left,top,right,bottom": it is tapped there as well. */
  frame: string | number = 0;

  constructor() {
    super();
    this.overflow = 'hidden';
    this.valign = 'middle';
  }

  override get text(): string {
    return this.value;
  }

  override set text(value: string | number) {
    const text = this.clean(String(value ?? ''));
    if (text === this.value) return;
    this.value = text;
    this.field?.write(text);
    this.changed(true);
  }

  /** Shown while there is no text. */
  get prompt(): string {
    return this.hint;
  }

  set prompt(value: string) {
    this.hint = translated(value ?? '');
    this.changed(true);
  }

  get promptColor(): string {
    return this.hintColor;
  }

  set promptColor(value: string) {
    this.hintColor = value;
    this.changed(false);
  }

  /** Shows dots. */
  get password(): boolean {
    return this.isSecret;
  }

  set password(value: boolean) {
    this.isSecret = value;
    this.changed(true);
  }

  /** Several lines; Enter begins a new one. */
  get multiline(): boolean {
    return this.hasLines;
  }

  set multiline(value: boolean) {
    this.hasLines = value;
    this.wordWrap = value;
    this.valign = value ? 'top' : 'middle';
  }

  /** The characters that can be written, as between the brackets of a regular expression: "0-9a-z". Empty: all. */
  get restrict(): string {
    return this.allowed;
  }

  set restrict(value: string) {
    this.allowed = value ?? '';
    this.forbidden = null;
    try {
      if (value) this.forbidden = new RegExp(`[^${value}]`, 'gu');
    } catch {
      logger.warn(`A text input cannot be restricted to "${value}"`);
    }
  }

  override get shownText(): string {
    if (!this.value) return this.hint;
    return this.isSecret ? '●'.repeat(lettersOf(this.value).length) : this.value;
  }

  protected override shownStyle(): TextStyle {
    return this.value ? this.styling : { ...this.styling, color: this.hintColor, colors: null };
  }

  // The page's field shows the text itself.
  protected override drawFlow(flow: Flow, x: number, y: number) {
    if (this.field?.hasText) super.drawFlow(nothing, 0, 0);
    else super.drawFlow(flow, x, y);
  }

  private clean(text: string): string {
    let clean = this.hasLines ? text : text.replace(/[\r\n]+/g, ' ');
    // Chinese input methods also write digits and letters in full width.
    if (this.forbidden) clean = clean.normalize('NFKC').replace(this.forbidden, '');
    if (!this.maxChars || clean.length <= this.maxChars) return clean;
    let cut = '';
    for (const letter of lettersOf(clean)) {
      if (cut.length + letter.length > this.maxChars) break;
      cut += letter;
    }
    return cut;
  }

  // ---- focus

  get focused(): boolean {
    return this.isFocused;
  }

  focus() {
    if (this.isFocused || !this.editable || !this.active) return;
    focusedInput?.blur();
    focusedInput = this;
    this.isFocused = true;
    this.valueAtFocus = this.value;
    this.field = PageField.open(this);
    this.redraw();
    this.emit('focus');
  }

  blur() {
    if (!this.isFocused) return;
    focusedInput = null;
    this.isFocused = false;
    const { field } = this;
    this.field = null;
    if (field) this.write(field.close());
    this.redraw();
    this.announceChange();
    this.emit('blur');
  }

  private announceChange() {
    if (this.value === this.valueAtFocus) return;
    this.valueAtFocus = this.value;
    this.emit('change');
  }

  /** Writes as a person would: behind what is there. */
  type(text: string) {
    this.focus();
    this.write(this.value + text);
  }

  /** What the Enter key does. */
  enter() {
    this.announceChange();
    this.emit('enter');
    this.blur();
  }

  /** The field's whole text after a change by hand. */
  write(text: string) {
    const before = this.value;
    this.text = text;
    if (text !== this.value) this.field?.write(this.value);
    if (this.value !== before) this.emit('input');
    this.redraw();
  }

  override hits(x: number, y: number): boolean {
    const { left, top, right, bottom } = edgesOf(this.frame);
    return x >= -left && y >= -top && x < this.width + right && y < this.height + bottom;
  }

  override get answersTaps(): boolean {
    return true;
  }

  override onPointer(event: PointerEvent) {
    if (event.type === 'click') this.focus();
  }

  protected override onHide() {
    this.blur();
  }
}

let focusedInput: TextInput | null = null;

registerClass('TextInput', TextInput);
