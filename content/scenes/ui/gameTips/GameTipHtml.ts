import { box, richText, tipDialog } from '../../kit';

export default () =>
  tipDialog({
    width: 680,
    content: box(560, 220).add(richText(560).set({ fontSize: 25, align: 'center' })),
    buttons: ['取消', '确认'],
    asksOnce: true,
  });
