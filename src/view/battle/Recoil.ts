import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';

/** In ms. */
const [away, back, falls] = [60, 170, 160];

interface Picture {
  readonly destroyed: boolean;
  /** So far to the side, and so flat, from 0 to 1. */
  shove(x: number, flatness: number): void;
}

/** A blow moves only the picture of somebody, never the place with which the fight reckons. */
export class Recoil {
  private reach = 0;
  private passed = 0;

  constructor(private readonly picture: Picture) {}

  get destroyed(): boolean {
    return this.picture.destroyed;
  }

  /** Of the way there. */
  get share(): number {
    return this.passed;
  }

  set share(value: number) {
    this.passed = value;
    this.picture.shove(this.reach * value, value);
  }

  /** There and back; pixels to the right. */
  push(reach: number) {
    this.reach = reach;
    tween(this, { share: 1 }, away, { ease: strongOut, replace: true, done: this.comeBack });
  }

  private readonly comeBack = () => void tween(this, { share: 0 }, back);

  /** He stays where he is thrown. */
  throw(reach: number) {
    this.reach = reach;
    this.passed = 0;
    tween(this, { share: 1 }, falls, { ease: strongOut, replace: true });
  }
}
