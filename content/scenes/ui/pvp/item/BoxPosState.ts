import { colour, iconButton, label, Piece, panel, picture, text } from '../../../kit';

/** All points of the battle. It folds away to the left; its height follows from the list. */
export default () => {
  const stretched = { left: 0, right: 0, top: 0, bottom: 0 };
  const list = new Piece('List', 284, 210, { repeatX: 1 })
    .as('list')
    .set({ itemRender: 'ui/pvp/item/PosStateLongItem' });
  const arrow = picture('arrow-right', 22, 30).set({ anchorX: 0.5, anchorY: 0.5, x: 20, y: 32, angle: 180 });
  return new Piece('View', 300, 252)
    .add(
      panel('smoke', 300, 252)
        .set(stretched)
        .as('imgDetail')
        .add(label('战场据点', text.onWood, { size: 21, fill: colour.gold }).set({ centerX: 0, y: 6 }).as('lblName'))
        .add(iconButton('ui/gg/help.png', 32).set({ right: 8, y: 5 }).as('imgRule'))
        .add(list.set({ x: 8, y: 38 })),
    )
    .add(panel('smoke', 40, 64).set({ right: -40, y: 10 }).as('boxArrow').add(arrow.as('imgArrow')));
};
