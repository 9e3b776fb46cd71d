import { EDisplayComType } from '#combat/enums';
import { clock } from '#engine/clock';
import { Second } from '#frame/settings/ClientConst';
import { mui } from '#mui';
import { DisplayComponent } from './DisplayComponent';

/** So long after the last change it is still seen. */
const shownTime = 5 * Second;

/** Name and hit points over somebody's head, while they change. */
export class ComBattleHp extends DisplayComponent<number> {
  readonly comType = EDisplayComType.PrgHp;
  private readonly page = this.addChild(new mui.ui.map.BattleHpUI());

  constructor() {
    super();
    this.mouseEnabled = false;
    this.page.position.set(-this.page.width / 2, -this.page.height);
  }

  initCom(rate: number) {
    this.updateCom(rate);
  }

  /** Of all that it can have; 0 hides it at once. */
  updateCom(rate: number) {
    this.page.prg.value = rate;
    this.visible = rate > 0;
    clock.once(shownTime, this, this.autoHide);
  }

  /** An empty skin keeps the page's own. */
  setHpSkin(skin: string) {
    if (skin) this.page.prg.skin = skin;
  }

  setTitle(title: string) {
    this.page.lblName.text = title;
  }

  autoHide() {
    this.visible = false;
  }
}
