import { box, dialog, figure, image, innerWidth, Piece, scenery, slimDialog } from '../../kit';

const width = innerWidth(slimDialog);

/** One hunt for the price, and the booty, of several. */
export default () => {
  const sea = scenery('single/worldBoss/sea.jpg', width, 220, { size: [720, 760], cut: 230 });
  for (const [left, top, scale] of [
    [76, 26, 0.5],
    [394, 26, 0.5],
    [224, 8, 0.66],
  ])
    sea.put(figure('spine/boss/citun.sk', 120, 160, scale), { left, top });
  const swell = image('ui/worldBoss/swell.png', width - 10, 112).set({ x: 0, y: 0 });
  return dialog({
    title: '多倍挑战',
    width: slimDialog,
    rows: [
      sea.put(box(width - 10, 62, { clips: true }).add(swell), { bottom: 5 }),
      new Piece('List', width, 2 * 184, { repeatX: 1, vScrollBarSkin: '' })
        .as('list')
        .set({ itemRender: 'view/worldBoss/item/VipSettingItem' }),
    ],
  });
};
