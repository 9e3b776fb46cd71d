import { image, label, Piece, text } from '../../kit';

/** The tab of a function: its picture over its name. It hangs from the beam above. */
export default () =>
  new Piece('View', 116, 104).add(
    new Piece('Button', 116, 104, { skin: 'ui/gg/dock-sign.png' }).as('btn'),
    image('ui/function/Bag.png', 64).as('imgIcon').set({ x: 26, y: 3, mouseEnabled: false }),
    label('背包', text.name, { size: 20 })
      .as('lblName')
      .set({ centerX: 0, y: 68, strokeColor: '#7a3d06', mouseEnabled: false }),
  );
