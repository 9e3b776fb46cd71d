import { box, image, label, Piece as Part, type Piece, page, picture, screen, text, waves } from '../../kit';

/** How far the map is. */
function bar(): Piece {
  const width = 480;
  const fill = picture('bar-gold-fill', width - 8, 22).set({ x: 4, y: 4 });
  const filled = new Part('Box', width, 30, { clips: true }).as('panelPrg').add(fill);
  const head = picture('dl_jdt_gx', 20, 34).set({ anchorX: 0.5, y: -2 }).as('imgPrg1');
  const whole = picture('bar-gold', width, 30).add(filled, head).as('boxPrg');
  return box(width, 70)
    .put(whole, { top: 0 })
    .put(label('0%', text.count, { size: 24 }).as('lblProgress'), { top: 36 })
    .script('view/common/MapLoadingScript');
}

/** The ship rocks as a whole with the sky behind it; the water in front of it drifts. */
function voyage(): Piece {
  const keel = { x: screen.width / 2, y: 0.65 * screen.height, anchorX: 0.5, anchorY: 0.65 };
  const ship = image('single/bg/loading_1.jpg', screen.width, screen.height).set(keel);
  return box(screen.width, screen.height)
    .add(ship.as('imgBg'), waves('middle', 240, 796, -22, 4), waves('near', 420, 872, 32, 5))
    .set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, mouseEnabled: false })
    .as('boxSea');
}

/** The ship is on its way to other islands. */
export default () =>
  page()
    .add(voyage())
    .put(label('', text.onWood, { size: 36 }).as('lblPlace'), { bottom: 236 })
    .put(bar(), { bottom: 150 });
