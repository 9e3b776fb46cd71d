import { box, image, Piece, panel, text } from '../../kit';

const width = 660;
const height = 48;

/** Lies over the upper part of every screen; only its links take taps. */
export default () => {
  const { font, fill } = text.count;
  const words = new Piece('HtmlText', 10, 34, {
    font,
    color: fill,
    fontSize: 26,
    stroke: 4,
    strokeColor: '#000000',
    wordWrap: false,
  });
  const window = new Piece('Box', width, height, { clips: true, mouseThrough: true }).add(
    words.loose().as('html').set({ x: width, y: 6 }),
  );
  return new Piece('View', width, height, { centerX: 0, y: 211, mouseThrough: true })
    .put(panel('toast', width + 60, height).set({ mouseEnabled: false }))
    .put(window)
    .put(box(46, 46).put(image('ui/function/Notice.png', 46)).set({ mouseEnabled: false }), { left: -20 });
};
