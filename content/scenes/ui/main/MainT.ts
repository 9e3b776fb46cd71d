import { colour, iconButton, label, Piece, picture, playerHead, progress, row, text } from '../../kit';

/** Who plays, top left: his face, name, level, way to the next one, and power. */
export default () => {
  const name = row([
    label('海风船长', text.count).as('lblName'),
    label('LV.1', text.count, { fill: colour.sand }).as('lblLv'),
  ]);
  const experience = progress(190, 'green').set({ height: 18, skin: 'ui/gg/bar-green-small.png' }).as('prgExp');
  experience.put(label('0%', text.count, { size: 19, strokeWidth: 4 }).as('lblExp'), { top: -4 });
  const power = row(
    [
      picture('attribute-power', 30),
      label('战力', text.count, { fill: colour.gold, size: 23 }),
      label('100', text.count, { fill: colour.gold, size: 23 }).as('lblPower'),
    ],
    2,
  );
  const vip = iconButton('ui/gg/tag-hot.png', 66, 30)
    .put(label('V0', text.count, { size: 19, strokeWidth: 4, stroke: '#7a3d06' }).as('lblVip'), { left: 10, top: 3 })
    .as('imgVip')
    .script('view/pay/HideRechargeScript');
  return new Piece('View', 340, 126, { mouseThrough: true })
    .script('view/main/MainTScript')
    .put(picture('pill', 236, 42), { left: 92, top: 16 })
    .put(name, { left: 134, top: 23 })
    .put(experience, { left: 126, top: 58 })
    .put(iconButton('ui/gg/up.png', 30, 34).as('btnUP'), { left: 320, top: 50 })
    .put(power, { left: 126, top: 78 })
    .put(playerHead(122).as('uiHead'), { left: 4, top: 4 })
    .put(vip, { left: 34, top: 100 });
};
