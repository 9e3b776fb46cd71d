import { face, image, label, Piece, row, text, titlePlate } from '../../kit';

export const chatWidth = 576;
const faceSize = 92;
/** A bubble begins this far from the list's edge. */
const aside = 104;

/** Who speaks stands above the bubble; the bubble grows with its text. */
function half(own: boolean): Piece {
  const side = own ? 'right' : 'left';
  const speaker = [titlePlate('sailor').named('uiTitle'), label('罗莎 Lv.34', text.count).named('lblName')];
  const look = { font: text.body.font, fontSize: 22, leading: 4, color: own ? '#404142' : '#434342', width: 410 };
  return new Piece('View', chatWidth, 110)
    .named(own ? 'uiRight' : 'uiLeft')
    .put(face('rosa', 'frame-wood', faceSize).named('uiHead'), { [side]: 4, top: 4 })
    .put(row(own ? speaker.reverse() : speaker, 6), { [side]: aside + 8, top: 0 })
    .put(image(`ui/chat/bubble-${own ? 'own' : 'other'}.png`, 448, 58).named('imgSkin'), { [side]: aside, top: 40 })
    .add(new Piece('HtmlText', 410, 30, look).loose().set({ width: 410 }).named('html'));
}

/** One message: others speak from the left, the player from the right. */
export default () => new Piece('View', chatWidth, 110).add(half(false), half(true));
