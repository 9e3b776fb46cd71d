import { backButton, box, button, everywhere, field, Piece, page, screen } from '../../kit';

/** Any map, by its name. */
export default () => {
  const whole = page();
  whole.add(box(screen.width, screen.height, { bgColor: '#0b1c33', ...everywhere }));
  const panel = new Piece('Panel', screen.width, screen.height, {
    vScrollBarSkin: '',
    hScrollBarSkin: '',
    ...everywhere,
  });
  whole.add(panel.as('panel').add(box(10, 10).as('mapBox')));
  whole.put(backButton().as('btnClose'), { left: 14, top: 14 });
  whole.put(field('inputName', 380, { prompt: '地图' }), { left: 110, top: 24 });
  return whole.put(button('打开').as('btnLoad'), { right: 20, top: 16 });
};
