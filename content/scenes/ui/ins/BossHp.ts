import { image, label, Piece, panel, picture, text } from '../../kit';

/** Of a full layer. Code reads it from `imgMaxHp`. */
const length = 352;
const bar = (colour: string) => picture(`bar-${colour}-fill`, length, 24);

/** The boss's life in ten layers. The one below shows through, so each that falls is seen. */
export default (named = true) => {
  const name = label('熔岩蟹王 Lv.40', text.count, { size: 23, fill: '#ffe27a' }).as('lblName');
  const whole = new Piece('View', 440, 96, { mouseEnabled: false })
    .put(picture('bar-red', length + 8, 34), { left: 76, top: 42 })
    .put(panel('jgg_01', length, 24).as('imgMaxHp'), { left: 80, top: 47 })
    .put(bar('purple').as('imgHp2'), { left: 80, top: 47 })
    .put(
      bar('red')
        .set({ width: length * 0.62 })
        .as('imgHp1'),
      { left: 80, top: 47 },
    )
    .put(label('x7', text.count, { size: 28 }).as('lblHp'), { left: 388, top: 41 })
    .put(image('ui/ins/lair.png', 92), { left: 0, top: 2 })
    .put(image('ui/ins/head-xiewang.png', 64).as('imgHead'), { left: 14, top: 14 });
  return named ? whole.put(name, { left: 96, top: 10 }) : whole;
};
