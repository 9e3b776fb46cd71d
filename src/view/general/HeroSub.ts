import type { List } from '#engine/controls/List';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EAttrType } from '#frame/enums/EAttrType';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { countUp } from '../common/countUp';

interface HeroView extends View {
  lblLv: Label;
  lblAttack: Label;
  lblHp: Label;
  boxAttackAdd: { visible: boolean };
  lblAttackAdd: Label;
  boxHpAdd: { visible: boolean };
  lblHpAdd: Label;
  list: List;
}

/** The base of a hero's pages: each shows the hero whom the window has chosen. */
export abstract class HeroSub<V extends HeroView> extends SubMediator<V> {
  /** Whose values stand there. */
  private valued = 0;

  /** A blank record for whom the player does not have. */
  protected get hero(): GeneralVO {
    return GeneralProxy.re.getGeneral(GeneralProxy.re.curSelect ?? 0, true)!;
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  /** Says what his card says, and shows the way there. */
  protected tellHowToWin() {
    const { hero } = this;
    showGoodsTip(ItemFactory.it.refId2Item(hero.generalId));
    UIUtil.showTips(hero.getRef()?.getDesc ?? '');
  }

  protected showValues() {
    const { hero } = this;
    this.showHead(hero.getAttrValue(EAttrType.attack), hero.getAttrValue(EAttrType.hp));
  }

  /** Numbers run up when he grows before one's eyes. Percentages are texts. */
  protected showHead(attack: number | string, hp: number | string) {
    const { view, hero } = this;
    const isSame = this.valued === hero.generalId;
    this.valued = hero.generalId;
    view.lblLv.text = `LV.${hero.level}`;
    const write = (label: Label, value: number | string) => {
      if (typeof value === 'number') countUp(label, Math.floor(value), isSame);
      else label.text = value;
    };
    write(view.lblAttack, attack);
    write(view.lblHp, hp);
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
