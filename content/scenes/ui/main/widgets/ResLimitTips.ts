import { box, colour, itemIcon, label, page, panel, text } from '../../../kit';

/** Of the table, below its title. */
const head = 50;
const stores = { Meat: 'meat', Wood: 'wood', Gold: 'gold' };

/** How much the ship holds, and when it will hold more. A tap anywhere closes it. */
export default () => {
  const column = (after: '' | '1', x: number) => {
    const whole = box(110, 150, { x, y: head });
    whole.add(label('', text.onWood, { size: 21, fill: after ? colour.goodOnDark : colour.cream }).as(`lblLv${after}`));
    Object.keys(stores).forEach((store, index) => {
      whole.add(
        label('', text.count, { size: 20 })
          .as(`lbl${store}${after}`)
          .set({ y: 38 + index * 36 }),
      );
    });
    return whole;
  };
  const icons = box(40, 150, { x: 12, y: head });
  const title = label('船舱能装多少', text.onWood, { size: 24 });
  icons.add(label('LV', text.onWood, { size: 19 }).set({ x: 4, y: 2 }));
  Object.values(stores).forEach((store, index) => void icons.add(itemIcon(store, 32).set({ y: 34 + index * 36 })));
  return page().add(
    // Below the purse, which lies near the right edge of the screen.
    box(262, 200, { anchorX: 0.8, anchorY: -0.12 })
      .as('img')
      .add(
        panel('smoke', 262, 200).as('imgBg'),
        title.set({ centerX: 0, y: 14 }),
        icons,
        column('', 54),
        column('1', 160).as('boxNext'),
      ),
  );
};
