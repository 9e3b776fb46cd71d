import { box, image, label, Piece, row, text } from '../../kit';

/** Held and needed amount of something. */
export default () => {
  const icon = box(46, 46)
    .put(image('', 46).named('imgCostBg'))
    .put(image('', 30).set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }).named('imgCost'));
  const words = (name: string) => label('0', text.name).named(name);
  const line = row([icon.named('costbox'), row([words('lblLeft'), words('lblRight')], 0)]);
  return new Piece('View', 160, 46).put(line.named('hbox'), { left: 0, top: 0 });
};
