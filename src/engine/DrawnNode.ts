import type { Container } from 'pixi.js';
import { Node } from './Node';

type Collecting = Parameters<Container['collectRenderablesSimple']>;
type Pipe = { addRenderable(node: DrawnNode, instructions: Collecting[0]): void };

/** A node that draws by itself, below its children; `renderPipeId` says how, '' is not at all. */
export abstract class DrawnNode extends Node {
  override renderPipeId = '';

  /** It draws something else in the same place. */
  protected tellView() {
    if (this.didViewUpdate) return;
    this.didViewUpdate = true;
    (this.renderGroup ?? this.parentRenderGroup)?.onChildViewUpdate(this);
  }

  override collectRenderablesSimple(...[instructions, renderer, layer]: Collecting) {
    if (this.renderPipeId) {
      const pipes = renderer.renderPipes as unknown as Record<string, Pipe>;
      pipes[this.renderPipeId].addRenderable(this, instructions);
      this.didViewUpdate = false;
    }
    const children = this.childrenToDraw();
    for (let index = 0; index < children.length; index++)
      children[index].collectRenderables(instructions, renderer, layer);
  }
}
