import { clock } from '#engine/clock';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { PvpPos } from './PvpPos';

const interval = 500;

/** Puts the places of the battle on the map, and gives them the colours of their camps. */
export class PvpPosUIScript extends SMediator {
  static override readonly NAME = '#PvpPosUIScript';
  private places: PvpPos[] = [];

  override onRemove() {
    clock.clear(this, this.tick);
  }

  flush(scene: Scene) {
    if (!this.places.length) this.places = VarazizazuProxy.re.refs.getPosRefs().map(ref => new PvpPos().setRef(ref));
    const { objLayer, effectBLayer } = MapFacade.it;
    for (const [index, { x, y }] of VarazizazuProxy.re.refs.getPosRefs().entries()) {
      const place = this.places[index];
      if (place.parent) continue;
      place.position.set(x, y);
      place.zOrder = y;
      objLayer?.addChild(place);
      place.grap.position.set(x, y);
      effectBLayer?.addChildAt(place.grap, 0);
    }
    scene.pvpPos = this.places;
    clock.loop(interval, this, this.tick);
    this.tick();
  }

  private tick() {
    const record = InsProxy.re.varazizazuData;
    for (const place of this.places) {
      const state = PvpUtil.getPosState(record, place.refId);
      if (state) place.setCamp(state.occupyCamp, state.occupyCamp === VarazizazuProxy.re.campInfo.camp);
    }
  }
}
