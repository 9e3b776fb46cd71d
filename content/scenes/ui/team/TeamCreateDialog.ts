import {
  box,
  button,
  dialog,
  field,
  image,
  innerWidth,
  label,
  picture,
  price,
  row,
  scenery,
  sideArrow,
  text,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

/** A sign and a name. The signs pass by in `boxIcon`; the one in the middle is taken. */
export default () => {
  const sky = scenery('single/team/zd_bg_03.jpg', width, 330, { size: [720, 1280], cut: 170 })
    .put(image('ui/effect/rays.png', 380).set({ mouseEnabled: false }), { top: -24 })
    .put(box(width - 16, 250, { clips: true, mouseThrough: true }).as('boxIcon'), { top: 24 })
    .put(sideArrow('left').as('imgLeft'), { left: 18, top: 122 })
    .put(sideArrow('right').as('imgRight'), { right: 18, top: 122 })
    .put(picture('pill', 210, 38).put(label('左右滑动选队徽', text.count, { size: 19 })), { bottom: 12 });
  return dialog({
    title: '创建战队',
    titleWidth: 160,
    width: wideDialog,
    rows: [
      sky,
      field('inputName', width, { prompt: '给战队起个名字', align: 'center', height: 64 }),
      row([label('花费', text.name), price('diamond', '200')]),
    ],
    gap: 20,
    buttons: [button('创建', { size: 'large', width: 300 }).as('btnCreate')],
  });
};
