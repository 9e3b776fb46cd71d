import { button, colour, label, Piece, panel, picture, playerHead, row, text } from '../../kit';

/** Somebody who wants to belong to the guild. */
export default () => {
  const small = { size: 20 };
  const act = (words: string, tint: 'gold' | 'blue') => button(words, { colour: tint, size: 'small', width: 100 });
  return new Piece('View', 598, 118)
    .put(panel('card', 598, 112), { left: 0, top: 2 })
    .put(playerHead(92).as('uiHead'), { left: 12, top: 9 })
    .put(row([label('小鱼干', text.name).as('lblName'), label('28级', text.caption, small).as('lblLevel')], 10), {
      left: 118,
      top: 16,
    })
    .put(
      row(
        [
          picture('attribute-power', 26),
          label('6.2万', text.caption, { fill: colour.ink, size: 20 }).as('lblPower'),
          label('[橘子湾]', text.caption, small).as('labServer'),
        ],
        6,
      ),
      { left: 114, top: 62 },
    )
    .put(act('拒绝', 'blue').as('btnRefuse'), { right: 124, top: 31 })
    .put(act('同意', 'gold').as('btnAgree'), { right: 16, top: 31 });
};
