import { button, colour, label, Piece, panel, playerHead, row, text } from '../../../kit';

const [width, height] = [600, 130];
const fact = { size: 20 };

/** A friend who may have the letter, or lack it. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, height))
    .put(playerHead(104).as('uiHead'), { left: 12, top: 12 })
    .put(label('罗莎', text.heading, { size: 27 }).as('lblName'), { left: 132, top: 16 })
    .put(row([label('船团:', text.caption, fact), label('暂无', text.caption, fact).as('lblGuild')], 4), {
      left: 132,
      top: 57,
    })
    .put(
      row(
        [
          label('战力:', text.caption, fact),
          label('9.6万', text.caption, { ...fact, fill: colour.ink }).as('lblPower'),
        ],
        4,
      ),
      { left: 132, top: 88 },
    )
    .put(button('索要', { width: 130 }).as('btn'), { right: 20, top: 34 });
