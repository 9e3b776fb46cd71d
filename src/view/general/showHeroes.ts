import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { EGeneralItemType } from '#frame/enums/client';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import type { GeneralItem } from './GeneralItem';

type Card = Node & { uiGeneral: GeneralItem; imgBattle: Node };

/** One's own first, then the line-up, then the rarest. */
const inOrder = (one: GeneralVO, other: GeneralVO): number =>
  Number(other.isHave()) - Number(one.isHave()) ||
  Number(other.isSelect) - Number(one.isSelect) ||
  (other.getRef()?.color ?? 0) - (one.getRef()?.color ?? 0) ||
  one.generalId - other.generalId;

/** Those whom something makes stronger, also heroes whom the player does not have. */
export function showHeroes(list: List, ids: readonly number[]) {
  list.renderHandler = (cell, index) => {
    const { uiGeneral, imgBattle } = cell as Card;
    const hero = list.getItem(index) as GeneralVO;
    uiGeneral.dataSource = hero;
    uiGeneral.update(hero.isHave() ? EGeneralItemType.None : EGeneralItemType.NotHave);
    imgBattle.visible = hero.isSelect;
  };
  list.array = ids.map(id => GeneralProxy.re.getGeneral(id, true)!).sort(inOrder);
}
