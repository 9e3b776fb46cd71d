import { button, colour, image, label, Piece, panel, picture, playerHead, row, text } from '../../kit';

/** One of the guild: who he is, what he has done for it, when he was here last. */
export default () => {
  const small = { size: 20 };
  return new Piece('View', 610, 124)
    .put(panel('card', 610, 118), { left: 0, top: 2 })
    .put(playerHead(98).as('uiHead'), { left: 12, top: 9 })
    .put(image('ui/guild/dct_02_03.png', 42).as('imgJobType').set({ mouseEnabled: false }), { left: 80, top: 72 })
    .put(
      row(
        [
          label('罗莎[橘子湾]', text.name, { fill: '#4d4e4f' }).as('lblName'),
          label('41级', text.caption, small).as('lblLevel'),
        ],
        10,
      ),
      { left: 134, top: 14 },
    )
    .put(
      row(
        [
          picture('attribute-power', 26),
          label('9.6万', text.caption, { fill: colour.ink, size: 20 }).as('lblPower'),
          label('[在线]', text.caption, { fill: '#278325', size: 20 }).as('lblOnline'),
        ],
        6,
      ),
      { left: 130, top: 48 },
    )
    .put(
      row(
        [
          label('贡献:', text.caption, small),
          label('3280', text.caption, { fill: '#b35407', size: 20 }).as('lblContribute'),
        ],
        4,
      ),
      { left: 134, top: 82 },
    )
    .put(button('管理', { colour: 'blue', size: 'small', width: 116 }).as('btnAppoint'), { right: 20, top: 34 });
};
