import { box, image, label, Piece, page, picture, text } from '../../kit';

/** The button in the middle of the bar, larger than its neighbours: with it one sets sail. */
const flagship = () =>
  new Piece('View', 146, 200, { mouseEnabled: false })
    .named('flagship')
    .put(image('ui/main/medal-large.png', 146), { top: 0 })
    .put(image('ui/main/ship.png', 112, 107), { top: 14 })
    .put(image('ui/main/wake.png', 112, 25), { top: 106 })
    .put(
      picture('button-gold-medium', 146, 62).put(
        label('远航', text.onWood, { size: 32, stroke: '#8f4706' }).named('lblName'),
        {
          top: 11,
        },
      ),
      { top: 126 },
    );

/** Parts of the main screen that are built when they are needed, each by its name. */
export default () => {
  // They slide to their edge, so the distance from the screen's edge is that of the part around them.
  const upper = box(700, 0, { left: 10, right: 10, top: 0, mouseThrough: true })
    .named('boxRTUpper')
    .script('view/main/MainUpperRTScript')
    .add(
      box(0, 0, { right: 0, y: 100, mouseThrough: true }).loose().named('boxRightUpper'),
      box(0, 0, { left: 0, y: 240, mouseThrough: true }).loose().named('boxLeftUpper'),
    );
  const lower = box(720, 190, { left: 4, right: 4, bottom: 2 })
    .named('boxRTLower')
    .script('view/main/MainLowerRTScript')
    .add(
      image('ui/main/bar.png', 712, 190).set({ left: 0, right: 0 }),
      box(0, 0, { centerX: 0, y: 20, mouseThrough: true }).loose().named('boxLeftLower'),
    );
  return page().add(upper, lower, flagship());
};
