import { box, button, heroSubPage, Piece, rowWidth, space, spread } from '../../../kit';
import gemItem from './item/GemItem';
import gemPartItem from './item/GemPartItem';

/** The gems that a hero carries, by the places of his equipment. */
export default () => {
  const [part, slot] = [gemPartItem(), gemItem()];
  const parts = { repeatX: 4, repeatY: 2, spaceX: (rowWidth - 4 * part.width) / 3, spaceY: space.small };
  const slots = { repeatX: 3, spaceX: (rowWidth - 3 * slot.width) / 2, spaceY: space.small, vScrollBarSkin: '' };
  const act = (words: string, colour: 'blue' | 'gold') => button(words, { colour, width: 280 });
  return heroSubPage({
    head: new Piece('List', rowWidth, 2 * part.height + space.small, parts).as('listEquipPart').add(part),
    list: new Piece('List', rowWidth, slot.height, slots).as('listGem').add(slot),
    foot: box(rowWidth, 66).put(
      spread([act('一键卸载', 'blue').as('btnUndress'), act('一键镶嵌', 'gold').as('btnDress')], rowWidth - 40),
    ),
  });
};
