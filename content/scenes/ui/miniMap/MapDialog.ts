import { box, button, closeButton, dialog, iconButton, label, Piece, picture, progress, text } from '../../kit';

const [width, height] = [612, 800];

/** Up: the view. Below it what belongs to one island, or a hint while all are shown. */
export default () => {
  const view = new Piece('Panel', width, height, { hScrollBarSkin: '', vScrollBarSkin: '', bgColor: '#2391cf' });
  const back = iconButton('ui/function/Map.png', 76)
    .as('imgBack')
    .put(label('群岛', text.onWood, { size: 20 }).set({ mouseEnabled: false }), { bottom: -6 })
    .put(box(28, 28, { mouseEnabled: false }).as('boxBackRP'), { right: -4, top: -4 });
  const bar = progress(230, 'gold')
    .as('prog')
    .put(label('0%', text.count, { size: 20 }).as('lblProg'), { top: 1 });
  const island = box(width, 84)
    .as('boxMin')
    .put(back, { left: 6 })
    .put(label('探索', text.name), { left: 100 })
    .put(bar, { left: 156 })
    .put(button('任务').as('btnTask'), { right: 6 });
  const all = box(width, 84).as('boxBig').put(label('点选岛屿，查看它的地图', text.name).as('lblWhere'));
  return dialog({
    title: '橘帆港',
    titleWidth: 240,
    width: 680,
    gap: 10,
    rows: [
      box(width, height)
        .put(view.as('panel'))
        .put(picture('frame', width + 10, height + 10).set({ mouseEnabled: false })),
      box(width, 84).put(island).put(all),
    ],
    closes: false,
  }).put(closeButton().as('boxClose'), { right: -8, top: -14 });
};
