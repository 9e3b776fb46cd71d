import { box, image, label, Piece, panel, picture, text } from '../../kit';

const [width, height] = [156, 132];

/** A window onto the scene's picture, in a wooden frame. */
export default () => {
  const marker = image('ui/main/dszz_21.png', 26).set({ anchorX: 0.5, anchorY: 0.95, mouseEnabled: false }).as('imgMy');
  const map = new Piece('Image', 0, 0, { mouseEnabled: false }).loose().as('imgMap').add(marker);
  const inside = new Piece('Box', width - 16, height - 16, { clips: true, mouseEnabled: false, bgColor: '#2596d2' })
    .as('panel')
    .add(map);
  return new Piece('View', width, height + 20)
    .script('view/map/MiniMapScript')
    .put(panel('well', width, height), { top: 0 })
    .put(inside, { left: 8, top: 8 })
    .put(box(30, 30, { mouseEnabled: false }).as('btnMap'), { right: 0, top: 0 })
    .put(picture('pill', width - 20, 30).set({ mouseEnabled: false }), { top: height - 16 })
    .put(label('橘帆港', text.count, { size: 19 }).as('lblName'), { top: height - 14 });
};
