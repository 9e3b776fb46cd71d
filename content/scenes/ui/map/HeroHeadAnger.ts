import { box, image, label, Piece, qualityFrame, text, thinBar } from '../../kit';

const [width, height] = [78, 98];

/** One of the crew: his face, how far his skills are, and a shade with the time while he lies low. */
export default () => {
  const head = new Piece('View', width, height)
    .put(qualityFrame('orange', 68).as('imgOrder'), { top: 4 })
    .put(image('icon/generalIcon/beilu.png', 54).as('imgHead'), { top: 10 });
  const bars = new Piece('View', width, 24)
    .put(thinBar('gold', 0).as('prgAnger1'), { top: 0 })
    .put(thinBar('blue', 0).as('prgAnger2'), { top: 11 });
  const mask = box(width, height, { visible: false })
    .as('boxMask')
    .put(image('ui/itemBox/veil.png', 68), { top: 4 })
    .put(image('ui/main/insMonster.png', 46), { top: 14 })
    .put(label('', text.count, { size: 30, strokeWidth: 7 }).as('lblTime'), { top: 62 });
  return new Piece('View', width, height)
    .put(image('ui/main/hero-place.png', width, height), { top: 0 })
    .put(head.as('uiHead'), { top: 0 })
    .put(bars.as('uiPrg'), { top: 70 })
    .put(mask, { top: 0 });
};
