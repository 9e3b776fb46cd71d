import { box, button, dialog, field, label, Piece, spread, text } from '../../kit';

const width = 470;
const fieldWidth = 340;

const line = (caption: string, control: Piece) =>
  spread([box(110, 56).put(label(caption, text.name), { left: 0 }), control], width);

/** An account of our own: a name, a password, and the names that were used here before. */
export default () => {
  const records = new Piece('Picker', fieldWidth, 52, {
    skin: 'ui/gg/choice.png',
    labelFont: text.body.font,
    labelSize: 21,
    labelColors: text.body.fill,
  });
  const known = line('最近登录:', records.as('records')).as('boxRecords');
  const hint = label('第一次出海？填好账号和密码，再点“注册”', text.caption).as('lblHint');
  return dialog({
    title: '登陆',
    width: 600,
    gap: 20,
    rows: [
      line('账号:', field('username', fieldWidth, { prompt: '请输入账号', maxChars: 32 })),
      line('密码:', field('password', fieldWidth, { prompt: '请输入密码', maxChars: 64, password: true })),
      box(width, 56).put(known).put(hint),
    ],
    buttons: [
      button('注册', { colour: 'blue', width: 200 }).as('btnReg'),
      button('登陆', { width: 200 }).as('btnLogin'),
    ],
  });
};
