// The window in which a player chooses how he looks: a preview on the beach, what there is, one button.
import { colour, space, text } from '../../theme/tokens';
import { column, row } from './layout';
import { box, Piece } from './Piece';
import { beach } from './people';
import { button, label, panel, picture, stamp } from './pieces';
import { innerWidth } from './window';

export const looksWidth = innerWidth(680);

/** What is chosen and what there is; below both, on the wood, what can be done. */
export const looksHeight = { page: 270 + 14 + 392, foot: 116 };

/** A card in the list, with room around it for the red point. */
export const lookCell = (width: number, height: number, shown: Piece, name?: Piece): Piece => {
  const whole = new Piece('View', width, height);
  const inner = { left: 5, top: 8 };
  whole.put(panel('card', width - 10, height - 10).as('imgCard'), inner);
  whole.put(
    panel('card-on', width - 10, height - 10)
      .as('imgSelect')
      .set({ visible: false }),
    inner,
  );
  whole.put(shown, { top: name ? 20 : 24 });
  if (name) whole.put(name, { bottom: 16 });
  return whole
    .put(picture('lock', 30, 35).as('imgLock'), { right: 14, top: 18 })
    .put(picture('tick', 46).as('imgWorn'), { right: 6, top: 10 });
};

const words = { size: 25 };

/** A fact about what is chosen. */
const term = (name: string, value: Piece) =>
  row([label(name, text.onWood, { ...words, fill: colour.sand }), value], space.medium, 'top');

/** A page of the window below. The preview is large; rows of cards can be scrolled. */
export function looksPage(preview: Piece, columns: number): Piece {
  const width = looksWidth;
  const top = beach(width, 270).put(preview, { left: 26 });
  const facts = [
    label('', text.title, { size: 38, stroke: colour.outline }).as('lblName'),
    term('时限', label('', text.onWood, words).as('labPeriodTime')),
    term('加成', label('', text.onWood, { ...words, fill: colour.goodOnDark, leading: 8 }).as('lblAttr')),
  ];
  top.put(panel('smoke', 300, 214), { left: 256, top: 28 });
  top.put(column(facts, 14, 'left'), { left: 276, top: 44 });
  top.put(stamp('已拥有', 'stamp-green').as('labGet'), { right: 18, bottom: 16 });
  const list = new Piece('List', width, 392, { repeatX: columns, vScrollBarSkin: '' }).as('list');
  const lack = [label('', text.onWood).as('lblLock'), button('获取', { colour: 'blue', width: 150 }).as('btnGoto')];
  const foot = box(width, 84)
    .put(row(lack, space.large))
    .put(button('穿戴', { size: 'large', width: 300 }).as('btnActivity'))
    .put(stamp('穿戴中', 'stamp-green').as('imgWear'));
  return new Piece('View', width, looksHeight.page + looksHeight.foot)
    .put(top, { top: 0 })
    .put(list, { top: 284 })
    .put(foot, { bottom: 0 });
}
