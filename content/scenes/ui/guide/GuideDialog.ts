import { box, figure, html, label, Piece, panel, picture, text } from '../../kit';

const [width, height] = [680, 408];
const words = { fontSize: 26, color: '#3D3D3D', stroke: 0, leading: 6, wordWrap: true };

/** Who speaks leans out from behind his words. */
export default () => {
  const speaker = box(300, 300, { clips: true }).put(figure('spine/hero/beilu.sk', 300, 420, 2.1), { left: 0, top: 0 });
  const name = picture('band-blue', 236, 52).put(
    label('船长', text.onWood, { size: 25, stroke: '#0c2f55' }).as('lblName'),
    { top: 5 },
  );
  return new Piece('View', width, height)
    .put(speaker, { left: 4, top: -12 })
    .put(panel('card', width, 146).as('imgStyleBg'), { left: 0, top: 262 })
    .put(html('', text.body, 608).as('htmlContent').script('view/common/HTMLDivScript', words), { left: 36, top: 302 })
    .put(name, { left: 300, top: 238 });
};
