import { figure, label, offerPage, offerTime, Piece, picture, stretched, text } from '../../kit';
import row from './item/LevelRewardMainItem';

/** Up the mast: each level brings a gift. */
export default () => {
  const { whole, body } = offerPage({ scene: 'mast', sign: 'LevelReward', edge: 452 });
  // The captain stands in the crow's nest, whose wall hides his boots.
  body.put(figure('spine/hero/beilu.sk', 0, 0, 1).set({ mouseEnabled: false }), { left: 360, top: 336 });
  body.put(offerTime('lbTime', '活动倒计时:03天05时12分', 340), { right: 14, top: 106 });
  body.put(picture('band', 460, 60).put(label('爬得越高，礼物越好', text.onWood, { size: 26 }), { top: 8 }), {
    top: 426,
  });
  const list = new Piece('List', 664, 640, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list').add(row());
  body.add(stretched(list, 500, 34));
  return whole;
};
