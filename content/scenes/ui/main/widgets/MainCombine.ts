import { box, iconButton, Piece, panel, sign } from '../../../kit';
import fnCell from '../../fn/FnCell';

const [width, height] = [100, 430];

/** Functions at the right edge, which can be folded away. */
export default () =>
  new Piece('View', width, height, { mouseThrough: true })
    .add(
      box(width, height - 36, { clips: true, mouseThrough: true })
        .as('panel')
        .put(panel('smoke', 92, height - 36).as('imgList'), { top: 0 })
        .add(new Piece('List', width, height - 44, { repeatX: 1, spaceY: -2 }).add(fnCell()).as('list').set({ y: 6 })),
    )
    .add(sign('OnHook', '离线', { size: 64 }).as('btnOnHook').set({ x: -76, bottom: -98 }))
    .add(box(60, 36).set({ centerX: 0, bottom: 0 }).as('boxRP'))
    .add(
      iconButton('ui/gg/arrow-down.png', 36, 26).as('img').set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, bottom: 4 }),
    );
