import { bannerView, box, fairBoard, fullScreen, image, label, panel, text } from '../../kit';

/** The way to the app, as a picture for another phone's camera. */
export default () => {
  const code = panel('well', 460, 460)
    .put(image('ui/nothing/friends.png', 300, 210).set({ alpha: 0.5 }))
    .put(image('', 420).as('qrCode'));
  const card = panel('parchment', 620, 640)
    .put(code, { top: 70 })
    .put(label('用另一部手机扫一扫', text.heading, { size: 32 }), { bottom: 44 });
  const whole = fullScreen('下载App');
  return whole.put(
    box(696, 1060)
      .put(bannerView('kites', 696, 400), { top: 0 })
      .put(card, { top: 376 })
      .put(fairBoard(420, 62).put(label('把大船装进手机', text.onWood), { top: 12 }), { top: 350 }),
    { top: 116 },
  );
};
