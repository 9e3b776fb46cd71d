import { box, button, goodsStage, label, Piece, panel, picture, space, text } from '../../kit';

const [width, height, edge] = [600, 250, 42];

/** Keeps its distance from the edges while the tip grows with what is in it. */
const spread = (piece: Piece, side: number, top = side, bottom = top) =>
  piece.set({ left: side, right: side, top, bottom });

/** What an item is, where it can be had, and what can be done with it. */
export default () => {
  const whole = new Piece('View', width, height);
  whole.add(
    spread(panel('shadow', width, height).set({ mouseEnabled: false }), -26, -20, -32),
    spread(panel('planks', width, height).set({ tiled: true }), 12),
    spread(panel('window', width, height), 0),
    spread(panel('parchment', width, height).as('imgPage'), 30),
  );
  const role = picture('pill', 104, 38).put(label('战士', text.count).as('lbTag'), { top: 5 });
  const stage = goodsStage(width - 2 * edge, 'grid');
  const words = label('', text.body, { width: stage.width - 24, size: 23, align: 'center', leading: 6 });
  const about = box(stage.width, stage.height + 56)
    .put(stage, { left: 0, top: 0 })
    .put(label('', text.heading, { size: 32 }).as('lbName'), { top: stage.height + space.small })
    .put(role.as('boxTag'), { top: stage.height + 54 })
    .put(words.as('lbDesc'), { top: stage.height + 54 });
  whole.put(about, { left: edge, top: edge });
  whole.add(label('获取途径', text.heading).as('lbWays').set({ centerX: 0 }));
  whole.add(new Piece('List', 480, 76, { repeatX: 1, centerX: 0, vScrollBarSkin: '' }).as('obtainList'));
  const actions = new Piece('List', 536, 66, { spaceX: space.large, centerX: 0, bottom: 34 }).as('btnList');
  return whole.add(actions.add(button('使用', { width: 165 })));
};
