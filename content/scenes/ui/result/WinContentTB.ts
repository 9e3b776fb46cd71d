import { box, colour, goodsSize, label, Piece, row, text } from '../../kit';

/** The team comes up from its tower: the floor is done, or the beast only has less left. */
export default () => {
  const line = (name: string, words: string, value: string, [first, second]: [string, string]) =>
    box(600, 96)
      .put(
        row(
          [
            label(words, text.heading).as(first),
            label(value, text.heading, { size: 36, fill: colour.good }).as(second),
          ],
          12,
        ),
      )
      .as(name);
  return new Piece('View', 680, 860, { mouseThrough: true })
    .put(line('boxEnd', '战斗用时', '03:26', ['lbl3', 'lbl4']), { top: 108 })
    .put(line('boxLeave', '首领剩余生命', '62.5%', ['lbl1', 'lbl2']).set({ visible: false }), { top: 108 })
    .put(new Piece('List', 4 * goodsSize.width, 300, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list'), {
      top: 226,
    })
    .put(label('点击空白处继续', text.onWood, { size: 24 }), { top: 640 });
};
