import type { Node } from '#engine/Node';
import { Tip } from './Tip';

/** The base of the banners in camp battles. */
export abstract class PvpTips<V extends Node = Node> extends Tip<V> {
  play(index: number, done: () => void) {
    this.rise(0.3 * this.stageHeight - index * this.ui.height, 0, 2000, done);
  }
}
