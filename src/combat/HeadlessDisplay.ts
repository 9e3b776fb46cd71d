import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { DisplayOwner, DisplayPoint, IDisplay } from './IDisplay';

/** How long animations last without a screen, in ms; those of one skeleton come as "path animation". Settable. */
export const animationLengths: Record<string, number> = {
  idle: 1600,
  move: 640,
  attack: 640,
  skill1: 900,
  skill2: 1100,
  dead: 800,
  '1baoxiang': 1000,
  '2kanshu': 800,
  '3wakuang': 800,
};

/** Stands in for a picture where there is no screen: it has places and sizes, and its animations take their time. */
export class HeadlessDisplay implements IDisplay {
  owner: DisplayOwner | null = null;
  x = 0;
  y = 0;
  zOrder = 0;
  scaleX = 1;
  scaleY = 1;
  alpha = 1;
  visible = true;
  destroyed = false;
  cfgWidth = 0;
  cfgHeight = 0;
  posHead: DisplayPoint = [0, 0];
  posBody: DisplayPoint = [0, 0];
  readonly posFoot: DisplayPoint = [0, 0];

  /** What it plays now, for tests. */
  animation = '';
  hpRate = 1;

  addTo(_layer: Node) {}
  removeSelf() {}

  play(animation: string, loop = false, done?: () => void, path = this.owner?.aniPath ?? '') {
    if (!this.owner || this.owner.isRecycled) return;
    clock.clear(this, this.end);
    this.animation = animation;
    const length = animationLengths[`${path} ${animation}`] ?? animationLengths[animation] ?? 0;
    if (!loop) clock.once(length, this, this.end, done);
  }

  private end(done?: () => void) {
    done?.();
  }

  reloadSkeSkin() {}
  refreshMount() {}
  startPlay() {}
  stopPlay() {}

  setActorScale(scale = 1) {
    this.scaleX = this.scaleY = (this.owner?.vo?.getScale?.() ?? 1) * scale;
  }

  initHitArea(text: string) {
    const [, y, width, height] = text.split('#').map(Number);
    if (height === undefined) return;
    this.cfgWidth = width;
    this.cfgHeight = height;
    this.posHead = [0, y];
    this.posBody = [0, y / 2];
  }

  checkClick(): boolean {
    return false;
  }

  update() {}
  updateDir() {}

  updateHpCom(rate: number) {
    this.hpRate = rate;
  }

  doBeHit() {}
  showName() {}
  setGlow() {}

  clear() {
    clock.clearAll(this);
    this.owner = null;
  }

  destroy() {
    this.clear();
    this.destroyed = true;
  }
}
