import {
  box,
  button,
  colour,
  image,
  label,
  lifeBar,
  panel,
  picture,
  roundSign,
  row,
  screen,
  stretched,
  tabPage,
  tall,
  tallEdge,
  tallGround,
  tallGroup,
  text,
} from '../../kit';

const horizon = 740;
/** The window's own, which stays free. */
const head = 92;

/** All guilds against one beast, once a day. */
export default () => {
  const { whole, body } = tabPage();
  const view = box(screen.width, horizon, { clips: true, mouseThrough: true });
  body.add(view.add(tallGround('single/guildChallenge/siege.jpg', 760, 710)).set({ left: 0, top: head, bottom: 0 }));
  const name = picture('band', 420, 72);
  name.exact = false;
  name.put(label('围攻龙虾元帅', text.title, { size: 36, stroke: '#5c0a10', strokeWidth: 7 }).as('lblName'), {
    top: 9,
  });
  const life = lifeBar(420, 'lblProg');
  const beast = tallGroup(horizon)
    .add(box(0, 0).as('imgSk').set({ x: 360, y: 622, mouseEnabled: false }))
    .put(image('ui/worldBoss/swell.png', 720, 150).set({ mouseEnabled: false }), { left: 0, top: 566 });
  body
    .add(beast, ...tallEdge(horizon))
    .put(name, { top: 108 })
    .add(tall(life.set({ centerX: 0, top: 664 })))
    .put(roundSign('Rank', '排名奖励', 'btnReward'), { left: 24, top: 200 })
    .put(roundSign('GuildChallenge', '伤害榜', 'btnDetails'), { right: 24, top: 200 });
  const fact = (words: string, value: string, field: string) =>
    panel('card', 208, 124)
      .put(label(words, text.caption, { size: 19 }), { top: 20 })
      .put(label(value, text.heading, { size: 30, fill: '#b35407' }).as(field), { top: 58 });
  const status = box(620, 146)
    .as('boxStatus')
    .put(label('05:42:18后结束', text.heading, { size: 26, fill: '#e10f0f' }).as('lblTime'), { top: 0 })
    .put(button('开始挑战', { size: 'large', width: 340 }).as('btnStart'), { top: 50 })
    .put(
      label('今天的围攻已经结束，明天再来', text.heading, { fill: colour.inkSoft, size: 26 })
        .set({ visible: false })
        .as('lblEnd'),
    );
  const page = panel('parchment', 696, 360);
  page.exact = false;
  page
    .put(
      row(
        [fact('船团总伤害', '2680万', 'lbl1'), fact('船团排名', '第3名', 'lbl2'), fact('团内排名', '第5名', 'lbl3')],
        10,
      ),
      { top: 26 },
    )
    .put(status, { bottom: 28 });
  body.add(tall(stretched(page, horizon + 18, 14)));
  return whole;
};
