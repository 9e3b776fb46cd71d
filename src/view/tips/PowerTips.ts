import { clock } from '#engine/clock';
import { backIn } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui/early';
import { PowerTipsItem } from './PowerTipsItem';

const digitsOf = (power: number) => [...String(power)].map(Number);

/** The player's power, rolling from [old, new] to new. */
export class PowerTips extends mui.ui.tips.PowerTipsUI {
  /** What the digits show since the last run. */
  private shown: number | null = null;

  constructor() {
    super();
    this.list.itemRender = PowerTipsItem;
    this.list.renderHandler = (cell: PowerTipsItem, index) => cell.show(this.list.getItem(index));
    this.img.anchorX = this.img.anchorY = 0.5;
  }

  override get dataSource(): unknown {
    return super.dataSource;
  }

  override set dataSource(value: unknown) {
    super.dataSource = value;
    const [before, now] = value as [number, number];
    this.top = 380;
    if (before !== this.shown) this.setDigits(digitsOf(before));
    this.shown = now;
    this.centerX = 360;
    this.alpha = 0;
    this.lblChange.visible = false;
    tween(this, { centerX: 0, alpha: 1 }, 200, { replace: true, done: () => this.change(before, now) });
  }

  private setDigits(digits: number[]) {
    const { list, panel } = this;
    list.array = digits;
    const { width } = list.cells[0];
    panel.width = list.width = width * digits.length + list.spaceX * (digits.length - 1);
  }

  private change(before: number, now: number) {
    const digits = digitsOf(now);
    const old: number[] = this.list.array;
    if (old.length !== digits.length) this.setDigits(digits.map((_, index) => old[index] ?? 0));
    clock.once(100, this, this.roll, digits);
    this.showChange(now - before);
  }

  private roll(digits: number[]) {
    digits.forEach((digit, index) => {
      this.list.array[index] = digit;
      (this.list.getCell(index) as PowerTipsItem).roll(digit);
    });
    clock.once(1000, this, this.beat);
  }

  private beat() {
    const { img } = this;
    tween(img, { scale: 1.1 }, 200, { replace: true, done: () => tween(img, { scale: 1 }, 200) });
  }

  private showChange(difference: number) {
    const { lblChange, panel } = this;
    lblChange.font = `zhujiemianzhanlizi_${difference > 0 ? 1 : 0}`;
    lblChange.text = difference > 0 ? `+${difference}` : difference;
    Object.assign(lblChange, { visible: true, alpha: 1, x: panel.x + panel.width + 16 });
    lblChange.scale.set(1);
    tween(lblChange, { alpha: 0 }, 500, { ease: backIn, delay: 500, replace: true });
  }
}
