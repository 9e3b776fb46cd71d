import { bannerView, colour, dialog, figure, label, Piece, picture, text } from '../../kit';
import row from './ModuleSignItem';

/** The pier where everybody signs in who has come to the festival; a parrot keeps the book. */
export default () => {
  const speech = picture('band-gold', 250, 52).put(
    label('来一天，记一天', text.onWood, { size: 23, fill: colour.cream }),
    {
      top: 7,
    },
  );
  const pier = bannerView('quay', 596, 250, { top: 0.18 })
    .put(figure('spine/pet/yingwu.sk', 0, 0, 1.7).set({ mouseEnabled: false }), { left: 330, top: 212 })
    .put(speech, { right: 14, bottom: 14 });
  const list = new Piece('List', 596, 734, { repeatX: 1, spaceY: 6, vScrollBarSkin: '' }).as('list').add(row());
  return dialog({ title: '海滩签到', titleWidth: 300, rows: [pier, list] });
};
