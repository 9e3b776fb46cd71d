import { box, goodsSize, image, label, Piece, panel, picture, text } from '../../../../kit';

const [width, height] = [672, 120];
const scale = 0.66;

const lane = (columns: number) => {
  const each = Math.round(goodsSize.width * scale);
  return new Piece('List', columns * each, Math.round(136 * scale), {
    repeatY: 1,
    spaceX: each - goodsSize.width,
    hScrollBarSkin: '',
  }).add(new Piece('View', 140, 160, { scaleX: scale, scaleY: scale }).of('view/zhanLing/ZhanLingGood'));
};

const card = (look: string, wide: number) => new Piece('Button', wide, height - 8, { skin: `ui/jgg/${look}.png` });

const taken = (wide: number) =>
  box(wide, height - 8, { mouseEnabled: false }).put(picture('seal-green', 62), { right: -6, bottom: -4 });

/** A level: what everybody gets at the left, what the senior pass adds at the right, between them how far one is. */
export default () =>
  new Piece('View', width, height)
    .put(panel('row-dark', width, height - 4).as('imgBg'), { top: 0 })
    .put(card('card', 178).as('btnNormaReward'), { left: 6, top: 2 })
    .put(lane(1).as('normalList'), { left: 49, top: 10 })
    .put(taken(178).as('boxNormaReward'), { left: 6, top: 2 })
    .put(card('card-on', 352).as('btnLuxuryReward'), { right: 6, top: 2 })
    .add(lane(3).as('luxuryList').set({ centerX: 154, y: 10 }))
    .put(picture('lock', 30, 35).as('imgUnlockLuxury').set({ mouseEnabled: false }), { right: 14, top: 10 })
    .put(taken(352).as('boxLuxuryReward'), { right: 6, top: 2 })
    // The road from level to level runs down the middle.
    .put(panel('jgg_01', 14, height).as('imgProg'), { left: 242, top: 0 })
    .put(new Piece('ProgressBar', height, 14, { skin: 'ui/gg/bar-green-small.png', value: 1, angle: 90 }).as('prog'), {
      left: 256,
      top: 0,
    })
    .put(image('ui/main/medal.png', 84).set({ mouseEnabled: false }), { left: 207, top: 16 })
    .put(box(84, 40, { mouseEnabled: false }).put(label('10', text.count, { size: 28 }).as('lblProgress')), {
      left: 207,
      top: 37,
    })
    .put(picture('lock', 30, 35).as('imgUnlock').set({ mouseEnabled: false }), { left: 266, top: 70 });
