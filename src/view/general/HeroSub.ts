import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { EAttrType } from '#frame/enums/EAttrType';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';

interface HeroView extends View {
  lblLv: Label;
  lblAttack: Label;
  lblHp: Label;
  boxAttackAdd: { visible: boolean };
  lblAttackAdd: Label;
  boxHpAdd: { visible: boolean };
  lblHpAdd: Label;
}

/** The base of a hero's pages: each shows the hero whom the window has chosen. */
export abstract class HeroSub<V extends HeroView> extends SubMediator<V> {
  /** A blank record for whom the player does not have. */
  protected get hero(): GeneralVO {
    return GeneralProxy.re.getGeneral(GeneralProxy.re.curSelect ?? 0, true)!;
  }

  protected tellHowToWin() {
    UIUtil.showTips(this.hero.getRef()?.getDesc ?? '');
  }

  protected showValues() {
    const { hero } = this;
    const value = (id: EAttrType) => StrUtil.brief(Math.floor(hero.getAttrValue(id)));
    this.showHead(value(EAttrType.attack), value(EAttrType.hp));
  }

  protected showHead(attack: string, hp: string) {
    this.view.lblLv.text = `LV.${this.hero.level}`;
    this.view.lblAttack.text = attack;
    this.view.lblHp.text = hp;
    this.showGains();
  }

  /** As texts with their sign; without any the arrows go too. */
  protected showGains(attack = '', hp = '') {
    const { view } = this;
    view.boxAttackAdd.visible = !!attack;
    view.boxHpAdd.visible = !!hp;
    view.lblAttackAdd.text = attack;
    view.lblHpAdd.text = hp;
  }
}
