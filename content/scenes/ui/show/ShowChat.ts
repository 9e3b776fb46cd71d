import {
  badge,
  box,
  button,
  colour,
  field,
  iconButton,
  label,
  Piece,
  page,
  panel,
  picture,
  screen,
  text,
} from '../../kit';
import { chatWidth } from './ShowChatItem';

const height = 1048;
const tab = { width: 96, height: 84 };

/** A channel; the chosen one is lit and touches the messages. */
function channel(words: string, unread = '', on = false): Piece {
  const whole = picture(on ? 'side-tab-on' : 'side-tab', tab.width, tab.height).put(
    label(words, text.onWood, on ? { fill: colour.ink, stroke: colour.cream, size: 25 } : { size: 25 }),
    { top: 21 },
  );
  return unread ? whole.put(badge(unread).named('notRead'), { right: 0, top: -10 }) : whole;
}

/** The sheet slides up from the foot of the screen; the world stays in sight above it. */
export default () => {
  const sheet = box(screen.width, height).as('boxSheet');
  sheet.put(panel('shadow', screen.width + 60, height + 60).set({ mouseEnabled: false }), { top: -26 });
  sheet.put(iconButton('ui/chat/fold.png', 128, 50).as('btnFlod'), { top: -40 });
  sheet.put(panel('planks', screen.width - 20, height - 20).set({ tiled: true }));
  sheet.put(panel('window', screen.width, height));
  const channels = [
    channel('传闻'),
    channel('跨服', '99'),
    channel('世界', '', true),
    channel('大船团', '3'),
    channel('私聊', '1'),
    channel('战队'),
  ];
  sheet.put(panel('deep', chatWidth + 8, height - 136), { left: 118, top: 24 });
  sheet.put(new Piece('Panel', chatWidth, height - 156, { vScrollBarSkin: '' }).as('listChat'), { left: 122, top: 34 });

  channels.forEach((each, index) => void sheet.put(each, { left: 20, top: 34 + index * (tab.height + 14) }));

  const line = field('input', 410, { height: 66, prompt: '点击聊天[谨防诈骗]', maxChars: 100 });
  line.put(label('0/100', text.caption, { size: 18 }).as('lblNum'), { right: 16, top: 22 });
  sheet.put(iconButton('ui/chat/faces.png', 64).as('imgEmoji'), { left: 34, bottom: 32 });
  sheet.put(line, { left: 112, bottom: 31 });
  sheet.put(button('发送', { width: 152 }).as('btnSend'), { right: 30, bottom: 30 });
  return page().put(sheet, { left: 0, bottom: 0 });
};
