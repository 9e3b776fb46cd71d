import { EDisplayComType } from '#combat/enums';
import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { mui } from '#mui';
import { DisplayComponent } from './DisplayComponent';

/** So long after the last change it is still seen. */
const shownTime = 5 * Second;

/** How bar and name tell who somebody is; pixels. */
const looks = {
  own: { width: 88, thick: 13, size: 20, color: '#ffffff' },
  foe: { width: 62, thick: 12, size: 17, color: '#ffd8c8' },
  boss: { width: 190, thick: 18, size: 26, color: '#ffd23f' },
};

export type Side = keyof typeof looks;

/** Whoever has less of his life left calls for help: his name comes up in red, and his bar blinks; ms. */
const danger = { rate: 0.3, color: '#ff5240', blink: 180 };

/** Name and hit points over somebody's head, while they change. */
export class ComBattleHp extends DisplayComponent<number> {
  readonly comType = EDisplayComType.PrgHp;
  private readonly page = this.addChild(new mui.ui.map.BattleHpUI());
  private color = '';
  private title = '';
  private isNamed = true;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  setSide(side: Side) {
    const { page } = this;
    const { width, thick, size, color } = looks[side];
    page.prg.size(width, thick);
    Object.assign(page.lblName, { fontSize: size, color });
    this.color = side === 'own' ? color : '';
    page.size(width, thick + Math.round(size * 1.3));
    page.position.set(-width / 2, -page.height);
  }

  initCom(rate: number) {
    this.updateCom(rate);
  }

  /** Of all that it can have; 0 hides it at once. */
  updateCom(rate: number) {
    if (this.destroyed) return;
    this.page.prg.value = rate;
    this.visible = rate > 0;
    clock.once(shownTime, this, this.autoHide);
    if (this.color) this.warn(rate > 0 && rate < danger.rate);
  }

  private warn(isInDanger: boolean) {
    const { lblName, prg } = this.page;
    if (isInDanger === clock.has(this, this.blink)) return;
    lblName.color = isInDanger ? danger.color : this.color;
    lblName.text = isInDanger || this.isNamed ? this.title : '';
    prg.alpha = 1;
    if (isInDanger) clock.loop(danger.blink, this, this.blink);
    else clock.clear(this, this.blink);
  }

  private blink() {
    const { prg } = this.page;
    prg.alpha = prg.alpha < 1 ? 1 : 0.35;
  }

  /** An empty skin keeps the page's own. */
  setHpSkin(skin: string) {
    if (skin) this.page.prg.skin = skin;
  }

  /** Names of many lie on each other, so some show theirs only in danger. */
  setTitle(title: string, isNamed = true) {
    Object.assign(this, { title, isNamed });
    if (!this.destroyed) this.page.lblName.text = isNamed ? title : '';
  }

  autoHide() {
    if (this.destroyed) return;
    this.visible = false;
    if (this.color) this.warn(false);
  }

  protected override onDestroy() {
    clock.clearAll(this);
  }

  /** It may have gone before with the layer on which it lies. */
  override destroyCom() {
    if (!this.destroyed) super.destroyCom();
  }
}
