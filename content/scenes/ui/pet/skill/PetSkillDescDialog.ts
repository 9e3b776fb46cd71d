import { box, button, dialog, html, innerWidth, label, Piece, row, text, viewOf } from '../../../kit';

/** A skill on the meadow, and whether the crew shall use it. */
export default () => {
  const width = innerWidth(600);
  const icon = new Piece('View', 104, 104).of('view/pet/PetSkillIconItem').as('uiSkill');
  const medal = box(156, 156).add(icon.set({ x: 0, y: 0, scaleX: 1.5, scaleY: 1.5 }));
  const level = row([label('LV.', text.heading), label('1', text.heading).as('lbLevel')], 0);
  const name = row([label('学舌', text.heading, { size: 32 }).as('lbName'), level], 16);
  return dialog({
    title: '宠物技能',
    width: 600,
    rows: [
      viewOf('meadow', width).put(medal),
      box(width, 40).put(name),
      box(width, 130).put(html('', text.body, 330, { leading: 10, align: 'center' }).as('html'), { top: 0 }),
    ],
    buttons: [
      box(300, 84)
        .put(button('镶嵌', { size: 'large', width: 300 }).as('btnXq'))
        .put(button('卸下', { colour: 'blue', size: 'large', width: 300 }).as('btnXx')),
    ],
  });
};
