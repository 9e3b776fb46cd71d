import { EFnId } from '#frame/enums/EFnId';
import {
  atTop,
  backButton,
  box,
  colour,
  holding,
  iconButton,
  image,
  label,
  Piece,
  page,
  panel,
  picture,
  playerHead,
  rewards,
  row,
  screen,
  text,
  wordUnder,
} from '../../kit';

const barLength = 300;

/** Ten floors, then a chest: it lies grey until it can be opened. */
function chest(): Piece {
  const bar = box(barLength, 22)
    .as('boxPro')
    .put(picture('bar-gold-fill', barLength, 22).as('imgPro1'), { left: 0, top: 0 });
  const marks = box(barLength + 30, 26);
  for (let mark = 1; mark <= 10; mark++) {
    const number = label(String(mark), text.count, { size: 19, strokeWidth: 0, fill: colour.inkSoft });
    marks.put(number.set({ width: 30, align: 'center' }), { left: (barLength * mark) / 10 - 15, top: 0 });
  }
  return panel('parchment', 470, 152)
    .put(image('ui/effect/rays.png', 148).as('imgBright'), { left: -2, top: 0 })
    .put(iconButton('icon/item/chest-gold.png', 112).as('boxFloor'), { left: 14, top: 16 })
    .put(label('宝箱进度', text.name, { fill: '#b35407' }).as('lblChest'), { left: 146, top: 24 })
    .put(label('20/20', text.name).as('lbBxJd'), { right: 24, top: 24 })
    .put(picture('bar-gold', barLength + 8, 32), { left: 140, top: 62 })
    .put(bar, { left: 144, top: 67 })
    .put(marks, { left: 144, top: 102 });
}

const roundSign = (icon: string, caption: Piece) =>
  wordUnder(
    iconButton('ui/main/sign.png', 88).put(image(`ui/function/${icon}.png`, 60).set({ mouseEnabled: false })),
    caption,
  );

/** The player climbs from floor to floor; the one to fight on always has the same place. */
export default () => {
  const whole = page();
  const edges = { left: 0, right: 0 };
  whole.add(image('single/bg/tower.jpg', screen.width, screen.height).set({ ...edges, top: 0, bottom: 0 }));

  const floor = new Piece('View', 720, 620).of('view/tower/item/TowerMainItem');
  const list = new Piece('List', 720, 942, { repeatX: 1, vScrollBarSkin: '' }).as('list').add(floor);
  list.node.props = { width: 720, repeatX: 1, vScrollBarSkin: '', centerX: 0, top: 138, bottom: 200 };
  whole.add(list);

  // The rope ladder hangs beside the tower; the player holds on to it, level with the open floor.
  const ladder = box(52, 1400, { mouseEnabled: false, clips: true });
  for (let top = 0; top < 1400; top += 195) ladder.add(image('ui/tower/ladder.png', 52, 195).set({ x: 0, y: top }));
  whole.add(ladder.set({ centerX: -334, top: 92, bottom: 200 }));
  const pin = image('ui/tower/pin.png', 92, 84).put(playerHead(74).as('uiHead'), { left: 5, top: 4 });
  whole.add(pin.set({ centerX: -314, top: 352, mouseEnabled: false }));

  whole.add(panel('header', screen.width, 92).set({ ...edges, top: 0 }));
  whole.put(atTop(backButton()), { left: 12, top: 5 });
  whole.put(atTop(label('云霄塔', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 });
  const purse = new Piece('View', 160, 42).put(holding('TowerNum', 'token-tower').as('res5'), { left: 0, top: 0 });
  whole.put(atTop(purse.as('uiItemTop')), { right: 14, top: 22 });

  const facts = box(0, 46, { mouseEnabled: false }).add(
    box(0, 46, { ...edges, top: 0, height: 46, bgColor: '#12233a', alpha: 0.72 }),
  );
  const height = row(
    [
      label('已通过', text.onWood, { size: 23 }),
      label('20', text.count, { size: 26 }).as('lbCs'),
      label('层', text.onWood, { size: 23 }),
    ],
    6,
  );
  const place = row([image('ui/function/Rank.png', 30).as('imgRank'), label('12', text.count).as('lbMc')], 4).as(
    'hbRank',
  );
  facts.add(height.set({ x: 24, y: 8 }));
  facts.add(place.set({ centerX: 0, y: 7 }));
  facts.add(label('未上榜', text.onWood, { size: 23 }).as('lbNotRank').set({ centerX: 0, y: 8 }));
  facts.add(
    label('我的战力:12.8万', text.onWood, { size: 23, fill: colour.gold }).as('lbFight').set({ right: 24, y: 8 }),
  );
  whole.add(facts.set({ ...edges, top: 92 }));
  const pass = roundSign('ZhanLingTower', label('战令', text.onWood, { size: 21 }));
  pass.script('view/zhanLing/ZhanLingBtnScript', { fnId: EFnId.ZhanLingTower });
  whole.add(pass.as('btnPass').set({ right: 14, y: 152 }));

  whole.add(panel('dock', screen.width, 200).set({ ...edges, bottom: 0 }));
  const foot = box(screen.width, 200)
    .put(chest(), { left: 14, top: 28 })
    .put(roundSign('Rank', label('未上榜', text.onWood, { size: 21 }).as('lblRank')).as('btnRank'), {
      left: 500,
      top: 46,
    })
    .put(roundSign('Privilege', label('特权', text.onWood, { size: 21 })).as('btnPrivilege'), { left: 610, top: 46 });
  whole.add(foot.set({ centerX: 0, bottom: 0 }));

  // What the chest holds.
  const bubble = panel('card', 330, 130).put(rewards(4, 0.62).as('listItem'), { top: 16 });
  whole.add(bubble.as('imgItem').set({ centerX: -180, bottom: 186, visible: false }));

  return whole.add(box(0, 0, { ...edges, top: 0, bottom: 0, visible: false, mouseEnabled: true }).as('btnMask'));
};
