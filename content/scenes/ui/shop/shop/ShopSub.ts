import { awning, label, Piece, page, panel, shopWall, text } from '../../../kit';

/** A market stall: an awning with the shop's name, and shelves below. */
export default () => {
  const name = panel('plaque', 300, 92).put(label('钻石商城', text.title).as('lbTitle'), { top: 18 });
  return page()
    .add(shopWall('single/bg/zd_bg_05_01.jpg').as('imgBg'))
    .add(
      new Piece('List', 684, 900, { repeatX: 3, spaceY: 14, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 212, bottom: 0 }),
    )
    .add(awning().as('boxAwning'))
    .add(name.as('imgTitle').set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, top: 104 }))
    .add(
      new Piece('View', 160, 42)
        .of('view/shop/diamondShop/item/ShopCurItem')
        .as('uiCurShopItem')
        .set({ right: 14, top: 104 }),
    );
};
