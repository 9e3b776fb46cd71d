import { image, label, Piece, row, text } from '../../kit';

export default () => {
  const state = row([image('ui/login/dl_04_02.png', 24).as('imgStatus'), label('良好', text.body).as('lblStatus')], 6);
  const recommended = image('ui/login/gg_47.png', 74, 32).put(
    label('推荐', text.count, { size: 19, strokeWidth: 4, stroke: '#8f4706' }),
    { left: 12, top: 3 },
  );
  return new Piece('View', 420, 92)
    .put(image('ui/login/dl_03.png', 420, 92))
    .add(label('橘子湾', text.heading).as('lblName').set({ x: 84, centerY: 0 }))
    .add(label('', text.caption).as('lblPlayer').set({ x: 84, y: 54 }))
    .put(state, { right: 22 })
    .put(recommended.as('imgRecommend'), { left: -2, top: 2 });
};
