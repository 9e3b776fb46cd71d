import { box, colour, image, label, Piece, panel, picture, text } from '../../kit';

/** A note that hangs over a cell and points down at it. */
const note = (words: string, width: number) =>
  box(width, 66).put(panel('bubble', width, 56).put(label(words, text.caption, { fill: colour.ink })));

/** The button in the middle of the bar, larger than its neighbours: with it one sets sail. */
export const flagship = () =>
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

/** What a function's cell bears at times; each part is built by its name when it is needed. */
export default () =>
  new Piece('View', 100, 104).add(
    new Piece('View', 96, 26)
      .put(picture('pill', 96, 26))
      .put(label('00:00:00', text.count, { size: 19, strokeWidth: 4 }).as('lblCD'))
      .named('comExt1')
      .set({ centerX: 0, bottom: 20, mouseEnabled: false }), // above the name, also on small signs
    new Piece('View', 56, 30)
      .put(panel('jgg_31', 56, 30))
      .put(
        box(40, 24)
          .named('box')
          .add(
            label('0', text.count, { size: 20, strokeWidth: 0 }).named('lbNum1').set({ right: 21, centerY: 0 }),
            label('/0', text.count, { size: 20, strokeWidth: 0, fill: '#000000' })
              .named('lbNum2')
              .set({ x: 20, centerY: 0 }),
          ),
      )
      .named('imgNum')
      .set({ right: 6, y: 82, mouseEnabled: false }),
    note('等级已达到上限\n前往提升头衔', 176).named('imgVoyage').set({ centerX: 150, y: -80, mouseEnabled: false }),
    picture('gg_43', 42, 26).named('imgTips').set({ right: 0, y: 0, mouseEnabled: false }),
    picture('tag-hot', 54, 26)
      .put(label('特惠', text.count, { size: 19, strokeWidth: 3 }), { left: 7, top: 0 })
      .named('imgSell')
      .set({ x: 0, y: 0, mouseEnabled: false }),
    flagship(),
  );
