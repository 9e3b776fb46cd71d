import { box, button, label, Piece, panel, price, row, text } from '../../kit';

/** Go on where one fell, for a price; or not. Without that choice only the way out is left. */
export default () => {
  const offer = box(520, 96)
    .as('boxRevive')
    .put(panel('well', 520, 96))
    .put(label('原地站起，接着打！', text.name), { top: 12 })
    .put(row([label('复活花费', text.body), price('diamond', '50')]), { top: 48 });
  return new Piece('View', 620, 290, { mouseThrough: true })
    .put(offer, { top: 0 })
    .put(button('放弃', { colour: 'blue', size: 'large', width: 250 }).as('btnWaive'), { left: 20, top: 190 })
    .put(button('立即复活', { size: 'large', width: 290 }).as('btnRevive'), { right: 20, top: 190 })
    .put(button('离开', { colour: 'blue', size: 'large', width: 280 }).as('btnQuit').set({ visible: false }), {
      top: 190,
    });
};
