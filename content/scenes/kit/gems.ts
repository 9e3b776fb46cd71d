// What windows tell of one gem.
import { colour, space, text } from '../../theme/tokens';
import { goodsCell } from './goods';
import { row } from './layout';
import { box, Piece } from './Piece';
import { label, panel, picture } from './pieces';
import { innerWidth } from './window';

const width = innerWidth(560);

/** Its cell with name and score, then a line for each of its attributes. */
export function gemAbout(cell: string): Piece[] {
  const about = box(width, 140)
    .put(goodsCell(0.92).as(cell), { left: 0, top: 0 })
    .put(label('3级攻击宝石', text.heading).as('lblName'), { left: 142, top: 22 })
    .put(row([label('评分', text.body, { fill: colour.inkSoft }), label('100', text.name).as('lblScore')]), {
      left: 142,
      top: 66,
    });
  const line = new Piece('View', width, 54).put(
    panel('well', width, 54)
      .named('box')
      .put(picture('attribute-attack', 34).named('imgIcon'), { left: 14 })
      .put(label('攻击', text.body).named('lblName'), { left: 60, top: 13 })
      .put(label('+120', text.name, { fill: colour.good }).named('lblAttr'), { right: 20, top: 10 }),
  );
  const list = new Piece('List', width, 54, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' });
  return [about, list.as('listBaseAttr').add(line)];
}
