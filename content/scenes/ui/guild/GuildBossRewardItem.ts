import { image, label, Piece, rankGoods, text } from '../../kit';

/**
 * The drops of one beast below a coloured head; its height follows from how many there are. Games of chance show their
 * prizes in it by classes, each with another `img`.
 */
export default () => {
  const ground = image('single/worldBoss/sjboss_07_01.png', 598, 230).as('img');
  return new Piece('View', 598, 230)
    .add(ground.set({ left: 0, right: 0, top: 0, bottom: 8 }))
    .put(label('难度1', text.onWood, { fill: '#ffffff', size: 27 }).as('lblDifficulty'), { top: 12 })
    .put(rankGoods(-30).as('listReward'), { left: 18, top: 76 });
};
