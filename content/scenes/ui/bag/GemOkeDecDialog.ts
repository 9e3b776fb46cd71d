import { box, button, dialog, innerWidth, label, Piece, text } from '../../kit';
import equipBtnItem from './EquipBtnItem';

const columns = 4;

/** Chooses gems by type and level, to be taken apart at once. */
export default () => {
  const width = innerWidth();
  const section = (title: string, name: string, rows: number) => {
    const list = new Piece('List', columns * 132 - 10, rows * 56 - 8, { repeatX: columns, spaceX: 10, spaceY: 8 });
    return box(width, list.height + 44)
      .put(label(title, text.heading), { left: 10, top: 0 })
      .put(list.add(equipBtnItem()).as(name), { top: 42 });
  };
  return dialog({
    title: '宝石分解',
    rows: [section('类型选择', 'listType', 2), section('等级选择', 'listLevel', 3)],
    buttons: [button('一键分解', { width: 240 }).as('btnDec')],
  });
};
