import { box, colour, column, goodsSize, label, Piece, row, text } from '../../kit';

/** Back from the team's tower: what one has done there, and how much time is left for today. */
export default () => {
  const line = (words: string, value: string, name: string) =>
    row([label(words, text.heading), label(value, text.heading, { size: 34, fill: colour.good }).as(name)], 12);
  const pair = (name: string, first: ReturnType<typeof line>, second: ReturnType<typeof line>) =>
    box(600, 110)
      .put(column([first, second], 8))
      .as(name);
  return new Piece('View', 680, 860, { mouseThrough: true })
    .put(pair('boxEnd', line('总伤害', '88万', 'lbl3'), line('伤害排名', '1', 'lbl4')), { top: 100 })
    .put(
      pair('boxLeave', line('本次伤害', '26万', 'lbl1'), line('本日剩余', '00:01:34', 'lbl2')).set({ visible: false }),
      { top: 170 },
    )
    .put(new Piece('List', 4 * goodsSize.width, 300, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list'), {
      top: 226,
    })
    .put(label('点击空白处继续', text.onWood, { size: 24 }), { top: 640 });
};
