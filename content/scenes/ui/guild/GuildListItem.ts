import { button, colour, guildIcon, label, Piece, panel, picture, row, stamp, text } from '../../kit';

/** A guild among others: its flag, who sails with it, what it says. */
export default () => {
  const small = { size: 20 };
  const name = row(
    [
      picture('star', 30, 32),
      label('12', text.name, { fill: '#b35407', size: 24 }).as('lblLevel'),
      label('橘帆船团', text.name, { size: 26 }).as('lblName'),
      label('[橘子湾]', text.caption, { size: 19 }).as('labServerName'),
    ],
    5,
  );
  const facts = row(
    [
      label('船员', text.caption, small),
      label('26/30', text.caption, { fill: colour.ink, size: 20 }).as('lblCount'),
      picture('attribute-power', 26),
      label('268万', text.caption, { fill: colour.ink, size: 20 }).as('lblPower'),
      label('(需要审批)', text.caption, { fill: colour.bad, size: 19 }).as('lblApproval'),
    ],
    6,
  );
  return new Piece('View', 610, 136)
    .put(panel('card', 610, 130), { left: 0, top: 2 })
    .put(guildIcon(112).as('guildIcon'), { left: 14, top: 10 })
    .put(name, { left: 122, top: 14 })
    .put(facts, { left: 124, top: 50 })
    .put(label('风往哪儿吹，我们往哪儿开。', text.caption, { size: 19, width: 360 }).as('lblNotice'), {
      left: 124,
      top: 84,
    })
    .put(stamp('已申请', 'stamp-green').as('imgApply').set({ visible: false }), { right: 16, top: 6 })
    .put(button('申请', { size: 'small', width: 112 }).as('btnApply'), { right: 18, top: 66 });
};
