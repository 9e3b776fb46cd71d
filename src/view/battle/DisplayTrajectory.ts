import { animAtk } from '#frame/settings/ClientConst';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { degreesOf } from '#frame/util/geometry';
import { DisplayActor } from './DisplayActor';

/** Their files have no other animation. */
export const flight = 'play';

/** What a projectile's display reads of its table row. */
interface Shot {
  /** 0 turns into its direction, 2 faces left or right, others stay as they are. */
  moveType: number;
  /** Assets of its flight and of its blow. */
  bulletEffect: number;
  hitEffects: number;
}

/** A projectile, or an area that does harm. */
export class DisplayTrajectory extends DisplayActor {
  private get shot(): Shot | null {
    return (this.owner as { ref?: Shot | null } | null)?.ref ?? null;
  }

  override play(animation: string, loop = false, done?: () => void) {
    const { shot } = this;
    const asset = animation === animAtk ? shot?.hitEffects : shot?.bulletEffect;
    super.play(flight, loop, done, asset ? getAsset(asset) : '');
  }

  override updateDir() {
    const dir = this.owner?.dir ?? 0;
    const moveType = this.shot?.moveType;
    if (moveType === 0) this.body.angle = degreesOf(dir);
    else if (moveType === 2) this.body.setFlipX(Math.abs(dir) <= Math.PI / 2 ? 1 : -1);
  }
}
