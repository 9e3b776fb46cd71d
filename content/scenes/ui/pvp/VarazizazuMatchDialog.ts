import { box, button, image, label, Piece, screen, text } from '../../kit';

/** Enough captains have been found: two ships run at each other, and everybody says whether he comes. */
export default () => {
  const side = (name: string, picture: string, top: number, ship: Piece, place: object) =>
    box(screen.width, 330, { mouseThrough: true })
      .add(image(picture, 720, 330).set({ x: 0, y: 0 }))
      .put(ship, place)
      .as(name)
      .set({ x: 0, y: top });
  const clash = box(screen.width, 560, { mouseThrough: true })
    .as('clash')
    .add(side('own', 'ui/arena/side-own.png', 60, image('ui/pvp/ship-own.png', 330, 314), { left: 10, top: 0 }))
    .add(
      side('other', 'ui/arena/side-other.png', 236, image('ui/pvp/ship-other.png', 330, 314), { right: 10, top: -10 }),
    )
    .put(image('ui/arena/versus.png', 250, 178).as('versus'), { top: 216 });
  return new Piece('View', screen.width, 760)
    .put(clash, { left: 0, top: 0 })
    .put(label('{0}匹配成功，马上开战！', text.title, { size: 34, stroke: '#123f70' }).as('lblTips'), { top: 0 })
    .put(button('取消', { colour: 'blue', size: 'large', width: 250 }).as('btnCancel'), { left: 84, top: 620 })
    .put(button('确认', { size: 'large', width: 280 }).as('btnConfirm'), { right: 74, top: 620 });
};
