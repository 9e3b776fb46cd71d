import { box, button, dialog, image, innerWidth, label, Piece, panel, row, text } from '../../kit';
import levelItem from './item/PirateReportUpLevelItem';

/** A poster is hung up, or raised. */
export default () => {
  const poster = box(212, 296)
    .put(image('ui/pirateReport/paper.png', 212, 296))
    .put(image('', 144, 178).as('imgBg'), { top: 48 })
    .put(label('贝鲁船长', text.name).as('lbName'), { top: 236 });
  const facts = box(340, 296)
    .put(label('0阶', text.heading).as('lbStage'), { left: 0, top: 12 })
    .put(image('ui/general/js_05_00.png', 80, 57).as('imgSign').set({ width: undefined, height: undefined }), {
      right: 8,
      top: 0,
    })
    .put(new Piece('List', 340, 230, { repeatX: 1, spaceY: 8 }).as('list').add(levelItem()), { left: 0, top: 62 });
  const cost = panel('well', 250, 64).put(
    row([image('icon/item/bounty-scrap.png', 48).as('imgLevel'), label('0/10', text.heading).as('lbLevel')]),
  );
  const step = box(innerWidth(), 84)
    .as('boxUpLevel')
    .put(cost, { left: 10, top: 6 })
    .put(button('升级', { size: 'large', width: 260 }).as('btnLevel'), { right: 10, top: 0 });
  return dialog({ title: '悬赏令', rows: [row([poster, facts], 24), step], gap: 20 });
};
