import type { Renderer } from 'pixi.js';
import { clock, Phase } from './clock';
import { Input } from './Input';
import { countAsWork } from './idle';
import { Node, settleOrders } from './Node';

/**
 * The root of everything shown, `width` by `height` design pixels. In the page it draws itself once a frame; without a
 * renderer it is the same tree for tests.
 */
export class Stage extends Node {
  readonly input = new Input(this);
  renderer: Renderer | null = null;
  private stopDrawing: (() => void) | null = null;

  constructor(width = 720, height = 1280) {
    super();
    this.name = 'stage';
    this.size(width, height);
    this.activate();
  }

  /** Takes the renderer and begins to draw. */
  show(renderer: Renderer) {
    this.renderer = renderer;
    this.stopDrawing = clock.each(Phase.Draw, () => {
      settleOrders();
      renderer.render({ container: this });
    });
  }

  override destroy() {
    this.stopDrawing?.();
    super.destroy();
  }
}

/** The one stage. `setStage` is for tests that want a fresh one. */
export let stage = new Stage();

export function setStage(next: Stage) {
  stage = next;
}

countAsWork(() => stage.input.isResting, true);
