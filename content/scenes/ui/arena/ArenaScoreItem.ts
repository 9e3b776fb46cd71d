import { button, colour, image, innerWidth, label, Piece, panel, rewards, stamp, text } from '../../kit';

/** A stage of the season, and what is had there. */
export default () => {
  const width = innerWidth();
  return new Piece('View', width, 150)
    .put(panel('card', width, 148))
    .put(image('ui/arena/crest-gold.png', 140, 113).as('imgIcon'), { left: 8, top: 16 })
    .put(label('达到金牌舵手', text.heading, { size: 26 }).as('lblName'), { left: 158, top: 14 })
    .put(rewards(3, 0.68).as('listItem'), { left: 150, top: 51 })
    .put(button('领取', { width: 150 }).as('btnGet'), { right: 16, top: 62 })
    .put(stamp('已领取', 'stamp-green').as('lblOk'), { right: 20, top: 64 })
    .put(label('未达标', text.name, { fill: colour.inkSoft }).as('lblNo'), { right: 44, top: 78 });
};
