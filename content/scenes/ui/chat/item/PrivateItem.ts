import { badge, iconButton, label, Piece, playerHead, text } from '../../../kit';

/** Somebody with whom one talks. */
export default () =>
  new Piece('View', 112, 128)
    .put(playerHead(84).as('uiHead'), { top: 8 })
    .put(label('罗莎', text.count, { size: 19 }).as('lblName'), { bottom: 4 })
    .put(badge('99').as('notRead'), { left: 2, top: 2 })
    .put(iconButton('ui/gg/close.png', 34).as('btnClose'), { right: 2, top: 2 });
