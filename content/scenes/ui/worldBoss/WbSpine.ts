import { box, image, label, lifeBar, Piece, picture, text } from '../../kit';

/** The chosen beast. It rises from the sea: the front waves lie over its feet. */
export default () => {
  const name = picture('band', 400, 70);
  name.exact = false;
  name.put(label('吞船鲸', text.title, { size: 36, stroke: '#5c0a10', strokeWidth: 7 }).as('lblName'), { top: 8 });
  const life = lifeBar(400, 'lblHp');
  return new Piece('View', 720, 560, { mouseThrough: true })
    .add(box(0, 0).as('imgSk').set({ x: 360, y: 476, scaleX: 1.55, scaleY: 1.55, mouseEnabled: false }))
    .put(image('ui/worldBoss/swell.png', 720, 150).set({ mouseEnabled: false }), { left: 0, top: 418 })
    .put(name, { top: 12 })
    .put(life, { top: 506 });
};
