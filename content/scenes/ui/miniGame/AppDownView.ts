import { backButton, image, label, page, panel, planks, text } from '../../kit';

/** The way to the app, as a picture for another phone's camera. */
export default () =>
  page()
    .add(planks().set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .put(label('下载App', text.title, { size: 48 }), { top: 160 })
    .put(
      panel('parchment', 540, 600)
        .put(image('', 420).as('qrCode'), { top: 50 })
        .put(label('用另一部手机扫一扫', text.heading), { bottom: 48 }),
    )
    .put(backButton(), { left: 16, bottom: 30 });
