import { Node } from '#engine/Node';
import { ELayerType } from '../enums/client';
import { ScreenAdapter } from '../screen/ScreenAdapter';

/** One of the stage's layers: as large as the screen, and open to taps where it holds nothing. */
export class Layer extends Node {
  constructor(readonly layerType: ELayerType) {
    super();
    this.name = ELayerType[layerType];
    this.mouseThrough = true;
    this.fit();
  }

  static create(type: ELayerType, parent: Node): Layer {
    const layer = new Layer(type);
    parent.addChild(layer);
    return layer;
  }

  fit() {
    this.size(ScreenAdapter.renderW, ScreenAdapter.renderH);
    this.emit('resize');
  }
}
