import { NotifyName } from '#frame/names/NotifyName';
import { SubMediator } from '#frame/window/SubMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { TreasureVO } from '#hero/treasure/TreasureVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { EGeneralItemType, type GeneralItem } from '../general/GeneralItem';

interface Card {
  imgBattle: { visible: boolean };
  uiGeneral: GeneralItem;
}

const order = (one: GeneralVO, other: GeneralVO): number =>
  Number(other.isHave()) - Number(one.isHave()) ||
  Number(other.isSelect) - Number(one.isSelect) ||
  (other.getRef()?.color ?? 0) - (one.getRef()?.color ?? 0) ||
  one.generalId - other.generalId;

/** The heroes whom a treasure makes stronger. */
export class TreasureAssociated extends SubMediator<mui.ui.treasure.TreasureAssociatedUI, number> {
  static readonly NAME = 'TreasureAssociated';

  init() {
    this.viewComponent = new mui.ui.treasure.TreasureAssociatedUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.TreasureSwitch]: refId => {
        this.args = refId;
        this.show();
      },
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.renderHandler = ({ imgBattle, uiGeneral }: Card, index) => {
      const hero = list.getItem(index) as GeneralVO;
      imgBattle.visible = hero.isSelect;
      uiGeneral.dataSource = hero;
      uiGeneral.update(hero.isHave() ? EGeneralItemType.None : EGeneralItemType.NotHave);
    };
  }

  override byTabChanged() {
    this.show();
  }

  private show() {
    const ids = Object.assign(new TreasureVO(), { refId: this._args }).getGeneralIds();
    this.view.list.array = ids.map(id => GeneralProxy.re.getGeneral(id, true)!).sort(order);
  }
}
