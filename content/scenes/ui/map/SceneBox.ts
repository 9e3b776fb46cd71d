import { box, image, label, Piece, text } from '../../kit';

/** A chest on the map stands on the page's lower edge; above it what can be done, once the crew is near. */
export default () => {
  const call = image('ui/map/call.png', 132, 82)
    .put(label('打开', text.onWood, { size: 29, stroke: '#8f4706' }), { top: 12 })
    .as('btnDetail');
  const chest = new Piece('Skeleton', 0, 0).loose().set({ x: 55, y: 86, mouseEnabled: false }).as('uiAni');
  return new Piece('View', 110, 86, { mouseThrough: true }).add(
    chest,
    box(132, 82).add(call).loose().set({ visible: false }).as('boxDetail'),
  );
};
