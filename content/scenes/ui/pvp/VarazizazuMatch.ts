import { iconButton, image, label, Piece, panel, text } from '../../kit';

/** On the main screen: the search for a battle goes on while one does other things. */
export default () =>
  new Piece('View', 300, 78)
    .put(panel('plate', 300, 78), { left: 0, top: 0 })
    .put(image('', 58).as('imgIcon'), { left: 12, top: 10 })
    .put(label('群岛争霸', text.count, { size: 22 }).as('lblName'), { left: 80, top: 10 })
    .put(label('00:42', text.count, { size: 24, fill: '#ffe27a' }).as('lblTime'), { left: 80, top: 40 })
    .put(iconButton('ui/gg/close.png', 48).as('btnClose'), { right: 10, top: 15 });
