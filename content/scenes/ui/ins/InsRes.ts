import { image, label, Piece, panel, text } from '../../kit';

/** As the screens hold it: code fills it. */
export const counter = () => new Piece('View', 106, 46).of('view/instance/panels/InsRes');

/** How many of so many. */
export default (icon = 'insMonster', count = '8/14') =>
  new Piece('View', 106, 46, { mouseEnabled: false })
    .put(panel('smoke', 94, 38).as('imgGround'), { left: 12, top: 4 })
    .put(image(`ui/main/${icon}.png`, 42).as('imgIcon'), { left: 0, top: 2 })
    .put(label(count, text.count, { size: 21 }).as('lblCount'), { left: 45, top: 9 });
