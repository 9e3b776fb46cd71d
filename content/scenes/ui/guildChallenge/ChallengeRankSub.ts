import {
  box,
  colour,
  crewWidth,
  guildRank,
  image,
  label,
  Piece,
  panel,
  scenery,
  space,
  text,
  withIsle,
} from '../../kit';
import top from './ChallengeRankTopItem';

/** The first three guilds before their ships, all others below. */
export default () => {
  const sea = scenery('single/guildChallenge/siege.jpg', crewWidth, 396, { size: [720, 760], cut: 150 })
    .put(image('ui/effect/rays.png', 480).set({ alpha: 0.6, mouseEnabled: false }), { top: -40 })
    .put(top().as('uiTop2'), { left: 8, top: 84 })
    .put(top().as('uiTop3'), { right: 8, top: 84 })
    .put(top().as('uiTop1'), { top: 50 });
  const own = box(598, 96)
    .put(guildRank('row-own').as('imgMy'), { left: 0, top: 0 })
    .put(label('你的船团还没有上榜', text.heading, { fill: colour.inkSoft }).set({ visible: false }).as('imgNotSb'));
  const list = new Piece('List', 598, 386, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
    .as('listRank')
    .set({ itemRender: 'ui/guildChallenge/ChallengeRankSubItem' });
  return new Piece('View', crewWidth, 926)
    .put(
      panel('parchment', crewWidth, 538)
        .put(withIsle(list, '后面的名次还空着，冲一把'), { top: 22 })
        .put(own, { bottom: 18 }),
      { top: 388 },
    )
    .put(sea, { top: 0 });
};
