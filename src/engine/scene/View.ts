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
}

registerClass('View', View);
