import { box, colour, html, label, Piece, page, panel, text } from '../../../kit';

const width = 240;

/** What brings more experience, in a bubble beside the tap. A tap anywhere closes it. */
export default () => {
  const line = (words: string, name: string, top: number) =>
    box(width - 30, 24)
      .put(label(words, text.caption, { fill: colour.sand }), { left: 0, top: 0 })
      .put(label('0', text.count, { size: 20, fill: colour.gold }).as(name), { right: 0, top: 0 })
      .set({ y: top });
  const world = box(width - 30, 76)
    .as('boxWorld')
    .add(line('世界等级', 'lblWorldLv', 0), line('我的等级', 'lblLv', 25), line('经验加成', 'lblRate', 50));
  const book = box(width - 30, 60)
    .as('boxExpBook')
    .add(html('', text.caption, 205, { fill: '#ffffff' }).as('html'));
  const lines = new Piece('VBox', width - 30, 136, { space: 0 }).as('vbox').add(world, book).set({ x: 15, y: 11 });
  return page().add(panel('smoke', width, 158).as('img').add(lines));
};
