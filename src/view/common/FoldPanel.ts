import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';

export interface FoldParts {
  /** What slides. */
  panel: Node;
  /** What one taps. */
  handle: Node;
  /** Turns with each fold. */
  arrow?: Node;
  /** Hidden while the panel is folded. */
  detail?: Node;
}

export interface FoldOptions {
  /** The edge behind which it slides; `up` makes it as low as its handle and leaves it where it is. */
  side?: 'left' | 'right' | 'up';
  /** It begins unfolded. */
  open?: boolean;
  /** Before it unfolds: the time to bring it up to date. */
  onOpen?: () => void;
}

const slide = 250;
const turn = 200;

/** A panel that makes room: a tap on its handle folds and unfolds it. Taps count again when it has come to rest. */
export class FoldPanel {
  private open: boolean;
  private moving = false;
  private readonly height: number;

  constructor(
    private readonly parts: FoldParts,
    private readonly options: FoldOptions = {},
  ) {
    this.open = options.open ?? true;
    this.height = parts.panel.height;
    parts.handle.on('click', this.toggle, this);
    if (this.open) return;
    Object.assign(parts.panel, this.place);
    if (parts.arrow) parts.arrow.angle += 180;
    if (parts.detail) parts.detail.visible = false;
  }

  /** False from the tap that folds it. */
  get isOpen(): boolean {
    return this.open;
  }

  private get place(): Record<string, number> {
    const { open, height, parts, options } = this;
    if (options.side === 'up') return { height: open ? height : parts.handle.height };
    return { [options.side === 'right' ? 'right' : 'x']: open ? 0 : -parts.panel.width };
  }

  toggle() {
    if (this.moving) return;
    const { panel, arrow, detail } = this.parts;
    this.moving = true;
    this.open = !this.open;
    if (this.open) {
      this.options.onOpen?.();
      if (detail) detail.visible = true;
    }
    if (arrow) tween(arrow, { angle: arrow.angle + 180 }, turn);
    tween(panel, this.place, slide, { done: () => this.rest() });
  }

  private rest() {
    this.moving = false;
    if (this.parts.detail) this.parts.detail.visible = this.open;
  }
}
