import { EAttrType } from '#frame/enums/EAttrType';
import { EAttrShowType } from '#frame/enums/shared';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import type { AttrRef } from '#hero/attr/AttrRef';
import { AttrRefMgr } from '#hero/attr/AttrRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { mui } from '#mui';
import { fitList } from '../common/fitWindow';
import { RoleModelScript } from './RoleModelScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The hero's id. */
    GeneralProp: number;
  }
}

/** What is shown first, and the other list. */
const kinds = [
  { show: EAttrShowType.Advanced, name: '进阶属性' },
  { show: EAttrShowType.Special, name: '特殊属性' },
];

/** Percentages with one decimal, all else without. */
export const displayValue = ({ percent }: AttrRef, value: number): string =>
  percent ? `${(value / 100).toFixed(1)}%` : String(Math.floor(value));

class GeneralPropItem extends mui.ui.general.GeneralPropItemUI {
  update([left, right]: readonly (AttrRef | undefined)[], hero: GeneralVO, isStriped: boolean) {
    const text = (ref?: AttrRef) => (ref ? displayValue(ref, hero.getDisplayValue(ref.refId)) : '');
    this.imgBg.visible = isStriped;
    this.lblName1.text = left?.name ?? '';
    this.lblValue1.text = text(left);
    this.lblName2.text = right?.name ?? '';
    this.lblValue2.text = text(right);
  }
}

/** All that a hero is worth, in two lists. */
export class GeneralProp extends BaseMediator<mui.ui.general.GeneralPropUI, number> {
  static readonly NAME = 'GeneralProp';
  private shown = 0;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.general.GeneralPropUI();
  }

  onInitUI() {
    const { lblAttack, lblHp, list, btnSwitch } = this.view;
    const hero = GeneralProxy.re.getGeneral(this._args, true)!;
    const value = (id: EAttrType) => StrUtil.brief(Math.floor(hero.getDisplayValue(id)));
    const figure = UIUtil.regScript(this.view.boxHero, RoleModelScript)!;
    figure.generalId = this._args;
    figure.flush();
    lblAttack.text = value(EAttrType.attack);
    lblHp.text = value(EAttrType.hp);
    list.itemRender = GeneralPropItem;
    list.renderHandler = (item: GeneralPropItem, index) => item.update(list.getItem(index), hero, index % 2 === 1);
    btnSwitch.on('click', () => {
      this.shown = 1 - this.shown;
      this.show();
    });
    this.show();
  }

  private show() {
    const { lblKind, list, btnSwitch } = this.view;
    const refs = AttrRefMgr.it.getAttrRefsByShow(kinds[this.shown].show);
    lblKind.text = kinds[this.shown].name;
    btnSwitch.label = kinds[1 - this.shown].name;
    list.array = Array.from({ length: Math.ceil(refs.length / 2) }, (_, row) => refs.slice(2 * row, 2 * row + 2));
    fitList(this.view, list);
  }
}
