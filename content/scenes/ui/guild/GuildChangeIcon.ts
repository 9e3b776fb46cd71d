import {
  board,
  button,
  closeButton,
  crewWidth,
  guildIcon,
  image,
  Piece,
  panel,
  plaque,
  scenery,
  tabBar,
  wideDialog,
} from '../../kit';

/** Badges and cloths for the flag, which flies above them as it will be. */
export default () => {
  const width = wideDialog;
  const mast = scenery('single/guild/masthead.jpg', crewWidth, 320, { size: [720, 380] })
    .put(image('ui/effect/rays.png', 360).set({ alpha: 0.5, mouseEnabled: false }), { top: -16 })
    .put(guildIcon(256).as('guildIcon'), { top: 34 });
  const list = new Piece('List', 4 * 150, 3 * 166, { repeatX: 4, vScrollBarSkin: '', selectEnable: true });
  return board(width, 1040)
    .put(
      panel('parchment', crewWidth, 540).put(list.as('list').set({ itemRender: 'ui/guild/GuildChangeIconItem' }), {
        top: 22,
      }),
      { top: 378 },
    )
    .put(mast, { top: 46 })
    .put(tabBar(['图标', '底图'], 360), { top: 318 })
    .put(plaque('更换旗帜'), { top: -38 })
    .put(closeButton(), { right: -8, top: -14 })
    .put(button('确定', { width: 250 }).as('btnAction'), { bottom: 34 });
};
