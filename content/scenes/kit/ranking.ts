// Rankings in dialogs: the first three on their steps, the others below them, and the player's own row at the foot.
import { colour, space, text } from '../../theme/tokens';
import { goodsCell, goodsSize } from './goods';
import { box, Piece } from './Piece';
import { label, panel, picture, playerHead } from './pieces';
import { withIsle } from './shared';
import { dialog, innerWidth } from './window';

const width = innerWidth();
const rowHeight = 88;

/** Somebody's place, face, name and score. Of the player's own row the parts have the same names. */
export function rankRow(look: 'row-light' | 'row-own' = 'row-light'): Piece {
  return new Piece('View', width, rowHeight)
    .put(panel(look, width, rowHeight))
    .put(box(84, 46).put(label('4', text.heading, { size: 32 }).as('lbRank')), { left: 6 })
    .put(playerHead(74).as('uiHead'), { left: 92, top: 7 })
    .put(label('海风船长', text.name).as('lbName'), { left: 182, top: 28 })
    .put(label('', text.caption, { size: 20 }).as('lblServer'), { left: 182, top: 54 })
    .put(label('战力:12.8万', text.name, { fill: '#b35407' }).as('lbScore'), { right: 20, top: 28 });
}

/** The player's own row, whose parts belong to the window itself. */
export const ownRank = (): Piece => {
  const own = rankRow('row-own');
  own.node.type = 'Box';
  return own;
};

export function rankDialog(title: string, list: string): Piece {
  const scale = 0.88;
  const step = (place: number) => {
    const view = new Piece('View', 216 * scale, 306 * scale, { width: 216, height: 306, scaleX: scale, scaleY: scale });
    return view.of('view/rank/RankTopItem').as(`uiTop${place}`);
  };
  const steps = box(width, 292)
    .put(step(2), { left: 4, bottom: 0 })
    .put(step(1), { top: 0 })
    .put(step(3), { right: 4, bottom: 0 });
  const others = new Piece('List', width, 466, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' }).as(list);
  return dialog({
    title,
    titleWidth: 300,
    rows: [steps, withIsle(others.add(rankRow()), '后面的名次还空着，冲一把'), ownRank()],
  });
}

const goodsScale = 0.8;

/**
 * What a place brings, five in a row. Whoever shows rows of them reckons their height before they are drawn, by the same
 * cells and gaps.
 */
export const rankGoods = (spaceY: number, height = goodsSize.height): Piece =>
  new Piece('List', 5 * goodsSize.width, height, {
    repeatX: 5,
    spaceY,
    scaleX: goodsScale,
    scaleY: goodsScale,
  }).add(goodsCell().set({ height }));

/** The head of such a row. Its picture is stretched with the row. */
export const rankHead = (width: number, height: number): Piece[] => [
  panel('', width, height)
    .set({ skin: 'single/worldBoss/sjboss_07_01.png', height: undefined, top: 0, bottom: 6 })
    .as('imgRank1'),
  picture('medal-1', 64, 72).as('imgRank2'),
  label('第4-10名', text.onWood, { size: 26, fill: colour.cream }).as('lblRank'),
];
