import { goodsSize, label, Piece, text } from '../../kit';

/** What has been won. */
export default () =>
  new Piece('View', 680, 860, { mouseThrough: true })
    .put(label('战利品', text.heading).as('lblLoot'), { top: 120 })
    .put(new Piece('List', 4 * goodsSize.width, 380, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list'), {
      top: 172,
    })
    .put(label('点击空白处继续', text.onWood, { size: 24 }), { top: 640 });
