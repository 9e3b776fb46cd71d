import {
  alongTop,
  atTop,
  backButton,
  box,
  colour,
  heroCardSize,
  image,
  label,
  Piece,
  page,
  panel,
  picture,
  planks,
  screen,
  sheet,
  sideArrow,
  tabButton,
  text,
} from '../../kit';
import posterItem from './item/PirateReportDetailsItem';

const listWidth = 684;

/** A camp's posters, its heroes, and what the posters give. */
export default () => {
  const attribute = new Piece('View', 200, 40)
    .put(label('攻击', text.body, { fill: colour.inkSoft }).as('lbName'), { left: 6, top: 6 })
    .put(label('+120', text.name).as('lbValue'), { left: 66, top: 3 });
  const gains = panel('parchment', 696, 116)
    .put(label('橘帆老友阵营加成', text.heading, { size: 25 }).as('lbTitle'), { top: 14 })
    .put(new Piece('List', 420, 40, { repeatX: 2, spaceX: 12, spaceY: 2 }).as('listAttr').add(attribute), { top: 58 });
  const tabs = new Piece('Tab', 480, 70, { space: 12 }).as('tab2');
  ['悬赏令', '阵营船员'].forEach((name, index) => {
    tabs.put(tabButton(name, 234).named(`item${index}`), { left: index * 246, top: 0 });
  });
  const list = (name: string, width: number, columns: number, cell: Piece) =>
    new Piece('List', width, 640, { vScrollBarSkin: '', repeatX: columns, spaceX: 12, spaceY: 12 })
      .as(name)
      .add(cell)
      .set({ centerX: 0, top: 588, bottom: 24 });
  const { width, height } = heroCardSize;
  const hero = new Piece('View', width, height)
    .put(new Piece('View', width, height).of('view/general/GeneralItem').as('uiGeneral'))
    .put(
      picture('tag-new', 84, 34)
        .as('imgBattle')
        .put(label('已上阵', text.count, { size: 20 }), { left: 12, top: 4 }),
      {
        left: 0,
        top: 56,
      },
    );
  return page()
    .add(planks().set({ ...alongTop, bottom: 0 }))
    .put(image('single/bg/camp-1.jpg', screen.width, 240).as('imgIcon'), { top: 90 })
    .add(panel('header', screen.width, 92).set(alongTop))
    .put(atTop(label('橘帆老友', text.title, { stroke: colour.outline }).as('lbName')), { left: 98, top: 18 })
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(sideArrow('left').as('imgLeft'), { left: 20, top: 180 })
    .put(sideArrow('right').as('imgRight'), { right: 20, top: 180 })
    .put(gains, { top: 344 })
    .put(tabs, { top: 488 })
    .add(sheet(708, 700, 'PirateReport').set({ centerX: 0, top: 556, bottom: 12 }))
    .add(list('listRb', listWidth, 3, posterItem()))
    .add(list('listPlayer', 4 * width + 36, 4, hero))
    .add(box(0, 0));
};
