import { box, image, label, Piece, panel, picture, text } from '../../kit';

const [width, height] = [156, 132];

/** Of what the frame shows. */
export const windowSize = [width - 16, height - 16] as const;

/** A wooden frame with a place's name. */
export const mapFrame = (inside: Piece, button: Piece) =>
  new Piece('View', width, height + 20)
    .put(panel('well', width, height), { top: 0 })
    .put(inside.as('panel'), { left: 8, top: 8 })
    .put(button.as('btnMap'), { right: 0, top: 0 })
    .put(picture('pill', width - 20, 30).set({ mouseEnabled: false }), { top: height - 16 })
    .put(label('橘帆港', text.count, { size: 19 }).as('lblName'), { top: height - 14 });

/** A window onto the scene's picture. */
export default () => {
  const marker = image('ui/main/dszz_21.png', 26).set({ anchorX: 0.5, anchorY: 0.95, mouseEnabled: false }).as('imgMy');
  const map = new Piece('Image', 0, 0, { mouseEnabled: false }).loose().as('imgMap').add(marker);
  const inside = new Piece('Box', ...windowSize, { clips: true, mouseEnabled: false, bgColor: '#2596d2' }).add(map);
  return mapFrame(inside, box(30, 30, { mouseEnabled: false })).script('view/map/MiniMapScript');
};
