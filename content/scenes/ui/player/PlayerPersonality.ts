import { box, dialog, looksHeight, looksWidth } from '../../kit';

/** How one looks to others: faces, frames, titles. Pages reach from the parchment down to the wood below it. */
export default () => {
  const { page, foot } = looksHeight;
  return dialog({
    title: '个性装扮',
    width: 680,
    tabs: ['头像', '头像框', '称号'],
    rows: [box(looksWidth, page)],
    buttons: [box(looksWidth, 84)],
  }).put(box(looksWidth, page + foot, { mouseThrough: true }).as('boxView'), { top: 142 });
};
