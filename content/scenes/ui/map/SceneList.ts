import { dialog, Piece, row, tabBar } from '../../kit';
import { groupSize, pointSize } from '../../kit/travel';

const height = 4 * (pointSize.height + 8);

/** From here one travels: kinds of islands, groups of them at the left, and the places of one group. */
export default () => {
  const group = new Piece('View', groupSize.width, groupSize.height).add(
    new Piece('Button', groupSize.width, groupSize.height - 6, {
      skin: 'ui/gg/tab.png',
      label: '群岛',
      labelSize: 24,
      labelColors: '#ffe9c4,#5a2e0e',
      labelStroke: 4,
      labelStrokeColor: '#4a2308,#fff6dc',
    }).named('btn'),
  );
  const groups = new Piece('List', groupSize.width, height, { repeatX: 1, vScrollBarSkin: '', selectEnable: true })
    .as('listBtn')
    .add(group);
  const point = new Piece('View', pointSize.width, pointSize.height).of('view/map/SceneListItem');
  const points = new Piece('List', pointSize.width, height, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' })
    .as('list')
    .add(point);
  return dialog({ title: '传送', width: 690, tabs: tabBar(['群岛'], 220), rows: [row([groups, points], 12, 'top')] });
};
