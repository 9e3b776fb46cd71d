import {
  box,
  button,
  colour,
  iconButton,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  playerHead,
  row,
  space,
  stamp,
  text,
} from '../../../kit';

const width = innerWidth(700);
const small = (words: string, tint: 'gold' | 'blue', room = 122) =>
  button(words, { colour: tint, size: 'small', width: room });

/** A player, and what can be done with him: that depends on the page. */
export default () => {
  const facts = { size: 20 };
  const who = [
    label('罗莎', text.heading, { size: 27 }).as('lblName'),
    label('[橘子湾]', text.caption, { size: 19 }).as('lblServer'),
  ];
  const guild = [label('大船团:', text.caption, facts), label('暂无', text.caption, facts).as('lblGuild')];
  const power = [
    picture('attribute-power', 26),
    label('9.6万', text.caption, { fill: colour.ink, size: 20 }).as('lblPower'),
    label('【在线】', text.caption, { fill: colour.good, size: 20 }).as('imgOnline'),
  ];
  const ask = box(96, 104)
    .as('btnApply')
    .put(image('ui/friend/hy_tb_sqhy.png', 62).as('imgApply'), { top: 6 })
    .put(label('申请好友', text.name, { size: 20 }).as('lbApply'), { top: 72 });
  return new Piece('View', width + 20, 134)
    .put(panel('card', width, 124), { left: 10, top: 4 })
    .put(playerHead(108).as('uiHead'), { left: 18, top: 12 })
    .put(row(who, space.small), { left: 136, top: 19 })
    .put(row(guild, 2), { left: 136, top: 58 })
    .put(row(power, 4), { left: 132, top: 88 })
    .put(small('送礼', 'blue').as('btnSendGift'), { right: 94, top: 54 })
    .put(small('收礼', 'gold').as('btnGetGift'), { right: 94, top: 54 })
    .put(stamp('已赠送', 'stamp-green').as('imgSend'), { right: 84, top: 52 })
    .put(iconButton('ui/function/Settings.png', 48).as('btnSet'), { right: 30, top: 54 })
    .put(ask, { right: 34, top: 12 })
    .put(small('拒绝', 'blue', 104).as('btnReject'), { right: 140, top: 54 })
    .put(small('同意', 'gold', 104).as('btnAccept'), { right: 26, top: 54 })
    .put(small('解除', 'blue').as('btnRemove'), { right: 30, top: 54 });
};
