import { label, Piece, picture, text } from '../../kit';

/** At the lower edge of a list: more is on its way. */
export default () =>
  new Piece('View', 190, 40, { centerX: 0, mouseEnabled: false })
    .put(picture('pill', 190, 40))
    .put(
      label('', text.count, { size: 20 })
        .set({ width: 100, height: 26 })
        .script('view/common/TextJumpScript', { jumpText: '正在加载…' }),
      { left: 44, top: 8 },
    );
