import { box, button, checkLine, image, label, picture, poster, posterWidth, text, timePill } from '../../kit';

/** Code puts the first at 166 when he stands alone, which is the middle then. */
const slot = 368;

/** Somebody who can be won at the festival, on a stand of his own. Code shows him and writes his name. */
const guest = (name: string) => {
  const plate = picture('band-gold', 270, 56)
    .named('imgName')
    .put(label('', text.onWood, { size: 24 }).named('lblName'), { top: 7 });
  const shown = box(0, 0, { x: 184, y: 300 })
    .named('boxAni')
    .add(plate.set({ x: -135, y: 34 }));
  return box(slot, 400, { mouseEnabled: false })
    .put(image('single/bg/podium.png', 270, 98), { top: 262 })
    .add(box(slot, 400).named('panel').add(shown))
    .as(name);
};

/** The festival has opened: its poster, and whom one can meet there. */
export default () => {
  const view = box(posterWidth - 20, 690, { clips: true });
  view.add(image('single/moduleActivity/beach.jpg', 720, 1280).as('imgBg').set({ x: -20, y: -70 }));
  return poster({ height: 980, picture: view })
    .put(image('ui/moduleActivity/beach-title.png', 392, 132).as('imgTitle'), { top: 96 })
    .put(timePill('lblTime', 300), { top: 228 })
    .put(label('', text.body, { size: 23, width: 590, align: 'center', leading: 8 }).as('lblDesc'), { top: 716 })
    .put(guest('imgBg1'), { left: 27, top: 290 })
    .put(guest('imgBg2'), { left: 305, top: 290 })
    .put(button('前往', { size: 'large', width: 320 }).as('btnGo'), { top: 798 })
    .put(checkLine('今日不再提示').as('check'), { top: 904 });
};
