import {
  box,
  colour,
  column,
  crewWidth,
  dialog,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  row,
  scenery,
  space,
  text,
} from '../../kit';

const width = innerWidth(crewWidth + 44);

/** What a level gives to all who sail with the team. */
const level = (name: string, look: 'card' | 'card-on') => {
  const line = (icon: string, value: string, field: string) =>
    row([picture(`attribute-${icon}`, 30), label(value, text.name, { size: 22 }).as(field)], 6);
  return new Piece('View', 250, 188)
    .as(name)
    .put(panel(look, 250, 188))
    .put(label('Lv.8', text.heading, { fill: '#b35407' }).as('lblLv'), { top: 12 })
    .put(
      column(
        [
          line('attack', '攻击+240', 'lblAttack'),
          line('hp', '生命+2400', 'lblHp'),
          row([image('ui/function/Friend.png', 30), label('人数5', text.name, { size: 22 }).as('lblNum')], 6),
        ],
        8,
        'left',
      ),
      { left: 46, top: 56 },
    );
};

const item = () =>
  new Piece('View', width, 104)
    .put(panel('card', width, 98), { left: 0, top: 2 })
    .put(image('ui/main/sign.png', 80), { left: 14, top: 11 })
    .put(image('ui/function/Skill.png', 50).as('imgIcon'), { left: 29, top: 26 })
    .put(
      row(
        [
          label('同舟共济', text.name, { size: 25, fill: '#f05400' }).as('lblName'),
          label('(10级解锁)', text.caption, { size: 19, fill: colour.bad }).as('lblLv'),
        ],
        8,
      ),
      { left: 110, top: 14 },
    )
    .put(label('队友受伤时，全队防御提升5%。', text.body, { size: 20 }).as('lblDesc'), { left: 110, top: 54 })
    .put(picture('lock', 36, 42).as('imgLock').set({ visible: false }), { right: 24 });

/** Stars by which the whole team steers: some are lit, others come with its level. */
export default () => {
  const compare = box(width, 188)
    .put(level('uiCur', 'card'), { left: 10, top: 0 })
    .put(picture('arrow-right', 44, 60).as('imgArrow'))
    .put(level('uiNext', 'card-on'), { right: 10, top: 0 });
  return dialog({
    title: '战队技能',
    width: crewWidth + 44,
    rows: [
      scenery('single/team/stars.jpg', width, 234, { size: [720, 280] }),
      compare,
      new Piece('List', width, 430, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' }).as('list').add(item()),
    ],
  });
};
