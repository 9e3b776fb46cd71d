import { box, button, column, dialog, html, label, Piece, row, space, text } from '../../../kit';

/** A skill, and whether the crew shall use it. */
export default () => {
  const head = column(
    [label('学舌', text.heading).as('lbName'), row([label('LV.', text.name), label('1', text.name).as('lbLevel')], 0)],
    space.small,
    'left',
  );
  const words = box(330, 200)
    .put(head, { left: 0, top: 0 })
    .put(html('', text.body, 330, { leading: 10 }).as('html'), { left: 0, top: 84 });
  const icon = new Piece('View', 104, 104).of('view/pet/PetSkillIconItem').as('uiSkill');
  return dialog({
    title: '宠物技能',
    width: 580,
    rows: [row([icon, words], space.huge, 'top')],
    buttons: [
      box(240, 66)
        .put(button('镶嵌', { width: 220 }).as('btnXq'))
        .put(button('卸下', { colour: 'blue', width: 220 }).as('btnXx')),
    ],
  });
};
