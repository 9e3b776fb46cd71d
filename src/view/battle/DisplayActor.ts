import type { IShown } from '#combat/displays';
import { PlainDisplay } from '#combat/PlainDisplay';
import type { Node } from '#engine/Node';
import { MapFacade } from '#world/facade/MapFacade';
import { MapSpriteSke } from './MapSpriteSke';

/** The body of a sprite on the map. It faces left or right, and is half transparent behind trees. */
export class DisplayActor extends PlainDisplay {
  protected readonly body = this.addChild(new MapSpriteSke());
  private testedX = Number.NaN;
  private testedY = Number.NaN;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.body.mountOf = () => this.shownOwner?.mountId ?? 0;
  }

  private get shownOwner(): IShown | null {
    return this.owner?.isRecycled ? null : this.owner;
  }

  override get beHitDisplay(): Node {
    return this.body.figure;
  }

  override play(animation: string, loop = false, done?: () => void) {
    const path = this.shownOwner?.aniPath;
    if (path) this.body.aniPlay(path, animation, loop, done);
  }

  override startPlay() {
    this.body.startPlay();
  }

  override stopPlay() {
    this.body.stopPlay();
  }

  override reloadSkeSkin() {
    const { aniName, aniLoop } = this.body;
    this.play(aniName, aniLoop);
  }

  override refreshMount() {
    this.body.showMount(this.shownOwner?.mountId ?? 0);
  }

  override update() {
    const { owner } = this;
    if (!owner || (owner.x === this.testedX && owner.y === this.testedY)) return;
    this.testedX = owner.x;
    this.testedY = owner.y;
    if (this.body.alpha) this.body.alpha = MapFacade.it.isShield(owner.x, owner.y) ? 0.5 : 1;
  }

  override updateDir() {
    const radian = Math.floor((this.owner?.dir ?? 0) * 10) / 10;
    this.body.flip(Math.abs(radian) <= Math.PI / 2);
  }
}
