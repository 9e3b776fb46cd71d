import { box, colour, crewWidth, label, Piece, panel, rewards, scenery, space, text } from '../../kit';

/** What the places bring, and what one's own guild will have of it. */
export default () => {
  const own = panel('card-on', 598, 146)
    .as('imgThis')
    .put(label('我的船团排名:3', text.name, { fill: '#b35407' }).as('lbDesc'), { left: 22, top: 12 })
    .put(rewards(5, 0.66).as('listItem'), { left: 16, top: 50 });
  const list = new Piece('List', 598, 510, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
    .as('list')
    .set({ itemRender: 'ui/guildChallenge/ChallengeRankRewardItem' });
  return new Piece('View', crewWidth, 926)
    .put(
      panel('parchment', crewWidth, 722)
        .put(list, { top: 22 })
        .put(
          box(598, 146)
            .put(own)
            .put(
              label('你的船团还没有上榜', text.heading, { fill: colour.inkSoft })
                .set({ visible: false })
                .as('imgNotSb'),
            ),
          { bottom: 18 },
        ),
      { top: 204 },
    )
    .put(scenery('single/guild/hoard.jpg', crewWidth, 212, { size: [720, 260], cut: 6 }), { top: 0 });
};
