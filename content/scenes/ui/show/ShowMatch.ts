import { box, colour, face, figure, image, label, type Piece, page, row, screen, text } from '../../kit';

/** One of the two: figure, face in its frame, name, score. */
function side(own: boolean, hero: string, head: string, frame: string, name: string, score: string): Piece {
  const whole = box(720, 330);
  whole.put(image(`ui/arena/side-${own ? 'own' : 'other'}.png`, 720, 330), { left: 0, top: 0 });
  // His hat may stick out above; below, he ends with his side.
  const window = box(470, 388, { clips: true });
  const body = figure(`spine/hero/${hero}.sk`, 470, 420, 2);
  if (!own) Object.assign(body.node.children![0].props!, { scaleX: -2 }); // they look at each other
  window.put(body, { left: 0, top: own ? 52 : 62 });
  whole.put(window, own ? { left: -60, top: -50 } : { right: -66, top: -68 });
  const stroke = own ? '#0c3a68' : '#5c0a10';
  const about = box(250, 100);
  about.put(label(name, text.title, { size: 36, stroke }), { left: 0, top: 0 });
  about.put(
    row([image('ui/function/Arena2.png', 36), label(score, text.count, { size: 30, fill: colour.gold, stroke })], 4),
    { left: 0, top: 52 },
  );
  const [x, y] = own ? [352, 44] : [40, 150];
  return whole.put(face(head, frame, 128), { left: x, top: y }).put(about, { left: x + 144, top: y + 16 });
}

/** Two who have been matched slide in from both sides; then the fight begins by itself. */
export default () => {
  const whole = page();
  whole.put(box(screen.width, screen.height, { bgColor: colour.dim, alpha: 0.74 }), { left: 0, top: 0 });
  whole.put(side(true, 'beilu', 'captain', 'frame-gold', '海风船长', '1240').as('own'), { left: 0, top: 330 });
  whole.put(side(false, 'honglong', 'northman', 'frame-wood', '轰隆老大', '1268').as('other'), { left: 0, top: 580 });
  whole.put(image('ui/effect/glow.png', 460), { top: 390 });
  whole.put(image('ui/effect/burst.png', 256), { top: 492 });
  return whole.put(image('ui/arena/versus.png', 280, 200).as('versus'), { left: 220, top: 520 });
};
