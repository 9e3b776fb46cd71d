import { board, box, figure, label, page, panel, text } from '../../kit';
import failContent from './FailContent';

const ribbon = 560;

/** All of the crew have fallen on the islands. It looks like the defeat in an instance. */
export default () => {
  const window = board(680, 330);
  window.put(panel('parchment', 622, 270));
  return page()
    .put(figure('spine/hero/beilu.sk', 300, 0, 1.15).as('boxHero'), { top: ribbon - 90 })
    .put(window, { top: ribbon + 4 })
    .put(failContent().as('uiContent'), { top: ribbon + 4 })
    .put(label('回港不花钱。点“船员”升升级，再来！', text.name).as('lblHome'), { top: ribbon + 214 })
    .put(box(0, 0, { mouseEnabled: false }).as('box'), { left: 360, top: ribbon });
};
