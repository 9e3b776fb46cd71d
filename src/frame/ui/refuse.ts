import type { Node } from '#engine/Node';
import { isThing } from '#engine/PressShade';
import { stage } from '#engine/Stage';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { SoundMgr } from '../sound/SoundMgr';

/** To each side, in pixels, and how often. */
const [reach, swings] = [7, 2];
/** In ms. */
const time = 260;

/** A thing that shakes its head, from 0 to 1. */
class Refusal {
  private x: number;
  private shown: number;

  constructor(private readonly node: Node) {
    this.x = this.shown = node.position.x;
  }

  /** Ends the tween. */
  get destroyed(): boolean {
    return this.node.destroyed;
  }

  get share(): number {
    return 0;
  }

  set share(share: number) {
    const { position } = this.node;
    if (position.x !== this.shown) this.x = position.x; // somebody has put it elsewhere meanwhile
    const offset = share < 1 ? reach * (1 - share) * Math.sin(share * swings * 2 * Math.PI) : 0;
    this.shown = position.x = this.x + offset;
  }
}

let last: Refusal | null = null;

/** Says no at once, where the finger is. */
export function refuse() {
  SoundMgr.it.playSound('refuse');
  const { tapped } = stage.input;
  if (!tapped || tapped.destroyed || !isThing(tapped, stage)) return;
  if (last && !last.destroyed) Object.assign(last, { share: 1 });
  if (last) stopTweens(last);
  last = new Refusal(tapped);
  tween(last, { share: 1 }, time);
}

/** Within so many ms the server answers what was tapped; what it says later is about something else. */
const answerTime = 1000;

export function soundAnswer(name: 'tip' | 'refuse') {
  if (stage.input.sinceTap < answerTime) SoundMgr.it.playSound(name);
}
