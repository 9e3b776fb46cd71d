import { registerClass } from '../scene/registry';
import { LineBox } from './LineBox';

const shares = { none: Number.NaN, left: 0, center: 0.5, right: 1 };

/** Children one below the other. */
export class VBox extends LineBox {
  protected readonly vertical = true;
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

registerClass('VBox', VBox);
