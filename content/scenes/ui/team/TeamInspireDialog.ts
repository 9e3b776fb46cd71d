import {
  button,
  colour,
  column,
  dialog,
  figure,
  image,
  innerWidth,
  label,
  price,
  row,
  scenery,
  slimDialog,
  text,
} from '../../kit';

const width = innerWidth(slimDialog);

/** One blows the horn, and all strike harder for a while. */
export default () => {
  const stage = scenery('single/team/zd_bg_04.jpg', width, 300, { size: [720, 1280], cut: 330 })
    .put(image('ui/function/Recruit.png', 170), { top: 36 })
    .put(figure('spine/hero/tiemao.sk', 140, 200, 1.1), { left: 30, top: 80 })
    .put(figure('spine/hero/luosha.sk', 140, 200, 1.1), { right: 30, top: 80 });
  const big = (value: string, name: string) => label(value, text.heading, { size: 34, fill: colour.good }).as(name);
  const say = (words: string) => label(words, text.name, { size: 25 });
  return dialog({
    title: '鼓舞士气',
    width: slimDialog,
    rows: [
      stage,
      column(
        [
          row([say('全队伤害提升'), big('20', 'lblAdd'), say('%')], 6),
          row([say('持续'), big('30', 'lblMin'), say('分钟，每日限'), big('3', 'lblCount'), say('次')], 6),
        ],
        8,
      ),
      row([say('花费'), price('diamond', '50')], 10),
    ],
    buttons: [button('吹响号角', { size: 'large', width: 300 }).as('btnActive')],
  });
};
