import { EAtkStrategy } from '#combat/enums';
import { ownHeroes } from '#combat/fighters';
import { InsProxy } from '#instance/ins/InsProxy';
import { C_Player } from '#player/player/PlayerVO';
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

  /** Of a player who is not ours: only some kinds of fights show his heroes' bars. */
  private get isOthers(): boolean {
    return !!this.owner && !this.owner.selfActor;
  }

  protected override get hpSkin(): string {
    if (this.isOthers) return this.isRival ? '' : 'ui/gg/bar-blue-small.png';
    return 'ui/gg/jdt_12_01.png';
  }

  protected override get side(): Side {
    return this.isOthers ? 'foe' : 'own';
  }

  /** The first of the line-up. */
  private get isLeader(): boolean {
    return ownHeroes()[0] === this.owner;
  }

  protected override get isNamed(): boolean {
    return this.isLeader;
  }

  protected override createRing(): FootRing | null {
    if (this.isOthers) return this.isRival ? this.ringOf('rival') : null;
    return this.ringOf(this.isLeader ? 'leader' : 'own');
  }

  private ringOf(kind: 'own' | 'leader' | 'rival'): FootRing {
    const ring = new FootRing(kind);
    ring.scale.set(this.scaleX);
    return ring;
  }

  /** Of another captain, in a fight against him: there his heroes look like one's own, and show no bar. */
  private get isRival(): boolean {
    const { owner } = this;
    if (!owner || owner.selfActor || owner.scene?.ref.strategy !== EAtkStrategy.All) return false;
    return owner.camp !== (InsProxy.re?.getPlayerDesc(C_Player.playerId)?.campId ?? ownHeroes()[0]?.camp);
  }

  override update() {
    if (!this.hasRing && this.isRival) this.setRing(this.ringOf('rival'));
    super.update();
  }

  protected override restUnseen() {}
}
