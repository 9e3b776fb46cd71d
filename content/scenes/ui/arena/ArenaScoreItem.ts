import { button, colour, innerWidth, label, Piece, panel, rewards, stamp, text } from '../../kit';

/** A stage of the season, and what is had there. */
export default () => {
  const width = innerWidth();
  return new Piece('View', width, 132)
    .put(panel('row-light', width, 132))
    .put(label('达到金牌舵手', text.name).as('lblName'), { left: 22, top: 10 })
    .put(rewards(4, 0.62).as('listItem'), { left: 14, top: 44 })
    .put(button('领取', { width: 150 }).as('btnGet'), { right: 18, top: 36 })
    .put(stamp('已领取', 'stamp-green').as('lblOk'), { right: 22, top: 40 })
    .put(label('未达标', text.name, { fill: colour.inkSoft }).as('lblNo'), { right: 50, top: 50 });
};
