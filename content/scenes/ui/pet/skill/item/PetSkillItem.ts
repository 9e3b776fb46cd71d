import { box, colour, html, label, Piece, panel, rowWidth, text } from '../../../../kit';

const height = 126;
const left = 136;

/** A place for a skill: what stands in it, that it is free, or what opens it. */
export default () => {
  const words = box(rowWidth - left - 12, height)
    .as('boxXq')
    .put(label('学舌 LV.1', text.name).as('lbName'), { left: 0, top: 8 })
    .put(html('', text.body, 461, { leading: 10 }).as('html'), { left: 0, top: 44 });
  return new Piece('View', rowWidth, height)
    .put(panel('row-light', rowWidth, height))
    .put(new Piece('View', 104, 104).of('view/pet/PetSkillIconItem').as('uiSkill'), { left: 14 })
    .put(words, { left, top: 0 })
    .put(label('空着，点下面的技能来镶嵌', text.name, { fill: colour.good }).as('lbXqSkill'), { left })
    .put(label('宠物图鉴2阶解锁', text.name, { fill: colour.inkSoft }).as('lbNotunLock'), { left });
};
