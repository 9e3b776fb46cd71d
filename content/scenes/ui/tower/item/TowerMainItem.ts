import { box, button, image, itemIcon, label, Piece, panel, picture, rewards, row, text } from '../../../kit';

const [width, height] = [720, 620];
const left = 40;

/** Turns around its middle. */
const centred = (piece: Piece, x: number, y: number) => piece.set({ anchorX: 0.5, anchorY: 0.5, x, y });

/** A floor of the tower: who waits there, what he guards, and the way in. The others have their sail down. */
export default () => {
  const open = image('ui/tower/hall.png', 600, 380).as('imgReward');
  open.put(label('通关奖励', text.name, { size: 22 }), { left: 16, top: 388 });
  open.put(rewards(3, 0.68).as('listReward'), { left: 8, top: 418 });

  const fight = button('挑战', { size: 'large', width: 246 }).as('btnChallenge');
  const ticket = row([itemIcon('token-tower', 32).as('imgItem'), label('5/1', text.name, { size: 23 }).as('lbNum')], 4);
  fight.put(ticket, { top: 88 });

  const power = row(
    [picture('attribute-power', 26), label('推荐战力:11.6万', text.name, { size: 22 }).as('lbFight')],
    2,
  );

  const title = panel('plaque', 260, 84).put(label('第21层', text.title, { size: 36 }).as('lbFloor'), { top: 15 });

  const sail = box(600, 380, { clips: true }).put(image('ui/tower/curtain.png', 600, 366).as('imgBgXiao'), {
    left: 0,
    top: 0,
  });

  return new Piece('View', width, height)
    .put(image('ui/tower/storey.png', 640, height).as('imgBg'), { left, top: 0 })
    .put(image('ui/tower/portholes.png', 600, 132).as('imgWall').set({ visible: false }), { left: left + 20, top: 466 })
    .put(sail, { left: left + 20, top: 68 })
    .put(open, { left: left + 20, top: 68 })
    .put(box(width, height, { mouseEnabled: false }).as('box'), { left: 0, top: 0 })
    .put(power.as('boxFight'), { left: 396, top: 456 })
    .put(fight, { left: 396, top: 488 })
    .put(image('ui/tower/deck.png', 700, 62), { left: 10, top: -6 })
    .put(title.as('imgTitle'), { top: -14 })
    .put(picture('lock', 54, 63).as('imgNot').set({ visible: false }), { top: 220 })
    .put(label('', text.count).as('lbTime').set({ visible: false }), { top: 300 })
    .add(
      centred(
        picture('stamp-green', 240, 92)
          .put(label('已通关', text.heading, { size: 42, fill: '#118801' }))
          .as('imgSuc')
          .set({ visible: false }),
        360,
        260,
      ),
    );
};
