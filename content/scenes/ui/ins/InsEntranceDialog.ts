import { button, fullScreen, Piece } from '../../kit';

/** The instances that are open today. */
export default () =>
  fullScreen('副本')
    .add(
      new Piece('List', 688, 1164, { repeatX: 1, spaceY: 12, vScrollBarSkin: '' })
        .as('listIns')
        .set({ centerX: 0, top: 104, bottom: 12 }),
    )
    .put(button('特权卡', { size: 'small', width: 170 }).as('btnPrivilege'), { right: 20, top: 16 });
