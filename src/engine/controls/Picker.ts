import type { PointerEvent } from '../Pointer';
import { registerClass } from '../scene/registry';
import { Button } from './Button';
import { PickerList } from './PickerList';
import { Selection } from './Selection';

/**
 * A field that opens a list of texts to choose from. The handler and 'change' hear of every change, by tap or by code;
 * new items begin without a choice.
 */
export class Picker extends Button {
  selectHandler: ((index: number) => void) | null = null;
  /** Rows of the list; with more items it scrolls. */
  visibleNum = 6;
  itemHeight = 52;
  private texts: readonly string[] = [];
  private selection = new Selection();
  private list: PickerList | null = null;

  constructor() {
    super();
    this.labelPadding = '20,0,40,0'; // at the right is the picture's arrow
  }

  get items(): readonly string[] {
    return this.texts;
  }

  set items(value: readonly string[]) {
    this.close();
    this.texts = value ?? [];
    this.selection = new Selection();
    this.label = '';
  }

  /** The items in one text: "one,two". */
  get labels(): string {
    return this.texts.join(',');
  }

  set labels(value: string) {
    this.items = value ? value.split(',') : [];
  }

  get selectedIndex(): number {
    return this.selection.index;
  }

  set selectedIndex(value: number) {
    this.selection.choose(
      value,
      () => {
        this.label = this.selectedLabel;
      },
      index => {
        this.selectHandler?.(index);
        this.emit('change', index);
      },
    );
  }

  get selectedLabel(): string {
    return this.texts[this.selectedIndex] ?? '';
  }

  get isOpen(): boolean {
    return !!this.list;
  }

  open() {
    if (this.list || !this.texts.length) return;
    this.list = new PickerList(this, index => {
      this.close();
      if (index >= 0) this.selectedIndex = index;
    });
  }

  close() {
    this.list?.destroy();
    this.list = null;
  }

  override get answersTaps(): boolean {
    return true;
  }

  override onPointer(event: PointerEvent) {
    super.onPointer(event);
    if (event.type === 'click') this.open();
  }

  protected override onHide() {
    this.close();
  }
}

registerClass('Picker', Picker);
