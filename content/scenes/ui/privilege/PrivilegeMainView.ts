import { label, offerPage, Piece, picture, stretched, text } from '../../kit';
import card from './item/PrivilegeMainItem';

/** The captain's orders, in his cabin. */
export default () => {
  const { whole, body } = offerPage({ scene: 'cabin', sign: 'Privilege', edge: 424 });
  body.put(picture('band', 520, 60).put(label('让船员自己打，你去喝椰子汁', text.onWood, { size: 25 }), { top: 8 }), {
    top: 400,
  });
  const list = new Piece('List', 680, 640, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list').add(card());
  body.add(stretched(list, 470, 30));
  return whole;
};
