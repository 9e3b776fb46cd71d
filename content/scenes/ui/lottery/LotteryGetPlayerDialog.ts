import {
  box,
  heroTypeIcon,
  image,
  label,
  Piece,
  page,
  panel,
  picture,
  recruitPiece,
  screen,
  text,
  theatre,
} from '../../kit';

/** Somebody new steps out of the card. */
export default () => {
  const ground = box(screen.width, screen.height)
    .put(theatre())
    .put(image('ui/effect/glow.png', 1000).set({ alpha: 0.35, blendMode: 'add' }), { left: -140, top: 100 })
    .put(image('ui/effect/rays.png', 1100).as('imgRays'), { left: -190, top: 50 })
    .put(image('ui/effect/confetti.png', 720, 600), { left: 0, top: 130 })
    .put(recruitPiece('card-orange', 290, 528).as('imgCard'), { left: 215, top: 352 })
    .put(image('ui/effect/glow.png', 640).set({ alpha: 0.8, blendMode: 'add' }), { left: 40, top: 300 })
    .put(recruitPiece('drape', 150, 940), { left: -50, top: 60 })
    .put(recruitPiece('drape', 150, 940).set({ scaleX: -1, anchorX: 1 }), { left: 620, top: 60 })
    .put(recruitPiece('valance', 720, 190), { left: 0, top: 0 })
    .put(image('', 10).set({ visible: false }).as('imgRole'), { left: 0, top: 0 })
    // His figure comes at (-20, 785) and walks to 250.
    .put(box(500, 900).set({ anchorX: 0.5, anchorY: 0.5 }).as('imgPlayer'), { left: 360, top: 512 })
    .put(recruitPiece('crowd', 720, 250), { bottom: 0, left: 0 })
    .put(picture('ribbon', 560, 135), { top: 858 })
    .put(label('浪花', text.title, { size: 54, stroke: '#7a1313', strokeWidth: 9 }).as('lbName'), { top: 876 });
  const news = picture('band-green', 170, 52).put(label('新船员', text.onWood, { size: 27 }), { top: 3 });
  ground.put(news.set({ angle: -7 }), { left: 66, top: 846 });
  const says = new Piece('List', 330, 40, { repeatX: 3, spaceX: 6 })
    .as('listSpeciality')
    .add(new Piece('Box', 106, 40).put(label('', text.count, { size: 20 }).named('lbl')));
  const line = panel('plate', 560, 72)
    .put(heroTypeIcon(3, 44).as('imgTag'), { left: 24, top: 12 })
    .put(image('ui/general/js_05_03.png', 66, 48).as('imgRare'), { left: 84, top: 12 })
    .put(says, { left: 190, top: 17 });
  ground.put(line, { top: 1000 });
  ground.put(label('点击空白处关闭', text.onWood, { size: 22, fill: '#ffe9c4' }), { bottom: 26 });
  return page().add(ground.set({ anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }).as('boxClose'));
};
