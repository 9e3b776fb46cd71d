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

/** Name and hit points over somebody's head, while they change. */
export class ComBattleHp extends DisplayComponent<number> {
  readonly comType = EDisplayComType.PrgHp;
  private readonly page = this.addChild(new mui.ui.map.BattleHpUI());

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  setSide(side: Side) {
    const { page } = this;
    const { width, thick, size, color } = looks[side];
    page.prg.size(width, thick);
    Object.assign(page.lblName, { fontSize: size, color });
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
  }

  /** An empty skin keeps the page's own. */
  setHpSkin(skin: string) {
    if (skin) this.page.prg.skin = skin;
  }

  setTitle(title: string) {
    if (!this.destroyed) this.page.lblName.text = title;
  }

  autoHide() {
    if (!this.destroyed) this.visible = false;
  }

  /** It may have gone before with the layer on which it lies. */
  override destroyCom() {
    if (!this.destroyed) super.destroyCom();
  }
}
