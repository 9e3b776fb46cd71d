import { EDisplayComType } from '#combat/enums';
import { ComBattleHp } from './ComBattleHp';
import { DisplayActor } from './DisplayActor';
import { titleOf } from './titleOf';

const bossBar = 1.5;
/** Between head and bar; pixels of the screen. */
const gap = 6;

/** A monster. It has a bar from its first wound on, and one that nobody sees stands still. */
export class DisplayMonster extends DisplayActor {
  constructor() {
    super();
    this.body.setInitScaleX(-1);
  }

  protected get hpSkin(): string {
    return '';
  }

  override updateHpCom(rate: number) {
    if (!this.getCom(EDisplayComType.PrgHp)) this.addHp(rate);
    this.updateCom(EDisplayComType.PrgHp, rate);
  }

  private addHp(rate: number) {
    const { owner } = this;
    const bar = this.addActorCom(() => new ComBattleHp());
    bar.scale.set((owner?.isBoss ? bossBar : 1) / (this.scaleX || 1));
    bar.initCom(rate);
    bar.setHpSkin(this.hpSkin);
    if (owner) bar.setTitle(titleOf(owner));
    this.addChild(bar);
    this.placeHp();
  }

  private placeHp() {
    const bar = this.getCom(EDisplayComType.PrgHp);
    if (bar?.visible) bar.position.set(0, this.posHead[1] - this.body.seatHeight - gap);
  }

  override update() {
    super.update();
    this.placeHp();
  }

  override get visible(): boolean {
    return super.visible;
  }

  override set visible(value: boolean) {
    super.visible = value;
    this.restUnseen(value);
  }

  /** The constructor of the node sets the visibility before there is a body. */
  protected restUnseen(visible: boolean) {
    this.body?.changeSkUpdate(!visible);
  }
}
