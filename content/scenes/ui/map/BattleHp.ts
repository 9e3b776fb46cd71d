import { label, Piece, text } from '../../kit';

const [width, height] = [76, 12];

/** Life of somebody on the map, under his name. The bar's lower edge lies at the page's. */
export default () => {
  const bar = new Piece('ProgressBar', width, height, { skin: 'ui/gg/bar-red-small.png', value: 1 }).as('prg');
  const name = label('红钳蟹 Lv.10', text.count, { size: 20, strokeWidth: 4 }).as('lblName');
  return new Piece('View', width, 35, { mouseEnabled: false }).put(name, { top: 0 }).put(bar, { bottom: 0 });
};
