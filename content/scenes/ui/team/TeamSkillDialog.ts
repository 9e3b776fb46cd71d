import {
  box,
  column,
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
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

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

/** Stars by which the whole team steers: some are lit, others come with its level. */
export default () => {
  const compare = box(width, 188)
    .put(level('uiCur', 'card'), { left: 10, top: 0 })
    .put(picture('arrow-right', 44, 60).as('imgArrow'))
    .put(level('uiNext', 'card-on'), { right: 10, top: 0 });
  return dialog({
    title: '战队技能',
    width: wideDialog,
    rows: [
      scenery('single/team/stars.jpg', width, 234, { size: [720, 280] }),
      compare,
      new Piece('List', width, 430, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
        .as('list')
        .set({ itemRender: 'ui/team/item/TeamSkillItem' }),
    ],
  });
};
