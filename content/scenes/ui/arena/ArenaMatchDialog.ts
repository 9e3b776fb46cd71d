import { box, colour, image, label, type Piece, page, playerHead, row, text } from '../../kit';

/** One of the two: face in its frame, name, score. */
function side(own: boolean): Piece {
  const whole = box(720, 330).put(image(`ui/arena/side-${own ? 'own' : 'other'}.png`, 720, 330), { left: 0, top: 0 });
  const stroke = own ? '#0c3a68' : '#5c0a10';
  const score = label('1240', text.count, { size: 34, fill: colour.gold, stroke }).named('lblScore');
  const [head, top] = own ? [60, 84] : [484, 118];
  // Beside the face, above and below the letters that land in the middle.
  const words = own ? { left: 240 } : { right: 256 };
  const [name, points] = own ? [106, 168] : [172, 228];
  return whole
    .put(playerHead(160).named('uiHead'), { left: head, top })
    .put(label('海风船长', text.title, { size: 38, stroke }).named('lblName'), { ...words, top: name })
    .put(row([image('ui/function/Arena2.png', 40), score], 6).named('hBox'), { ...words, top: points });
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
