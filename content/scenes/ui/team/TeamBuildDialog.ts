import {
  barText,
  box,
  button,
  colour,
  crewWidth,
  dialog,
  goodsCell,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  progress,
  row,
  scenery,
  space,
  text,
} from '../../kit';

const width = innerWidth(crewWidth + 44);

/** Something for the pot: what it gives the team, and whoever brings it. */
const item = () => {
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

/** Everybody brings something, and the team grows. */
export default () =>
  dialog({
    title: '战队捐献',
    width: crewWidth + 44,
    rows: [
      scenery('single/team/supper.jpg', width, 236, { size: [720, 280] }),
      box(width, 46)
        .put(label('浪里白条 Lv.8', text.heading, { size: 26 }).as('lblName'), { left: 6, top: 4 })
        .put(progress(300, 'gold', 0.55, barText('550/1000').as('lblPrg')).as('prg'), { right: 0, top: 8 }),
      new Piece('List', width, 4 * 136 - 20, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
        .as('list')
        .add(item()),
    ],
  });
