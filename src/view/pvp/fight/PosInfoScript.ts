import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { VarazizazuPosRef } from '#pvp/camps/campRefs';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { MapFacade } from '#world/facade/MapFacade';

const interval = 500;
/** One reads it a little outside the ring as well. */
const margin = 1.5;

/** How far the flag leans to either side where the player stands. */
export class PosInfoScript extends SMediator<Node & { box: Node; boxArrow: Node; imgArrow: Node; lblName: Label }> {
  static override readonly NAME = '#PosInfoScript';

  override onRemove() {
    clock.clear(this, this.tick);
  }

  flush() {
    this.view.box.scaleX = VarazizazuProxy.re.campInfo.isLeft ? 1 : -1;
    this.view.visible = false;
    clock.loop(interval, this, this.tick);
  }

  /** Of equally near ones the later. */
  private get place(): VarazizazuPosRef | null {
    const { x, y } = MapFacade.it.actorPoint;
    let [found, least] = [null as VarazizazuPosRef | null, Number.MAX_VALUE];
    for (const place of VarazizazuProxy.re.refs.getPosRefs()) {
      const distance = Math.hypot(place.x - x, place.y - y);
      if (distance > margin * place.radius || distance > least) continue;
      [found, least] = [place, distance];
    }
    return found;
  }

  private tick() {
    const { place, view } = this;
    view.visible = !!place;
    if (!place) return;
    view.lblName.text = place.desc;
    const score = PvpUtil.getPosState(InsProxy.re.varazizazuData, place.id)?.score ?? 0;
    view.imgArrow.x = view.boxArrow.width * Math.max(-1, Math.min(1, score / place.maxScore));
  }
}
