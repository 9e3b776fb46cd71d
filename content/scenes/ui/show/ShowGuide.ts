import { box, colour, figure, html, image, label, type Piece, page, panel, picture, screen, text } from '../../kit';

const night = { bgColor: colour.dim };

/** The dark with a clear eye around a point, so wide that nothing of the target is cut. */
function eye(x: number, y: number, size: number): Piece {
  const [left, top] = [x - size / 2, y - size / 2];
  const whole = box(screen.width, screen.height, { alpha: 0.66 });
  whole.put(image('ui/guide/eye.png', size), { left, top });
  whole.put(box(screen.width, top, night), { left: 0, top: 0 });
  if (left > 0) whole.put(box(left, size, night), { left: 0, top });
  whole.put(box(screen.width - left - size, size, night), { left: left + size, top });
  const rest = screen.height - top - size;
  return rest > 0 ? whole.put(box(screen.width, rest, night), { left: 0, top: top + size }) : whole;
}

/** Who speaks leans out from behind his words. */
function bubble(): Piece {
  const whole = box(680, 420);
  const speaker = box(300, 300, { clips: true });
  speaker.put(figure('spine/hero/beilu.sk', 300, 420, 2.1), { left: 0, top: 0 });
  whole.put(speaker, { left: 4, top: -12 });
  whole.put(panel('card', 680, 146).as('imgStyleBg'), { left: 0, top: 262 });
  const words = "新伙伴已经上船啦！<br/>点开<font color='#c2410c'>船员</font>，让他加入队伍吧。";
  whole.put(html(words, text.body, 600, { size: 26, fill: '#3D3D3D', leading: 6 }).as('htmlContent'), {
    left: 36,
    top: 302,
  });
  const name = picture('band-blue', 236, 52);
  name.put(label('海风船长', text.onWood, { size: 25, stroke: '#0c2f55' }).as('lblName'), { top: 5 });
  return whole.put(name, { left: 300, top: 238 });
}

/** One thing to tap, and a friend who says why. */
export default () => {
  const [x, y] = [88, 1165]; // the middle of the medal
  const whole = page();
  whole.put(eye(x, y + 16, 320), { left: 0, top: 0 });
  whole.put(image('ui/effect/ring.png', 208), { left: x - 104, top: y - 88 });
  whole.put(bubble(), { left: 20, top: 636 });
  // It comes from the side, so that name and marks of the target stay readable.
  return whole.add(picture('hand', 116).set({ anchorX: 0.5, anchorY: 0.5, angle: -52, x: x + 122, y: y + 4 }));
};
