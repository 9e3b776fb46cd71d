import { bannerView, dialog, label, Piece, picture, text } from '../../kit';
import row from './ActTaskItem';

/** A day of the event, as a tab; the lock hangs beside its name. */
const day = () =>
  new Piece('Button', 132, 70, { skin: 'ui/gg/tab.png' })
    .put(label('第1天', text.count, { size: 24 }).named('labDay'), { top: 20 })
    .put(picture('lock', 26, 30).named('imgUnlock').set({ mouseEnabled: false }), { left: 12, top: 20 });

/** What is to be done on each day, below a picture of the event. */
export default () => {
  const days = new Piece('List', 596, 70, { repeatY: 1, spaceX: 8, hScrollBarSkin: '' }).as('listDay').add(day());
  const list = new Piece('List', 596, 616, { repeatX: 1, spaceY: 6, vScrollBarSkin: '' }).as('list').add(row());
  const scene = bannerView('notices', 596, 210, { top: 0.2, part: 'imgBg' });
  return dialog({ title: '活动任务', titleWidth: 300, rows: [scene, days, list] });
};
