import { box, image, label, Piece, playerHead, playerTitle, row, text } from '../../../kit';

export const chatWidth = 576;
/** A bubble begins this far from the list's edge. */
const aside = 104;

/** Who speaks stands above the bubble; the bubble grows with its text. */
function half(own: boolean): Piece {
  const side = own ? 'right' : 'left';
  const speaker = [
    playerTitle().as('uiTitle'),
    label('罗莎 Lv.34', text.count).as('lblName'),
    label('【橘子湾】', text.count, { size: 19 }).as('lblServer'),
  ];
  const look = { font: text.body.font, fontSize: 22, leading: 4, color: own ? '#404142' : '#434342' };
  const words = new Piece('HtmlText', 410, 30, look)
    .loose()
    .set({ width: 410, x: own ? 14 : 26, y: 10 })
    .as('html');
  const hangs = { [own ? 'right' : 'x']: aside, y: 38 }; // by its edge, since its width changes
  const whole = new Piece('View', chatWidth, 110).as(own ? 'uiRight' : 'uiLeft');
  if (!own)
    whole
      .put(
        image('ui/main/medal.png', 84).as('imgNews').set({ visible: false }).put(image('icon/item/megaphone.png', 50)),
        { left: 8, top: 6 },
      )
      .put(image('ui/chat/bubble-news.png', 448, 58).as('imgNewsSkin').set({ visible: false }), {
        left: aside,
        top: 38,
      });
  return whole
    .put(playerHead(92).as('uiHead'), { [side]: 4, top: 4 })
    .put(row(own ? speaker.reverse() : speaker, 6), { [side]: aside + 8, top: 0 })
    .add(
      image(`ui/chat/bubble-${own ? 'own' : 'other'}.png`, 448, 58)
        .set(hangs)
        .as('imgSkin'),
    )
    .add(box(448, 58).add(words).set(hangs).as('box'));
}

/** One message: others speak from the left, the player from the right. */
export default () => new Piece('View', chatWidth, 110).add(half(false), half(true));
