import { label, taskRow, text } from '../../kit';

/** An achievement. */
export default () =>
  taskRow(656).put(label('', text.name).set({ visible: false }).as('lbTitle'), { left: 198, top: 18 });
