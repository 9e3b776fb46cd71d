import { button, Piece, panel } from '../../kit';

/** What one may do with another member. Its height follows from the list. */
export default () => {
  const entry = new Piece('Box', 168, 54).put(
    button('加为好友', { size: 'small', colour: 'blue', width: 164 }).set({ labelSize: 24 }).named('btn'),
  );
  const ground = panel('card', 192, 270).set({ left: 0, right: 0, top: 0, bottom: 0 });
  const whole = new Piece('View', 192, 270).add(ground);
  return whole.put(new Piece('List', 168, 230, { repeatX: 1, spaceY: 4 }).as('list').add(entry), { left: 12, top: 20 });
};
