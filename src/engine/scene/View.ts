import type { NodeDescription } from '../load/formats';
import { Node } from '../Node';
import { fillNode } from './build';
import { registerClass } from './registry';
import { sceneOf } from './scenes';

/**
 * A node that builds itself from a scene and holds its named parts as fields. The generated classes (`mui.ui.login.
 * LoginMainUI`) derive from it; a plain View in a description is a part that holds its own parts.
 */
export class View extends Node {
  constructor(scene?: string) {
    super();
    if (scene) fillNode(this, sceneOf(scene), scene);
  }

  /** Who has parts already, from a scene of his own, needs no others: they stand for him where his class is not known. */
  override childrenToBuild(children: readonly NodeDescription[], where: string): readonly NodeDescription[] {
    return this.nodes.length ? [] : super.childrenToBuild(children, where);
  }
}

registerClass('View', View);
