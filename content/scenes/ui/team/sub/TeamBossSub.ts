import {
  box,
  button,
  fact,
  label,
  lifeBar,
  panel,
  picture,
  placePage,
  rewards,
  roundSign,
  row,
  stretched,
  text,
} from '../../../kit';

const floor = 780;

/** Floor by floor down into the sea: who waits on this one fills the picture. */
export default () => {
  const { whole, body } = placePage('single/worldBoss/abyss.jpg', floor, 760, 40);
  const life = lifeBar(420, 'lblHp');
  const depth = picture('band-blue', 260, 64);
  depth.exact = false;
  depth.put(label('第21层', text.title, { size: 32, strokeWidth: 6 }).as('lblLv'), { top: 8 });
  const page = panel('parchment', 696, 330);
  page.exact = false;
  page
    .put(row([fact('剩余战斗时间', '00:28:00', 'lblTime', 318), fact('鼓舞', '未激活', 'lblInspire', 318)], 12), {
      top: 22,
    })
    .put(label('通关奖励', text.name), { left: 32, top: 100 })
    .put(rewards(5, 0.72).as('listReward'), { left: 150, top: 90 })
    .put(button('挑战', { size: 'large', width: 320 }).as('btnFight'), { bottom: 22 });
  body
    .put(depth, { top: 108 })
    .put(label('重置倒计时: 3天05:42:18', text.onWood, { size: 21 }).as('lblBossTime'), { top: 178 })
    .add(box(0, 0).as('imgSk').set({ x: 360, y: 660, scaleX: 1.8, scaleY: 1.8 }))
    .put(life, { top: 704 })
    .put(roundSign('Gift', '每周奖励', 'btnWeek'), { left: 24, top: 250 })
    .put(roundSign('LevelReward', '进度奖励', 'btnPrg'), { right: 24, top: 250 })
    .put(roundSign('Notice', '鼓舞士气', 'btnInspire'), { right: 24, top: 400 });
  body.add(stretched(page, floor + 18, 14));
  return whole;
};
