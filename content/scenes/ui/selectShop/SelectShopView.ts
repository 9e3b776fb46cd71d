import {
  atTop,
  backButton,
  colour,
  image,
  itemTop,
  label,
  offerTime,
  Piece,
  page,
  panel,
  picture,
  planks,
  screen,
  sheet,
  stretched,
  text,
} from '../../kit';
import row from './SelectShopViewItem';

/** Chests that their buyers fill. */
export default () => {
  const edges = { left: 0, right: 0 };
  const list = new Piece('List', 680, 700, { repeatX: 1, vScrollBarSkin: '' }).of('view/common/ExtList').as('list');
  return page()
    .add(planks().set({ ...edges, top: 0, bottom: 0 }))
    .put(image('single/offers/chests.jpg', screen.width, 420), { top: 90 })
    .add(stretched(sheet(708, 760, 'Gift'), 470, 16))
    .put(picture('band', 540, 62).put(label('里面装什么，你说了算', text.onWood, { size: 27 }), { top: 8 }), {
      top: 440,
    })
    .add(stretched(list.add(row()), 514, 36))
    .add(panel('header', screen.width, 92).set({ ...edges, top: 0 }))
    .put(offerTime('lblTime', '剩余时间:2天06:30:08'), { right: 14, top: 106 })
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(label('自选宝箱', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 })
    .put(atTop(itemTop()), { right: 14, top: 22 });
};
