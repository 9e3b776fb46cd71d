import { EDisplayComType } from '#combat/enums';
import { MapFacade } from '#world/facade/MapFacade';
import { ComBattleHp, type Side } from './ComBattleHp';
import { DisplayActor } from './DisplayActor';
import { FootRing } from './FootRing';
import { titleOf } from './titleOf';

/** Between head and bar; pixels of the screen. */
const gap = 6;
/** Above all effects, so that nobody hides another's life. */
const overAll = 1e6;
const bossRing = 1.5;
/** Of a common monster, which has one only while somebody aims at it. */
const foeRing = 0.8;

/**
 * A monster. It has a bar from its first wound on, and one that nobody sees stands still. The bar lies above all figures,
 * the ring at the feet below them.
 */
export class DisplayMonster extends DisplayActor {
  private ring: FootRing | null = null;
  /** His life stands at the screen's edge: a second bar would only hide his face. */
  private isShownAbove = false;

  constructor() {
    super();
    this.body.setInitScaleX(-1);
  }

  protected get hpSkin(): string {
    return '';
  }

  protected get side(): Side {
    return this.owner?.isBoss ? 'boss' : 'foe';
  }

  /** Whether one always sees who he is. */
  protected get isNamed(): boolean {
    return this.side === 'boss';
  }

  private get bar(): ComBattleHp | null {
    const bar = this.getCom(EDisplayComType.PrgHp) as ComBattleHp | null;
    return bar?.destroyed ? null : bar;
  }

  showAbove(isShownAbove: boolean) {
    this.isShownAbove = isShownAbove;
    if (isShownAbove) this.bar?.autoHide();
  }

  override updateHpCom(rate: number) {
    if (this.isShownAbove) {
      if (!this.ring) this.setRing(this.createRing());
      return this.placeHp();
    }
    if (!this.bar) this.addHp(rate);
    this.updateCom(EDisplayComType.PrgHp, rate);
    this.placeHp();
  }

  private addHp(rate: number) {
    const { owner, side } = this;
    const bar = this.addActorCom(() => new ComBattleHp());
    bar.setSide(side);
    bar.initCom(rate);
    bar.setHpSkin(this.hpSkin);
    bar.zOrder = overAll;
    if (owner) bar.setTitle(titleOf(owner), this.isNamed);
    (MapFacade.it.effectLayer ?? this.parent)?.addChild(bar);
    if (!this.ring) this.setRing(this.createRing());
  }

  protected get hasRing(): boolean {
    return !!this.ring;
  }

  protected setRing(ring: FootRing | null) {
    this.ring = ring;
    if (ring) MapFacade.it.effectBLayer?.addChild(ring);
  }

  protected createRing(): FootRing | null {
    if (!this.owner?.isBoss) return null;
    const ring = new FootRing('boss');
    ring.scale.set(bossRing * this.scaleX);
    return ring;
  }

  /** Common monsters have a name and a ring only while somebody aims at them. */
  setAimed(isAimed: boolean) {
    if (this.side !== 'foe' || !this.owner) return;
    this.bar?.setTitle(titleOf(this.owner), isAimed);
    if (isAimed === this.hasRing) return;
    if (!isAimed) this.dropRing();
    else {
      const ring = new FootRing('rival');
      ring.scale.set(foeRing * this.scaleX);
      this.setRing(ring);
      this.placeHp();
    }
  }

  private dropRing() {
    if (!this.ring?.destroyed) this.ring?.destroy();
    this.ring = null;
  }

  private placeHp() {
    const { bar, ring, scaleX, scaleY, pivot } = this;
    const [x, y] = [this.x - pivot.x * scaleX, this.y - pivot.y * scaleY];
    if (bar?.visible) bar.position.set(x, y + (this.posHead[1] - this.body.seatHeight) * this.scaleY - gap);
    if (!ring || ring.destroyed) return;
    ring.visible = bar && !this.isShownAbove ? bar.visible : this.visible && !this.owner?.isDead();
    ring.position.set(x, y);
  }

  override update() {
    super.update();
    if (this.bar || this.ring) this.placeHp();
  }

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    this.restUnseen(value);
    if (!value) this.hideMarks();
  }

  protected override onHide() {
    this.hideMarks();
  }

  /** The constructor of the node sets the visibility before there is anything. */
  private hideMarks() {
    if (!this.body || this.destroyed) return;
    this.bar?.autoHide();
    if (this.ring && !this.ring.destroyed) this.ring.visible = false;
  }

  /** The constructor of the node sets the visibility before there is a body. */
  protected restUnseen(visible: boolean) {
    this.body?.changeSkUpdate(!visible);
  }

  override clear() {
    this.isShownAbove = false;
    this.dropRing();
    super.clear();
  }
}
