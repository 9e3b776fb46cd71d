import { box, image, Piece, picture } from '../../../../kit';

/** What a pet can do, on a medal; or a place for it, free or still locked. */
export default () =>
  new Piece('View', 104, 104)
    .put(image('ui/main/medal.png', 104).as('imgBg'))
    .put(picture('skill-place', 74).as('imgBgSkill'))
    .put(image('', 62).as('imgIcon'))
    .put(picture('plus', 44).as('imgPetAdd'))
    .put(
      box(74, 74)
        .as('boxUnlock')
        .put(picture('lock', 42, 49)),
    )
    .put(picture('skill-ring', 112).as('imgSelect'))
    .put(picture('seal-green', 40).as('imgWear'), { right: -6, top: -4 });
