import { box, looksPage, Piece, playerHead } from '../../kit';

/** Titles, as they stand beside his name. */
export default () => {
  const title = new Piece('View', 226, 58, { width: 188, height: 48, scaleX: 1.2, scaleY: 1.2 });
  const preview = box(226, 250)
    .put(playerHead(168).as('uiHead'), { top: 6 })
    .put(title.of('view/common/PlayerTitle').as('uiTitle'), { top: 184 });
  return looksPage(preview, 2);
};
