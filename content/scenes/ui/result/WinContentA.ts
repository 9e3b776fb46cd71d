import { box, colour, goodsSize, image, label, Piece, panel, row, spread, text } from '../../kit';

const time = (name: string) =>
  box(150, 44)
    .put(panel('well', 150, 44))
    .put(image('ui/ins/clock.png', 32), { left: 10, top: 6 })
    .put(label('00:26', text.name, { size: 26 }).as(name), { left: 54, top: 8 });

/** A match, with the score that it brought; or the finals, with the place. */
export default () => {
  const score = row(
    [
      image('ui/function/Arena2.png', 52),
      label('1240', text.heading, { size: 42 }).as('lblScore'),
      label('+40', text.count, { size: 38 }).as('lblChange'),
    ],
    8,
  );
  const match = box(600, 60).put(spread([score, time('lblTime')], 500), { top: 4 });
  // The crew stands below.
  const finals = box(600, 240)
    .put(image('ui/arena/crest-gold.png', 160, 129), { top: 0 })
    .put(label('第1名', text.title, { size: 48, stroke: colour.outline }).as('lblRank'), { top: 128 })
    .put(time('lblTimeF'), { top: 190 });
  return new Piece('View', 680, 860, { mouseThrough: true })
    .put(match.as('boxPre'), { top: 108 })
    .put(new Piece('List', 4 * goodsSize.width, 300, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list'), {
      top: 210,
    })
    .put(finals.as('boxFinals'), { top: 104 })
    .put(label('点击空白处继续', text.onWood, { size: 24 }), { top: 640 });
};
