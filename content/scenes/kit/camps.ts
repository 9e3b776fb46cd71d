// Two camps and what they fight for: blue is one's own side, red the other.
import { colour, screen, text } from '../../theme/tokens';
import { roundSign } from './crews';
import { row } from './layout';
import { box, Piece } from './Piece';
import { button, iconButton, image, label, panel, picture } from './pieces';
import { joinServer } from './shared';
import { atTop } from './tabFrame';
import { page } from './window';

/** A flag in a ring: whose it is tells the colour, the sign on it the camp. */
export const campMark = (size = 56): Piece =>
  box(size, size)
    .put(image('ui/main/dszz_04.png', size).as('imgIconColor'))
    .put(
      image('ui/main/dszz_04_01.png', Math.round(size * 0.8))
        .as('imgIcon')
        .set({ mouseEnabled: false }),
    );

export interface SignUp {
  ground: string;
  title: string;
  fnId: number;
  lineUp: Piece;
}

/** The page from which one goes into a battle of camps: one's own crew on deck, the fleets behind it. */
export function signUpPage({ ground, title, fnId, lineUp }: SignUp): Piece {
  const whole = page({ mouseThrough: true });
  const view = box(0, 0, { left: 0, right: 0, top: 92, bottom: 0, clips: true });
  view.add(image(ground, screen.width, 1280).set({ centerX: 0, y: -92 }).as('imgBg'));
  const deck = image('ui/pvp/deck.png', screen.width, 640).set({ left: 0, right: 0, bottom: 0, mouseEnabled: false });
  const number = (words: string, field: string) => label(words, text.count, { size: 26, fill: '#ffe27a' }).as(field);
  const fact = (name: string, value: Piece) =>
    box(196, 62)
      .put(label(name, text.onWood, { size: 19, fill: colour.sand }), { top: 2 })
      .put(value, { top: 26 });
  const facts = panel('plate', 640, 76).put(
    row(
      [
        fact('总场次', number('26', 'lblTotal')),
        fact('胜场', number('17', 'lblWin')),
        fact('胜率', number('65%', 'lblRate')),
      ],
      8,
    ),
  );
  const chances = picture('pill', 290, 44).put(
    row(
      [
        label('今日剩余次数', text.onWood, { size: 21 }),
        label('3', text.count, { size: 26, fill: '#ffde00' }).as('lblCount'),
      ],
      10,
    ),
  );
  const body = box(screen.width, 1158, { mouseThrough: true });
  body.exact = false;
  const name = image(title, 260, 76).loose().as('imgName');
  return whole
    .add(view, deck)
    .add(
      body
        .set({ centerX: 0, top: 0, bottom: 0 })
        .add(
          name.set({ centerX: 0, top: 104 }),
          label('占住岛上的据点，先攒够资源的一方获胜', text.onWood, { size: 21, strokeWidth: 4 })
            .as('lblTips')
            .set({ centerX: 0, top: 182 }),
          atTop(iconButton('ui/gg/help.png', 48)).as('imgRule').set({ left: 20, top: 112 }),
          roundSign('Rank', '战报', 'btnLog', 84).set({ left: 20, top: 220 }),
          roundSign('Gift', '奖励', 'btnReward', 84).set({ right: 20, top: 220 }),
          joinServer(true).set({ centerX: 0, top: 212 }),
          lineUp
            .as('uiFightList')
            .script('view/arena/script/ArenaLineupScript', { fnId })
            .set({ centerX: 0, bottom: 242 }),
          facts.set({ centerX: 0, bottom: 158 }),
          chances.set({ centerX: -170, bottom: 106 }),
          label('', text.onWood, { size: 24, fill: colour.gold }).as('lblMatchTime').set({ centerX: 170, bottom: 112 }),
          button('匹配进入', { size: 'large', width: 360 }).as('btnMatch').set({ centerX: 0, bottom: 14 }),
        ),
    );
}

/** Who sails for a camp, and what each of them has done. */
export function campList(height: number, score: string): Piece {
  const small = { size: 20 };
  const line = new Piece('Box', 312, 92)
    .put(panel('jgg_10', 312, 90).named('img'), { left: 0, top: 0 })
    .put(label('海风船长', text.name, { size: 25 }).named('lblName'), { left: 14, top: 10 })
    .put(label('[橘子湾]', text.caption, small).named('lblServer'), { left: 10, top: 52 })
    .put(label('286', text.name, { size: 29 }).named('lblScore'), { right: 14, top: 7 })
    .put(label('8/12/3', text.caption, small).named('lbl1'), { right: 86, top: 52 })
    .put(label('120', text.caption, small).named('lbl2'), { right: 14, top: 52 });
  const list = new Piece('List', 312, height - 128, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' });
  return new Piece('View', 328, height)
    .put(image('single/worldBoss/sjboss_07_04.png', 328, height).as('img'))
    .put(label('红帆阵营资源: 1280', text.onWood, { size: 24, fill: '#ffffff' }).as('lblName'), { top: 9 })
    .put(
      row([label('杀敌/助攻/阵亡', text.caption, small), label(score, text.caption, small).as('lblScoreName')], 26),
      { top: 57 },
    )
    .put(list.as('list').add(line), { top: 92 })
    .put(picture('arrow-down', 36, 26).as('imgArrow').set({ mouseEnabled: false }), { bottom: 6 });
}
