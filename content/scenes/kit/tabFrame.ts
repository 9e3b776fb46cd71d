// The frame of full-screen windows whose pages have tabs, and what the player holds, above.
import { colour, screen, text } from '../../theme/tokens';
import { planks } from './fullScreen';
import { alongTop, row } from './layout';
import { box, Piece } from './Piece';
import { backButton, html, iconButton, itemIcon, label, panel, picture } from './pieces';
import { page } from './window';

/**
 * How much the player has of something, by its name in `EItemRefId`, with a plus that leads to more. The thin bar tells
 * how much he can hold.
 */
export function holding(itemName: string, icon: string, isLimited = false): Piece {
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
        .put(label('00:00', text.count, { size: 20 }).as('lblCD')),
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
export const atTop = (piece: Piece) => piece.script('view/common/AdjustWxScript', { fixNativeTop: true });

/** Two currencies at the right of a window's head. Code may give the first one, by its name, to another thing. */
export function itemTop(slot: 'res4' | 'res5' = 'res5'): Piece {
  const parts = row([holding('Gold', 'gold').as(slot), holding('Diamond', 'diamond')], 24);
  return new Piece('View', 344, 42).put(parts, { left: 0, top: 0 }).as('uiItemTop');
}

/**
 * Head, pages, and tabs that hang from a beam below. Pages reach from edge to edge, and begin 100 below the upper one
 * unless they bring a picture that covers the head. Tabs are made by the window. What is common to all pages may lie on
 * the ground behind them.
 */
export function tabFrame(slot?: 'res4' | 'res5', ground: Piece = planks()): Piece {
  const bar = new Piece('Panel', 570, 104, { hScrollBarSkin: '' }).add(
    new Piece('Tab', 570, 104, { space: 8 }).as('tab'),
  );
  return page()
    .add(ground.set({ ...alongTop, bottom: 0 }))
    .add(panel('header', screen.width, 92).set(alongTop))
    .put(atTop(label('标题', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 })
    .add(box(0, 0, { ...alongTop, bottom: 122 }).as('boxView'))
    .put(atTop(backButton()), { left: 12, top: 5 })
    .put(atTop(itemTop(slot)), { right: 14, top: 22 })
    .add(panel('dock', screen.width, 122).set({ left: 0, right: 0, bottom: 0 }))
    .add(bar.as('panel').set({ centerX: 0, bottom: 8 }));
}
