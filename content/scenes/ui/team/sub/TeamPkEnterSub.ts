import { box, button, colour, figure, image, label, page, picture, roundSign, text } from '../../../kit';

/** Before the match and while it lasts: when it begins, and the way in. */
export default () => {
  const whole = page({ mouseThrough: true });
  const scene = box(720, 860, { mouseThrough: true })
    .put(image('ui/effect/rays.png', 620).set({ mouseEnabled: false }), { top: 40 })
    .put(image('ui/team/cup.png', 405, 341), { top: 108 });
  for (const [name, left, top, scale] of [
    ['luosha', -2, 506, 1.2],
    ['feiyu', 552, 506, 1.2],
    ['xiaojin', 92, 558, 1.32],
    ['honglong', 458, 558, 1.32],
    ['beilu', 190, 612, 1.46],
    ['hupo', 360, 612, 1.46],
  ] as const)
    scene.put(figure(`spine/hero/${name}.sk`, 170, 240, scale), { left, top });
  const stage = picture('band', 420, 70);
  stage.exact = false;
  stage.put(label('战队竞技', text.title, { size: 32, stroke: '#5c0a10', strokeWidth: 6 }), { top: 9 });
  const foot = box(680, 250)
    .put(label('我的战队排名:{0}', text.onWood, { size: 25 }).as('lblTips1'), { top: 12 })
    .put(label('前{0}名可进入淘汰赛', text.onWood, { size: 24, fill: colour.sand }).as('lblTips2'), { top: 50 })
    .put(label('倒计时: 05:42:18', text.onWood, { size: 27, fill: colour.gold }).as('lblStartTime'), { top: 106 })
    .put(button('报名', { size: 'large', width: 340 }).as('btnJoin'), { top: 152 });
  return whole
    .add(scene.set({ centerX: 0, top: 40 }))
    .add(stage.set({ centerX: 0, top: 480 }))
    .add(
      label('64强赛 开始倒计时: 05:42:18', text.onWood, { size: 24 }).as('lblStageTime').set({ centerX: 0, top: 554 }),
    )
    .add(foot.set({ centerX: 0, bottom: 14 }))
    .add(roundSign('Rank', '对阵表', 'btnList').set({ left: 28, top: 130 }));
};
