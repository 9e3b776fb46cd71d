import { image, label, Piece, panel, row, text } from '../../../../kit';

/** A place of equipment, by which slots are chosen. */
export default () => {
  const words = row([image('', 38).as('imgIcon'), label('武器', text.name, { size: 23 }).as('lblName')], 6);
  return new Piece('View', 152, 54)
    .put(panel('card', 152, 54))
    .put(panel('card-on', 152, 54).set({ visible: false }).as('imgSelect'))
    .add(words.set({ centerX: 0, centerY: -3 }));
};
