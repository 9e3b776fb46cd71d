import { dialog, image, label, Piece, row, text } from '../../kit';

/** What the markers mean, in one line below the map. */
const legend = (name: string, marks: [icon: string, words: string][]) =>
  row(
    marks.map(([icon, words]) => row([image(`ui/main/${icon}.png`, 28), label(words, text.body)], 6)),
    28,
  ).named(name);

/** The whole field on a sheet. */
export default () => {
  const map = new Piece('Panel', 560, 540, { hScrollBarSkin: '', vScrollBarSkin: '' }).as('panel');
  map.add(new Piece('Image', 0, 0).loose().as('imgMap'));
  const lines = new Piece('VBox', 560, 108, { space: 10, align: 'center' }).as('vBox').add(
    legend('players', [
      ['dszz_21', '我的位置'],
      ['dszz_22', '友方位置'],
      ['dszz_23', '敌方位置'],
    ]),
    legend('pos', [
      ['dszz_25', '中立资源'],
      ['dszz_24', '我方资源'],
      ['dszz_26', '敌方资源'],
    ]),
    legend('boss', [['insBoss', '战场首领']]),
  );
  return dialog({ title: '熔岩洞窟', titleWidth: 300, rows: [map, lines] });
};
