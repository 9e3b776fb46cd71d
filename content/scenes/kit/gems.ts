// What windows tell of one gem.
import { colour, space, text } from '../../theme/tokens';
import { row } from './layout';
import { box, Piece } from './Piece';
import { label, panel, picture } from './pieces';
import { goodsStage } from './showcase';
import { innerWidth } from './window';

const width = innerWidth(600);

/** Its cell in the cave with name and score, then a line for each of its attributes. */
export function gemAbout(cell: string): Piece[] {
  const stage = goodsStage(width, cell, 'cave');
  const score = row([
    label('评分', text.body, { fill: colour.inkSoft, size: 23 }),
    label('100', text.name).as('lblScore'),
  ]);
  const about = box(width, stage.height + 92)
    .put(stage, { top: 0 })
    .put(label('3级攻击宝石', text.heading, { size: 32 }).as('lblName'), { top: stage.height + space.small })
    .put(score, { top: stage.height + 54 });
  const line = new Piece('View', width, 60).put(
    panel('well', width, 60)
      .named('box')
      .put(picture('attribute-attack', 40).named('imgIcon'), { left: 16 })
      .put(label('攻击', text.body, { size: 24 }).named('lblName'), { left: 68, top: 14 })
      .put(label('+120', text.heading, { fill: colour.good }).named('lblAttr'), { right: 24, top: 11 }),
  );
  const list = new Piece('List', width, 60, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' });
  return [about, list.as('listBaseAttr').add(line)];
}
