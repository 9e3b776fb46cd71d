import {
  box,
  button,
  colour,
  image,
  label,
  offerTime,
  Piece,
  panel,
  picture,
  row,
  screen,
  stretched,
  tabPage,
  text,
} from '../../kit';
import reward from './BusterRankRewardItem';

const light = { size: 21, strokeWidth: 4, fill: colour.sand };

/** A regatta of all captains: one's own place over the water, the prizes on the parchment. */
export default () => {
  const { whole, body } = tabPage();
  body.put(image('single/busterRank/power.jpg', screen.width, 420).as('img'), { left: 0, top: 90 });
  body.put(image('ui/busterRank/power.png', 346, 116).as('imgTitle'), { top: 92 });
  body.put(offerTime('lblTime', '活动剩余时间:2天06:30:08', 360), { top: 202 });
  const words = label('开服头几天，比比谁的船最硬', text.onWood, { size: 25 }).as('lblDesc');
  body.put(picture('band', 560, 60).put(words, { top: 8 }), { top: 436 });

  const place = row(
    [label('我的排名:', text.onWood, light), label('未上榜', text.count, { size: 28 }).as('lblMyRank')],
    4,
  );
  const score = row(
    [
      label('我的战力:', text.onWood, light).as('lblBoxScore'),
      label('12.8万', text.count, { size: 28, fill: colour.gold }).as('lblMyScore'),
    ],
    4,
  );
  const own = panel('plate', 704, 84)
    .put(box(240, 50).put(place), { left: 14 })
    .put(box(250, 50).put(score), { left: 254 })
    .put(button('查看榜单', { width: 176 }).as('btnRank'), { right: 14, top: 10 });
  body.put(own, { top: 504 });
  body.add(stretched(panel('parchment', 704, 560), 598, 14));
  const list = new Piece('List', 664, 500, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list').add(reward());
  body.add(stretched(list, 616, 32));
  return whole;
};
