import { button, colour, image, itemIcon, label, Piece, panel, rewards, row, stamp, text } from '../../kit';

/** One of three ways to help, each on paper of its own colour. */
export default () => {
  const small = { size: 19 };
  return new Piece('View', 199, 326)
    .put(image('ui/guild/dct_05_01.png', 199, 326).as('imgBg'))
    .put(
      label('钉几块木板', text.count, { size: 25, stroke: '#1f651f' })
        .set({ width: 199, align: 'center' })
        .as('lblName'),
      { left: 0, top: 14 },
    )
    .put(label('船团经验+100', text.caption, { ...small, fill: colour.good }).as('lblDesc'), { top: 50 })
    .put(panel('well', 175, 92), { top: 80 })
    .put(rewards(2, 0.58).as('list'), { top: 87 })
    .put(row([itemIcon('gold', 30).as('imgReward'), label('5000', text.count, { size: 22 }).as('lblReward')], 4), {
      top: 180,
    })
    .put(
      row(
        [
          label('建设次数:', text.caption, small),
          label('1', text.name, { size: 20, fill: colour.good }).as('lblCount'),
          label('/1', text.name, { size: 20, fill: colour.good }).as('lblLimit'),
        ],
        2,
      ),
      { top: 220 },
    )
    .put(button('建设', { width: 150, size: 'small' }).as('btnBuild'), { bottom: 20 })
    .put(stamp('已完成', 'stamp-green').as('imgFinish').set({ visible: false }), { bottom: 20 });
};
