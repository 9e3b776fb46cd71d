import {
  atTop,
  backButton,
  colour,
  everywhere,
  image,
  itemTop,
  label,
  Piece,
  page,
  panel,
  picture,
  screen,
  text,
} from '../../kit';

/** The tree of talents. Code hangs its leaves on it. */
export default () => {
  const hint = picture('arrow-down', 60, 44).put(image('ui/talent/blossom.png', 76), { top: -66 });
  return page()
    .add(
      image('single/bg/talents.jpg', screen.width, screen.height).set({
        ...everywhere,
        width: undefined,
        height: undefined,
      }),
    )
    .add(
      new Piece('Panel', screen.width, 1188, { vScrollBarSkin: '' })
        .as('panel')
        .set({ centerX: 0, top: 92, bottom: 0, height: undefined }),
    )
    .add(panel('header', screen.width, 92).set({ left: 0, right: 0, top: 0 }))
    .put(atTop(label('天赋', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 })
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(itemTop('res4')), { right: 14, top: 22 })
    .put(hint.as('imgTips').script('view/common/ShakeAniScript'), { right: 44, bottom: 40 });
};
