import { registerClass } from '../scene/registry';
import { LineBox } from './LineBox';

const shares = { none: Number.NaN, top: 0, middle: 0.5, bottom: 1 };

/** Children side by side. */
export class HBox extends LineBox {
  protected readonly vertical = false;
  private side: keyof typeof shares = 'none';

  get align(): keyof typeof shares {
    return this.side;
  }

  set align(value: keyof typeof shares) {
    this.side = value;
    this.refresh();
  }

  protected get share(): number {
    return shares[this.side] ?? Number.NaN;
  }
}

registerClass('HBox', HBox);
