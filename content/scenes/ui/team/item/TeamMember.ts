import { box, button, colour, label, Piece, panel, picture, playerHead, row, text } from '../../../kit';

/** One of the team. The buttons are those that somebody may use on him. */
export default () => {
  const act = (words: string, tint: 'blue' | 'red' = 'blue') =>
    button(words, { colour: tint, size: 'small', width: 104 });
  const leader = picture('tag-hot', 78, 34)
    .put(label('队长', text.count, { size: 19, strokeWidth: 4 }), { left: 14, top: 3 })
    .as('imgLeader');
  const buttons = row(
    [
      act('转让').as('btnTransfer'),
      act('移除', 'red').as('btnKick'),
      act('离开').as('btnLeave'),
      act('解散', 'red').as('btnDisband'),
    ],
    8,
  );
  return new Piece('View', 660, 124)
    .put(panel('card', 660, 118), { left: 0, top: 2 })
    .put(playerHead(98).as('uiHead'), { left: 14, top: 9 })
    .put(row([label('海风船长', text.name).as('lblName'), leader], 8), { left: 126, top: 18 })
    .put(
      row(
        [
          picture('attribute-power', 26),
          label('12.8万', text.caption, { fill: colour.ink, size: 20 }).as('lblPower'),
          label('【橘子湾】', text.caption, { size: 20 }).as('lblServer'),
        ],
        4,
      ),
      { left: 122, top: 52 },
    )
    .put(label('队长规则', text.caption, { size: 19, fill: '#1b6fc4' }).as('lblRule'), { left: 126, top: 84 })
    .put(box(440, 52).add(buttons.set({ right: 0, y: 0 })), { right: 18, top: 34 });
};
