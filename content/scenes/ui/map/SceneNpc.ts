import { box, image, label, Piece, panel, text } from '../../kit';

/**
 * Somebody on the map: his figure stands on the page's lower edge, his name under his feet. What can be done with him
 * floats above his head; so does the place to which he brings one.
 */
export default () => {
  const figure = box(110, 170, { mouseThrough: true }).set({ left: 0, right: 0, top: 0, bottom: 0 }).as('img');
  const call = image('ui/map/call.png', 132, 82)
    .put(label('对话', text.onWood, { size: 29, stroke: '#8f4706' }).as('lblDetail'), { top: 12 })
    .as('btnDetail');
  const detail = box(132, 82).add(call).loose().set({ visible: false }).as('boxDetail');
  const name = label('', text.count, { size: 22, strokeWidth: 5 }).set({ centerX: 0, bottom: -30, visible: false });
  const place = image('', 72).as('imgDestIcon');
  const ways = box(180, 124, { mouseEnabled: false })
    .put(panel('card', 86, 86), { top: 0 })
    .put(place, { top: 6 })
    .put(label('前往', text.count, { size: 22, strokeWidth: 5 }).as('lblDestName'), { top: 90 })
    .loose()
    .set({ visible: false })
    .as('imgDest');
  return new Piece('View', 110, 170, { mouseThrough: true }).add(figure, name.as('lblName'), detail, ways);
};
