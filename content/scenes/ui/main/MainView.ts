import {
  atTop,
  box,
  column,
  everywhere,
  holding,
  iconButton,
  label,
  type Piece,
  page,
  panel,
  picture,
  sign,
  text,
} from '../../kit';
import mapHeroList from '../map/MapHeroList';
import mapSceneView from '../map/MapSceneView';
import miniMap from '../miniMap/MiniMap';
import match from '../pvp/VarazizazuMatch';
import mainChatBar from './MainChatBar';
import mainTop from './MainT';
import mainWorldBossTips from './widgets/MainWorldBossTips';

/** So high above a place that one sees who stands there. */
const headroom = 110;

/** Points down at a place on the map. */
const hint = (): Piece =>
  box(0, 0)
    .as('boxTips')
    .add(
      panel('bubble', 190, 86)
        .put(column([label('点这里', text.name), label('船员就走过来', text.caption)], 2))
        .set({ x: -95, y: -130 - headroom }),
      picture('down', 30, 34)
        .set({ x: -15, y: -44 - headroom })
        .script('view/common/TweenEffectScript', { effectType: 'up-down', duration: 450, param: 8 }),
    );

/** The world, and over it the player. What opens with his progress comes from `MainExt`. */
export default () =>
  page()
    .add(mapSceneView().set(everywhere).as('uiMap'))
    .put(atTop(mainTop()).as('uiTop'), { left: 0, top: 6 })
    .put(atTop(holding('Diamond', 'diamond')).as('uiDiamond'), { right: 14, top: 26 })
    .put(atTop(holding('Gold', 'gold', true)).as('uiGold'), { right: 196, top: 26 })
    .put(atTop(iconButton('ui/gg/help.png', 30).as('imgResTips')), { right: 202, top: 32 })
    .put(sign('Home', '回港').as('btnBackCity'), { right: 14, bottom: 290 })
    .put(iconButton('ui/function/Settings.png', 44).as('btnGm'), { right: 16, bottom: 204 })
    .put(mainChatBar().script('view/main/widgets/MainChatBar').as('uiChat'), { left: 12, bottom: 204 })
    .put(miniMap(), { left: 12, bottom: 252 })
    .put(mapHeroList().script('view/map/MapHeroListScript').as('uiHeroes'), { left: 12, bottom: 414 })
    // Its face comes with the call: no newcomer has to wait for those of all beasts.
    .put(mainWorldBossTips('').set({ visible: false }).script('view/worldBoss/WbChallengeScript').as('uiWorldBoss'), {
      top: 420,
    })
    .put(match().set({ visible: false }).script('view/pvp/script/VarazizazuMatchScript').as('uiVarazizazu'), {
      left: 312,
      top: 128,
    })
    .add(
      box(0, 0, { ...everywhere, visible: false })
        .as('uiMapGuide')
        .add(hint()),
    );
