import { box, html, iconButton, itemIcon, label, Piece, page, panel, picture, sign, text } from '../../kit';
import mapSceneView from '../map/MapSceneView';
import miniMap from '../miniMap/MiniMap';
import mainTop from './MainT';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 };

/** How much the player has of something, with a plus where more can be bought. The thin bar tells how much he can hold. */
function holding(itemName: string, icon: string, isLimited: boolean): Piece {
  const whole = new Piece('View', 160, 42)
    .put(picture('pill', 160, 42))
    .put(itemIcon(icon, 46).as('imgIcon'), { left: -12, top: -3 });
  if (isLimited) whole.put(panel('jgg_01', 84, 7).as('imgBg'), { left: 36, top: 29 });
  return whole
    .put(panel('jgg_01_01', 84, 7).as('imgProg').set({ visible: false }), { left: 36, top: 29 })
    .put(html('', text.count, 110).as('lblNum'))
    .put(iconButton('ui/gg/plus-green.png', 36).as('imgAdd'), { right: 2, top: 2 })
    .put(
      box(84, 24, { visible: false })
        .as('boxCD')
        .put(label('00:00', text.count, { size: 18 }).as('lblCD')),
      { left: 36, top: 40 },
    )
    .script('view/goods/GoodsAddScript', {
      itemName,
      enableAdd: itemName === 'Diamond', // a tap on anything else tells where it comes from
      htmlY: isLimited ? 4 : 7,
      htmlCenter: true,
      fixTopCD: false,
    });
}

/** Lies at the upper edge, and below a phone's cut-out or the buttons of a mini-game host. */
const atTop = (piece: Piece) => piece.script('view/common/AdjustWxScript', { fixNativeTop: true });

/** Points down at a place on the map. */
const hint = (): Piece =>
  box(0, 0)
    .as('boxTips')
    .add(
      panel('bubble', 150, 56).put(label('就在这里', text.name)).set({ x: -75, y: -100 }),
      picture('down', 30, 34)
        .set({ x: -15, y: -44 })
        .script('view/common/TweenEffectScript', { effectType: 'up-down', duration: 450, param: 8 }),
    );

/** The world, and over it the player. What opens with his progress comes from `MainExt`. */
export default () =>
  page()
    .add(mapSceneView().set(everywhere).as('uiMap'))
    .put(atTop(mainTop()).as('uiTop'), { left: 0, top: 6 })
    .put(atTop(holding('Diamond', 'diamond', false)).as('uiDiamond'), { right: 14, top: 26 })
    .put(atTop(holding('Gold', 'gold', true)).as('uiGold'), { right: 196, top: 26 })
    .put(sign('Home', '回港').as('btnBackCity'), { right: 14, bottom: 290 })
    .put(iconButton('ui/function/Settings.png', 44).as('btnGm'), { right: 16, bottom: 204 })
    .put(box(262, 40, { mouseThrough: true }).as('uiChat'), { left: 12, bottom: 204 })
    .put(miniMap(), { left: 12, bottom: 252 })
    .put(box(80, 80, { visible: false }).as('uiWorldBoss'), { right: 14, top: 420 })
    .add(
      box(0, 0, { ...everywhere, visible: false })
        .as('uiMapGuide')
        .add(hint()),
    );
