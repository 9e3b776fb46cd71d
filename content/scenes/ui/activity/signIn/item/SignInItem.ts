import { box, image, Piece, rewards, stamp } from '../../../../kit';

/** Days in a row, and their gift; the whole lantern can be tapped. */
export default () =>
  new Piece('View', 212, 226)
    .put(image('single/activity/lxcz_03_01.png', 212, 226).as('imgBg'), { left: 0, top: 0 })
    .put(
      box(212, 226)
        .put(image('ui/signln/lxcz_04_01.png', 68, 37).as('imgDay'), { top: 16 })
        .put(rewards(2, 0.7).as('listItem'), { top: 84 })
        .as('box'),
      { left: 0, top: 0 },
    )
    .put(
      box(212, 226, { mouseEnabled: false }).put(stamp('已领取', 'stamp-green'), { left: 36, top: 150 }).as('imgMb'),
      { left: 0, top: 0 },
    );
