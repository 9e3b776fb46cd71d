import {
  button,
  checkBox,
  colour,
  column,
  dialog,
  gap,
  image,
  innerWidth,
  itemIcon,
  label,
  quality,
  row,
  space,
  text,
} from '../../kit';

/** A question with its price. */
export default () => {
  const question = column(
    [
      row([
        label('花费', text.heading),
        itemIcon('diamond', 40),
        label('50', text.heading, { fill: quality.blue.ink }),
        label('立刻修好橘帆号吗？', text.heading),
      ]),
      label('不花钻石的话，还要等 2 小时 15 分', text.caption, { fill: colour.inkSoft }),
    ],
    space.small,
  );
  return dialog({
    title: '修船',
    width: 600,
    gap: space.large,
    rows: [
      gap(innerWidth(600)),
      image('ui/main/ship.png', 132, 126),
      question,
      row([checkBox(), label('今天不再提示', text.body)]),
    ],
    buttons: [
      button('再等等', { colour: 'blue', width: 220 }).as('btnCancel'),
      button('修好它', { width: 220 }).as('btnConfirm'),
    ],
  });
};
