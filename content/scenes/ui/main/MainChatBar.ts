import { badge, box, html, image, Piece, panel, text } from '../../kit';

const [width, height] = [410, 38];
/** Beyond it the thumb steers. */
const tapWidth = 258;

/** The newest line of the chat, cut off before the badge, and how many have not been read. */
export default () => {
  // What does not fit goes to a second line, which lies below the edge: so no letter is cut in half.
  const line = html('', text.body, width - 88, { size: 19, fill: '#ffffff' })
    .as('html')
    .set({ mouseEnabled: false, leading: 14 });
  return new Piece('View', width, height, { mouseThrough: true })
    .put(panel('smoke', width, height).set({ mouseEnabled: false }))
    .put(image('ui/function/Chat.png', 30), { left: 8, top: 4 })
    .put(box(width - 88, 30, { clips: true, mouseThrough: true }).add(line), { left: 44, top: 4 })
    .put(box(tapWidth, height), { left: 0 })
    .put(badge('99').as('notRead').set({ visible: false }), { right: -8, top: -14 });
};
