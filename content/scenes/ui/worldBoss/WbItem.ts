import { box, checkBox, colour, image, label, Piece, panel, picture, row, text } from '../../kit';

const length = 170;

/** A beast on the list: alive and hunted, dead until it comes back, or still too strong. */
export default () => {
  const state = (name: string) => box(250, 92).as(name);
  const alive = state('boxBoss')
    .put(
      row(
        [image('ui/function/Friend.png', 30), label('12/50', text.name, { size: 22, fill: colour.good }).as('lblNum')],
        6,
      ),
      { left: 12, top: 8 },
    )
    .put(picture('bar-red', length + 8, 30), { left: 10, top: 50 })
    .put(panel('jgg_01', length, 20).as('imgMaxHp'), { left: 14, top: 55 })
    .put(
      box(length, 20, { clips: true })
        .as('panelHp')
        .put(picture('bar-red-fill', length, 20), { left: 0, top: 0 }),
      { left: 14, top: 55 },
    )
    .put(label('100%', text.count, { size: 19 }).set({ width: length, align: 'center' }).as('lblHp'), {
      left: 14,
      top: 53,
    });
  const dead = state('boxDead')
    .set({ visible: false })
    .put(label('重新浮出水面', text.caption, { size: 19 }), { left: 12, top: 14 })
    .put(label('00:12:33', text.name, { size: 26, fill: colour.bad }).as('lblTime'), { left: 12, top: 42 });
  const locked = state('boxLock')
    .set({ visible: false })
    .put(picture('lock', 36, 42), { left: 12 })
    .put(label('50级解锁', text.name, { size: 22, fill: colour.bad }).as('lblLock'), { left: 58, top: 32 });
  return new Piece('View', 664, 110)
    .put(panel('card', 664, 104).as('img'), { left: 0, top: 2 })
    .put(panel('card-on', 664, 104).as('imgSelect').set({ visible: false }), { left: 0, top: 2 })
    .put(image('ui/ins/lair.png', 92), { left: 12, top: 6 })
    .put(image('icon/generalIcon/tunchuan.png', 62).as('imgHead'), { left: 27, top: 20 })
    .put(label('吞船鲸', text.name, { size: 26 }).as('lblName'), { left: 118, top: 18 })
    .put(label('3阶', text.caption, { size: 21, fill: '#b35407' }).as('lblLevel'), { left: 118, top: 58 })
    .put(alive, { left: 284, top: 8 })
    .put(dead, { left: 284, top: 8 })
    .put(locked, { left: 284, top: 8 })
    .put(
      checkBox()
        .as('cbFollow')
        .add(label('关注', text.caption, { size: 19 }).set({ centerX: 0, y: 50, mouseEnabled: false })),
      { right: 34, top: 14 },
    );
};
