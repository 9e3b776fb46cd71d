import { button, colour, goodsCell, image, innerWidth, label, Piece, panel, row, text, wideDialog } from '../../../kit';

const width = innerWidth(wideDialog);

/** Something for the pot: what it gives the team, and whoever brings it. */
export default () => {
  const gain = (icon: string, value: string, name: string) =>
    row([image(icon, 32), label(value, text.name, { size: 22, fill: colour.good }).as(name)], 4);
  return new Piece('View', width, 132)
    .put(panel('card', width, 126), { left: 0, top: 2 })
    .put(goodsCell(0.72).as('uiItem'), { left: 14, top: 14 })
    .put(label('烤肉', text.name, { size: 26 }).as('lblName'), { left: 124, top: 20 })
    .put(
      row([gain('ui/function/Team.png', '+50', 'lblExp'), gain('icon/item/token-team.png', '+20', 'lblReward')], 18),
      { left: 124, top: 64 },
    )
    .put(label('3/5', text.name, { size: 22, fill: colour.good }).set({ width: 150, align: 'center' }).as('lblCount'), {
      right: 14,
      top: 12,
    })
    .put(button('捐献', { size: 'small', width: 130 }).as('btnBuild'), { right: 24, top: 50 });
};
