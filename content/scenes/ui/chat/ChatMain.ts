import { box, button, everywhere, field, iconButton, image, label, Piece, page, panel, screen, text } from '../../kit';
import { chatWidth } from './item/ChatItem';

const height = 1048;
/** The sheet slides up from the foot of the screen; the world stays in sight above it. */
export default () => {
  const sheet = box(screen.width, height).as('boxSheet');
  sheet.put(panel('shadow', screen.width + 60, height + 60).set({ mouseEnabled: false }), { top: -26 });
  sheet.put(iconButton('ui/chat/fold.png', 128, 50).as('btnFlod'), { top: -40 });
  sheet.put(panel('planks', screen.width - 20, height - 20).set({ tiled: true }));
  sheet.put(panel('window', screen.width, height));

  const ground = panel('deep', chatWidth + 8, 100).set(everywhere);
  const room = box(chatWidth + 8, height - 58);
  // What is said floats over a sunken town.
  const town = box(0, 0, { left: 5, right: 5, top: 5, bottom: 5, clips: true, alpha: 0.34 }).add(
    image('single/worldBoss/abyss.jpg', 950, 1000).set({ centerX: 0, bottom: 0 }),
  );
  room.add(box(0, 0, everywhere).add(ground, town).as('boxView'));
  sheet.put(room, { left: 118, top: 24 });
  sheet.put(new Piece('Tab', 96, 6 * 98, { vertical: true, space: 14 }).as('tab'), { left: 20, top: 34 });

  const line = field('input', 410, { height: 66, prompt: '点击聊天[谨防诈骗]', spare: 84 });
  line.put(label('0/100', text.caption, { size: 19 }).as('lblNum'), { right: 16, top: 22 });
  const foot = box(screen.width, 66).as('boxInput');
  foot.put(iconButton('ui/chat/faces.png', 64).as('imgEmoji'), { left: 34, top: 1 });
  foot.put(line, { left: 112, top: 0 });
  foot.put(button('发送', { width: 152 }).as('btnSend'), { right: 30, top: -5 });
  sheet.put(foot, { left: 0, bottom: 31 });
  return page().set({ mouseThrough: true }).put(sheet, { left: 0, bottom: 0 });
};
