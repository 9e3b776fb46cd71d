import { label, Piece, text } from '../../kit';
import boxRebirth from './BoxRebirth';

/** How the crew can get up again. */
export default () =>
  new Piece('View', 680, 560, { mouseThrough: true })
    .put(label('船员们都倒下了', text.heading).set({ width: 600, align: 'center' }).as('lblWhy'), { top: 114 })
    .put(label('先给船员升升级、升升星，热汤给你们留着。', text.name).set({ visible: false }).as('lblAdvice'), {
      top: 196,
    })
    .put(boxRebirth().as('uiRebirth'), { top: 176 });
