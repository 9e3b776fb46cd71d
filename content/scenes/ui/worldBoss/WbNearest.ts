import { button, colour, label, Piece, panel, picture, text } from '../../kit';

/** Who is near enough to be attacked. It folds away to the right. */
export default () => {
  const line = new Piece('View', 216, 50)
    .put(label('独眼阿宽', text.count, { size: 20 }).as('lblName'), { left: 8, top: 12 })
    .put(label('攻击中', text.count, { size: 19, fill: colour.badOnDark }).as('lblAtking'), { right: 8, top: 13 })
    .put(button('攻击', { colour: 'red', size: 'small', width: 78 }).set({ labelSize: 20, height: 42 }).as('btnAtk'), {
      right: 4,
      top: 4,
    });
  const list = new Piece('List', 216, 156, { repeatX: 1, spaceY: 2, vScrollBarSkin: '' });
  const arrow = picture('arrow-right', 22, 30).set({ anchorX: 0.5, anchorY: 0.5, x: 20, y: 32 });
  return new Piece('View', 232, 202)
    .put(
      panel('smoke', 232, 202)
        .as('imgDetail')
        .put(label('附近', text.onWood, { size: 20, fill: colour.gold }), { top: 6 })
        .put(list.as('list').add(line), { top: 38 }),
      { left: 0, top: 0 },
    )
    .put(panel('smoke', 40, 64).as('boxArrow').add(arrow.as('imgArrow')), { left: -40, top: 12 });
};
