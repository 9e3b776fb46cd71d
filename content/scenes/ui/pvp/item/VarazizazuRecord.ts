import { image, label, Piece, playerHead, text } from '../../../kit';

/** One battle: whose side won, and where the player stood. */
export default () => {
  const mark = (name: string, skin: string) => image(`ui/main/${skin}.png`, 54).as(name);
  const result = (name: string, skin: string) => image(`ui/main/${skin}.png`, 92, 50).as(name);
  return new Piece('View', 612, 124)
    .put(image('single/varazizazu/dszz_03.png', 612, 120).as('img'), { left: 0, top: 0 })
    .put(playerHead(84).as('uiHeadLeft'), { left: 14, top: 8 })
    .put(playerHead(84).as('uiHeadRight'), { right: 14, top: 8 })
    .put(mark('imgColorLeft', 'dszz_04'), { left: 110, top: 20 })
    .put(mark('imgColorRight', 'dszz_05'), { right: 110, top: 20 })
    .put(result('imgWinLeft', 'dszz_18'), { left: 172, top: 22 })
    .put(result('imgWinRight', 'dszz_20'), { right: 172, top: 22 })
    .put(label('2026/12/24 20:15:00', text.count, { size: 19 }).as('lblTime'), { top: 90 })
    .put(label('详情', text.count, { size: 22, fill: '#ffe27a' }).as('lblDetail'), { right: 24, top: 90 });
};
