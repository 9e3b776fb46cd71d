import { bannerView, button, checkLine, dialog, label, space, text } from '../../../kit';

/** Before a film is shown: with the card there are no more films. */
export default () =>
  dialog({
    title: '跳过广告',
    width: 600,
    gap: space.large,
    rows: [
      bannerView('night-and-day', 510, 240, { top: 0.1 }),
      label('有了黄金月卡，奖励直接拿，不用看广告', text.name, { width: 480, align: 'center' }),
      checkLine('本次登录不再提示').as('check'),
    ],
    buttons: [
      button('看广告', { colour: 'blue', width: 220 }).as('btnAd'),
      button('前往购买', { width: 220 }).as('btnBuy'),
    ],
  });
