import { Graphics } from 'pixi.js';
import { quartOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import type { VarazizazuPosRef } from '#pvp/camps/campRefs';
import type { BattlePoint } from '#world/scene/Scene';

enum State {
  Neutral,
  Own,
  Other,
}

const looks = {
  [State.Neutral]: { colour: '#ff6816', big: 'dszz_0000', small: 25 },
  [State.Own]: { colour: '#4a9bff', big: 'dszz_0001', small: 24 },
  [State.Other]: { colour: '#db0000', big: 'dszz_0002', small: 26 },
};
/** A flag that changes sides sinks, and rises in its new colour; ms. */
const [sink, rise] = [150, 250];

/**
 * A place to hold: its flag on the map, and the ring in which one has to stand. Its colour tells whose it is. The ring
 * (`grap`) lies on the ground, below everybody, and so in another layer.
 */
export class PvpPos extends mui.ui.pvp.item.PvpPosUI implements BattlePoint {
  private readonly ring = this.grap.addChild(new Graphics());
  private ref: VarazizazuPosRef | null = null;
  private camp = 0;
  private current = State.Neutral;

  setRef(ref: VarazizazuPosRef): this {
    this.ref = ref;
    this.show();
    return this;
  }

  setCamp(camp: number, isOwn: boolean) {
    if (!this.ref || camp === this.camp) return;
    this.camp = camp;
    this.current = camp ? (isOwn ? State.Own : State.Other) : State.Neutral;
    const { img } = this;
    const { y, height } = img;
    tween(img, { scaleY: 0, y: y + height }, sink, {
      replace: true,
      done: () => {
        this.show();
        tween(img, { scaleY: 1, y }, rise, { ease: quartOut });
      },
    });
  }

  private show() {
    this.img.skin = this.bigImg;
    const { colour } = looks[this.current];
    const { radius = 0 } = this.ref ?? {};
    this.ring.clear().circle(0, 0, radius).fill({ color: colour, alpha: 0.16 });
    this.ring.circle(0, 0, radius).stroke({ color: colour, width: 7, alpha: 0.85 });
  }

  get state(): number {
    return this.current;
  }

  get smallImg(): string {
    return `ui/main/dszz_${looks[this.current].small}.png`;
  }

  get bigImg(): string {
    return `single/varazizazu/${looks[this.current].big}.png`;
  }

  get posName(): string {
    return this.ref?.desc ?? '';
  }

  get refId(): number {
    return this.ref?.id ?? 0;
  }
}
