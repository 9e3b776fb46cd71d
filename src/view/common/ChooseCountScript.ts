import { Script } from '#engine/Script';
import type { TextInput } from '#engine/text/TextInput';
import type { ChooseCountVO } from './ChooseCountVO';

/** Minus, plus, least, most, or a number that is typed. What is beyond the record's limits becomes the limit. */
export class ChooseCountScript extends Script {
  private record: ChooseCountVO | null = null;

  get vo(): ChooseCountVO | null {
    return this.record;
  }

  set vo(record: ChooseCountVO | null) {
    this.record = record;
    if (record) this.value = Number.isNaN(record.num) ? record.min : record.num;
  }

  get value(): number {
    return this.record?.num ?? 0;
  }

  set value(value: number) {
    if (!this.record) return;
    const { min, max } = this.record;
    this.record.num = Math.max(min, Math.min(value, max));
    this.input.text = this.record.num;
  }

  private get input(): TextInput {
    return this.node.findNode('input') as TextInput;
  }

  protected override onAwake() {
    const onClick = (name: string, run: () => void) => this.node.findNode(name)?.on('click', run, this);
    onClick('btnAdd', () => this.add(1));
    onClick('btnDel', () => this.add(-1));
    onClick('btnMin', this.toMin);
    onClick('btnMax', this.toMax);
    this.input.on('input', this.onInput, this);
  }

  private add(step: number) {
    const before = this.value;
    this.value += step;
    if (this.value !== before) this.announce();
  }

  /** A half number counts as the whole one below it, and what is no number as 0. */
  private onInput(event: unknown) {
    this.value = Math.floor(Number(this.input.text)) || 0;
    this.announce(event ?? this.input);
  }

  toMin() {
    if (this.record) this.value = this.record.min;
    this.announce();
  }

  toMax() {
    if (this.record) this.value = this.record.max;
    this.announce();
  }

  /** Shows the number; with `run` its owner hears of it. */
  flush(run = false) {
    this.value = this.record?.num ?? 0;
    if (run) this.announce();
  }

  reset(run = false) {
    this.toMin();
    if (run) this.announce();
  }

  private announce(event: unknown = null) {
    this.record?.runWith(event);
  }

  protected override onDestroy() {
    this.record?.clear();
    this.record = null;
  }
}
