import { cast } from '#world/cast';
import type { Side } from './ComBattleHp';
import { DisplayMonster } from './DisplayMonster';
import { FootRing } from './FootRing';

const pace = 1.2;

/** A hero of any player. He moves on while he is hidden. */
export class DisplayPlayer extends DisplayMonster {
  constructor() {
    super();
    this.body.playRate = pace;
  }

  protected override get hpSkin(): string {
    return 'ui/gg/jdt_12_01.png';
  }

  protected override get side(): Side {
    return 'own';
  }

  /** The first of the line-up. */
  private get isLeader(): boolean {
    return (cast.heroes()[0] as unknown) === this.owner;
  }

  protected override get isNamed(): boolean {
    return this.isLeader;
  }

  protected override createRing(): FootRing {
    const ring = new FootRing(this.isLeader ? 'leader' : 'own');
    ring.scale.set(this.scaleX);
    return ring;
  }

  protected override restUnseen() {}
}
