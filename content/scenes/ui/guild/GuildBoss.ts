import {
  board,
  box,
  button,
  closeButton,
  colour,
  crewWidth,
  image,
  label,
  Piece,
  panel,
  picture,
  plaque,
  row,
  scenery,
  text,
  wideDialog,
} from '../../kit';

const reefHeight = 650;

/** Whom the guild could call up: posters, of which one is chosen. */
const posters = () =>
  box(crewWidth - 16, reefHeight - 20)
    .as('imgList')
    .put(label('选一头巨兽，召集全团讨伐', text.onWood, { size: 28 }), { top: 92 })
    .put(
      new Piece('List', crewWidth - 24, 436, { repeatY: 1, spaceX: 6, hScrollBarSkin: '', selectEnable: true })
        .as('listBoss')
        .set({ itemRender: 'ui/guild/GuildBossItem' }),
      { top: 130 },
    );

/** Who has been called up: he fills the picture. */
function beast(): Piece {
  const length = 380;
  const life = box(length + 8, 34)
    .as('imgProg')
    .set({ visible: false })
    .put(picture('bar-red', length + 8, 34))
    .put(picture('bar-red-fill', length, 24).as('prog'), { left: 4, top: 5 })
    .put(label('62.5%', text.count).as('lblProg'), { top: 4 });
  const name = picture('band', 360, 66);
  name.exact = false;
  name.put(label('巨钳蟹王', text.title, { size: 32, stroke: '#5c0a10', strokeWidth: 6 }).as('lblName'), { top: 8 });
  const time = row(
    [
      label('讨伐中...', text.onWood, { fill: colour.goodOnDark, size: 28 }).as('lblStatus'),
      label('倒计时: 00:14:32', text.onWood, { size: 28 }).as('lblTime'),
    ],
    14,
  );
  const nobody = box(360, 330).as('imgNone').put(image('ui/guild/asleep.png', 230), { top: 30 });
  return box(crewWidth - 16, reefHeight - 20)
    .as('imgBoss')
    .put(nobody, { top: 170 })
    .add(box(0, 0).as('imgModel').set({ x: 313, y: 500, scaleX: 1.72, scaleY: 1.72 }))
    .put(name, { top: 64 })
    .put(label('难度3', text.onWood, { fill: colour.gold }).as('lblDifficulty'), { top: 132 })
    .put(time, { top: 540 })
    .put(life, { top: 590 })
    .put(label('海面很平静，等船长吹响号角', text.onWood, { size: 28 }).as('lblTips'), { top: 500 });
}

/** The hunt of the whole guild: whoever leads it calls a beast, all others come. */
export default () => {
  const count = (words: string, name: string) =>
    panel('well', 296, 54).put(
      row([label(words, text.caption, { size: 20 }), label('2', text.name, { fill: colour.good }).as(name)], 6),
    );
  const foot = panel('parchment', crewWidth, 176)
    .put(count('本周剩余讨伐次数:', 'lblNum'), { left: 20, top: 22 })
    .put(count('本周剩余奖励次数:', 'lblRewardNum'), { right: 20, top: 22 })
    .put(button('掉落预览', { colour: 'blue', width: 210 }).as('btnReward'), { left: 56, top: 92 })
    .put(button('讨伐', { width: 250 }).as('btn'), { right: 56, top: 92 });
  const reef = scenery('single/guild/reef.jpg', crewWidth, reefHeight, { size: [720, 760] });
  return board(wideDialog, 866)
    .put(foot, { top: reefHeight + 14 })
    .put(reef.put(posters(), { left: 8, top: 0 }).put(beast(), { left: 8, top: 0 }), { top: 22 })
    .put(plaque('船团巨兽'), { top: -38 })
    .put(closeButton(), { right: -8, top: -14 });
};
