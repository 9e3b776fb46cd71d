import {
  box,
  guildRank,
  image,
  label,
  Piece,
  panel,
  picture,
  ribbon,
  screen,
  space,
  tapToClose,
  text,
  withIsle,
} from '../../kit';
import top from './ChallengeRankTopItem';

/** When the day's hunt is over: three flags under the sun, all others below. */
export default () => {
  const width = 660;
  const body = box(screen.width, 1100)
    .put(image('ui/effect/rays.png', 680).set({ mouseEnabled: false }), { top: -60 })
    .put(top().as('uiTop2'), { left: 44, top: 206 })
    .put(top().as('uiTop3'), { left: 470, top: 206 })
    .put(top().as('uiTop1'), { left: 257, top: 160 })
    .put(ribbon('围攻结束', 600), { top: 20 })
    .put(panel('parchment', width, 500), { top: 510 })
    .put(
      withIsle(
        new Piece('List', 598, 350, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
          .as('listRank')
          .set({ itemRender: 'ui/guildChallenge/GuildChallengeEndItem' }),
        '后面的名次还空着，明天冲一把',
      ),
      { top: 530 },
    )
    .put(guildRank('row-own').as('uiRank'), { top: 892 })
    .put(picture('arrow-down', 44, 32).as('imgArrow').set({ mouseEnabled: false }), { top: 862 })
    .put(label('点击空白处继续', text.onWood, { size: 23 }), { top: 1040 });
  return new Piece('View', screen.width, 1100).add(tapToClose(), body);
};
