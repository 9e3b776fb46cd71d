import { box, image, label, Piece as Part, type Piece, page, picture, screen, text } from '../../kit';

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

/** The ship is on its way to other islands. */
export default () =>
  page()
    .add(
      image('single/bg/loading_1.jpg', screen.width, screen.height)
        .set({ left: 0, right: 0, top: 0, bottom: 0 })
        .as('imgBg'),
    )
    .put(bar(), { bottom: 150 });
