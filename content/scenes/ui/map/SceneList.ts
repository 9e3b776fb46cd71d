import { box, dialog, Piece, tabBar } from '../../kit';
import { groupSize, pointSize } from '../../kit/travel';

const gap = 12;
const width = 2 * pointSize.width + gap;

/** From here one travels: kinds of islands, groups of them, and below them the places of one group on their maps. */
export default () => {
  const group = new Piece('View', groupSize.width, groupSize.height).add(
    new Piece('Button', groupSize.width - 6, groupSize.height - 6, {
      skin: 'ui/gg/button-blue-small.png',
      label: '群岛',
      labelSize: 26,
      labelColors: '#ffffff',
      labelStroke: 4,
      labelStrokeColor: '#0f4178',
      labelPadding: '0,0,0,6',
    }).named('btn'),
  );
  const groups = new Piece('List', width, groupSize.height, { repeatY: 1, hScrollBarSkin: '', selectEnable: true })
    .as('listBtn')
    .add(group);
  const point = new Piece('View', pointSize.width, pointSize.height).of('view/map/SceneListItem');
  const points = new Piece('List', width, 2 * (pointSize.height + gap), {
    repeatX: 2,
    spaceX: gap,
    spaceY: gap,
    vScrollBarSkin: '',
  });
  return dialog({
    title: '传送',
    width: 700,
    tabs: tabBar(['群岛'], 220),
    rows: [box(width, groupSize.height).put(groups), points.as('list').add(point)],
    gap: 8,
  });
};
