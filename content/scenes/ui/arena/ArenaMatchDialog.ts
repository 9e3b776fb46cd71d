import { box, colour, image, label, type Piece, page, playerHead, row, text } from '../../kit';

/** One of the two: face in its frame, name, score. */
function side(own: boolean): Piece {
  const whole = box(720, 330).put(image(`ui/arena/side-${own ? 'own' : 'other'}.png`, 720, 330), { left: 0, top: 0 });
  const stroke = own ? '#0c3a68' : '#5c0a10';
  const score = label('1240', text.count, { size: 34, fill: colour.gold, stroke }).named('lblScore');
  const [head, words] = own ? [60, 240] : [484, 150];
  const top = own ? 84 : 118;
  return whole
    .put(playerHead(160).named('uiHead'), { left: head, top })
    .put(label('海风船长', text.title, { size: 38, stroke }).named('lblName'), { left: words, top: top + 22 })
    .put(row([image('ui/function/Arena2.png', 40), score], 6).named('hBox'), { left: words, top: top + 84 });
}

/** Two who have been matched slide in from both sides; then the fight begins by itself. */
export default () => {
  const whole = page();
  const middle = box(720, 660, { mouseEnabled: false });
  middle.put(side(true).as('boxLeft'), { left: 0, top: 0 }).put(side(false).as('boxRight'), { left: 0, top: 250 });
  const effects = box(720, 440, { mouseEnabled: false }).as('box');
  middle.put(effects, { left: 0, top: 80 });
  return whole.add(middle.set({ centerX: 0, centerY: 0 }));
};
