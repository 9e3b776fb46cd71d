import {
  barText,
  box,
  figure,
  image,
  label,
  Piece,
  panel,
  pencil,
  placePage,
  progress,
  roundSign,
  space,
  stretched,
  text,
} from '../../../kit';

const shore = 610;

/** The team's sign, its name, and how far it has grown. */
const head = () =>
  new Piece('View', 696, 190)
    .as('uiInfo')
    .put(panel('smoke', 470, 108), { left: 120, top: 66 })
    .put(image('ui/team/icon-wolf.png', 148, 192).as('imgIcon'), { left: 20, top: -6 })
    .put(label('浪里白条', text.title, { size: 36 }).as('lblName'), { left: 180, top: 66 })
    .add(pencil(52).set({ anchorX: 0.5, x: 362, y: 66 }).as('btnName'))
    .put(label('Lv.8', text.count, { size: 26, fill: '#ffe27a' }).as('lblLv'), { left: 180, top: 126 })
    .put(progress(214, 'gold', 0.55, barText('550/1000').as('lblPrg')).as('prg'), { left: 250, top: 126 })
    .put(label('4/5', text.count, { size: 26 }).as('lblNum'), { left: 484, top: 126 })
    .put(roundSign('Gift', '等级奖励', 'btnLvReward', 84), { right: 8, top: 66 });

/** Friends round their fire. */
export default () => {
  const { whole, body } = placePage('single/team/campfire.jpg', shore, 620, 90);
  for (const [name, left, top, scale] of [
    ['xiaojin', 48, 300, 1.2],
    ['tiemao', 502, 300, 1.2],
    ['luosha', 150, 268, 1.2],
    ['xingzhi', 398, 268, 1.2],
  ] as const)
    body.put(figure(`spine/hero/${name}.sk`, 170, 240, scale), { left, top });
  body.put(head(), { top: 92 });
  body.add(stretched(panel('parchment', 696, 380), shore + 18, 146));
  const list = new Piece('List', 660, 340, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' }).as('list');
  body.add(stretched(list.set({ itemRender: 'view/team/item/TeamMember' }), shore + 38, 160));
  const signs = box(696, 120)
    .put(roundSign('GuildConstruct', '捐献', 'btnBuild'), { left: 44, top: 0 })
    .put(roundSign('Skill', '战队技能', 'btnSkill'), { left: 216, top: 0 })
    .put(roundSign('Rank', '战队列表', 'btnList'), { left: 388, top: 0 })
    .put(roundSign('Email', '申请列表', 'btnApply'), { left: 560, top: 0 });
  body.put(signs, { bottom: 16 });
  return whole;
};
