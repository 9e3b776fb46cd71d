import { atTop, box, everywhere, iconButton, image, label, panel, screen, tabFrame, text } from '../../kit';
import lineup from './ArenaLineupSub';

/** The arena with its stands. Who fights stands on the sand, whatever page is open. */
export default () => {
  const ground = box(screen.width, screen.height);
  ground.exact = false;
  ground.add(image('single/bg/arena.jpg', screen.width, screen.height).set(everywhere));
  const season = panel('toast', 700, 48);
  season.exact = false;
  season.put(image('ui/arena/dnjjc_04.png', 72, 39).as('imgTime'), { left: 26, top: 4 });
  season.put(
    label('赛季时间: 12月20日 00点 - 12月26日 20点', text.onWood, { size: 21, strokeWidth: 4 }).as('lblTime'),
    {
      top: 10,
    },
  );
  ground.add(season.set({ centerX: 20, top: 102 }));
  ground.add(
    lineup()
      .as('uiLineup')
      .script('view/arena/script/ArenaLineupScript', { fnId: 3400 })
      .set({ centerX: 0, bottom: 302 }),
  );
  return tabFrame('res5', ground).put(atTop(iconButton('ui/gg/help.png', 48).as('imgTips')), { left: 220, top: 16 });
};
