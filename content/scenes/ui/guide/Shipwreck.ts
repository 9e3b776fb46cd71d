import { across, everywhere, figure, image, label, Piece, page, screen, sea, text } from '../../kit';

const words = (name: string, y: number) =>
  label('', text.title, { size: 34 }).as(name).set({ centerX: 0, centerY: y, alpha: 0 });

/** Night falls on the sea of the title screen, and somebody looks at the ship. */
export default () => {
  const beast = figure('spine/boss/wuzei.sk', 0, 0, 2.9).set({ centerX: 0, y: 1420, visible: false }).as('imgBeast');
  return page().add(
    across(new Piece('Box', screen.width, 200, { bgColor: '#2465d2' })).set({ top: -100 }),
    image('single/bg/login.jpg', screen.width, screen.height).set(everywhere),
    sea(beast).as('boxSea'),
    // On higher screens the waves end above the edge: nobody must be seen below them.
    across(new Piece('Box', screen.width, 300, { bgColor: '#0a3568' })).set({ centerY: 798 }),
    new Piece('Box', screen.width, screen.height, { bgColor: '#0a1638', alpha: 0 }).set(everywhere).as('boxNight'),
    new Piece('Box', screen.width, screen.height, { bgColor: '#e8f4ff', alpha: 0 }).set(everywhere).as('boxLight'),
    words('lblFirst', 330),
    words('lblSecond', 390),
  );
};
