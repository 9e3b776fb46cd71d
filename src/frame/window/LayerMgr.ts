import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { single } from '#mvc/instances';
import { AppFacade } from '../AppFacade';
import { ELayerType } from '../enums/client';
import { NotifyName } from '../names/NotifyName';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

/** Makes the stage's four layers and keeps them as large as the screen. There are none before `init`. */
export class LayerMgr {
  private layers: Layer[] = [];
  private backdrop: Backdrop | null = null;

  static get it(): LayerMgr {
    return single(LayerMgr);
  }

  init(parent: Node = stage) {
    const types = [ELayerType.Scene, ELayerType.UI, ELayerType.Guide, ELayerType.Top];
    this.layers = types.map(type => Layer.create(type, parent));
    this.backdrop = new Backdrop(parent);
    AppFacade.dsp.on(NotifyName.StageResize, this, this.onResize);
  }

  private onResize() {
    for (const layer of this.layers) layer.fit();
    this.backdrop?.fit();
  }

  getLayer(type: ELayerType): Layer | undefined {
    return this.layers[type];
  }

  get sceneLayer(): Layer {
    return this.layers[ELayerType.Scene];
  }

  get uiLayer(): Layer {
    return this.layers[ELayerType.UI];
  }

  get guideLayer(): Layer {
    return this.layers[ELayerType.Guide];
  }

  get topLayer(): Layer {
    return this.layers[ELayerType.Top];
  }
}
