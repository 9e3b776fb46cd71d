import {
  box,
  button,
  colour,
  dialog,
  figure,
  goodsCost,
  iconButton,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  row,
  scenery,
  slimDialog,
  text,
  withIsle,
} from '../../kit';

const width = innerWidth(slimDialog);

/** One blows the horn, the whole guild strikes harder: who has done so already, and what it adds up to. */
export default () => {
  const stage = scenery('single/guildChallenge/siege.jpg', width, 230, { size: [720, 760], cut: 280 })
    .put(image('ui/function/Recruit.png', 150), { top: 20 })
    .put(figure('spine/hero/beilu.sk', 140, 200, 1), { left: 60, top: 16 })
    .put(iconButton('ui/gg/help.png', 46).as('btnDetails'), { right: 12, top: 12 });
  const line = new Piece('View', width, 62)
    .put(panel('smoke', width, 58), { left: 0, top: 0 })
    .put(image('ui/function/Recruit.png', 46), { left: 14, top: 6 })
    .put(label('罗莎', text.onWood, { size: 26 }).as('lblName'), { left: 76, top: 12 })
    .put(label('已激活', text.onWood, { fill: colour.goodOnDark }).as('lblState'), { right: 20, top: 14 });
  const details = panel('card', 380, 96)
    .as('imgDetails')
    .set({ visible: false })
    .put(label('每有一名成员吹响号角，全团伤害都会提升。', text.body, { width: 340, leading: 6, size: 20 }), {
      left: 20,
      top: 18,
    });
  return dialog({
    title: '鼓舞全团',
    width: slimDialog,
    rows: [
      stage,
      row([label('每人为全团提升', text.name), label('2%', text.heading, { fill: colour.good }).as('lblRate')], 8),
      withIsle(
        new Piece('List', width, 5 * 62, { repeatX: 1, vScrollBarSkin: '' }).as('list').add(line),
        '还没有人吹号，第一声留给你',
        'friends',
      ),
      row(
        [
          label('已鼓舞', text.body),
          label('8', text.name).as('lblNum'),
          label('人，全团伤害+', text.body),
          label('16%', text.name, { fill: colour.good }).as('lblEff'),
        ],
        10,
      ),
      row([goodsCost().as('uiCost')]),
    ],
    buttons: [button('鼓舞', { size: 'large', width: 300 }).as('btn')],
  }).put(box(380, 96).put(details), { top: 200 });
};
