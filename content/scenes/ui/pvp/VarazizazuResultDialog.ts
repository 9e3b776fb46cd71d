import { label, Piece, ribbon, screen, tapToClose, text } from '../../kit';
import camp from './item/VarazizazuResultItem';

/** After the last shot: both camps, and who has done most for them. */
export default () =>
  new Piece('View', screen.width, 1150)
    .add(tapToClose())
    .put(camp().of('view/pvp/item/VarazizazuResultItem').as('uiCamp1'), { left: 10, top: 150 })
    .put(camp().of('view/pvp/item/VarazizazuResultItem').as('uiCamp2'), { right: 10, top: 150 })
    .put(ribbon('战斗结束', 560), { top: 0 })
    .put(label('点击空白处继续', text.onWood, { size: 23 }), { bottom: 0 });
