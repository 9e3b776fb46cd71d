import type { WindowSamples } from '#gallery/windows';
import { EmailVO } from '#social/email/EmailVO';

export const samples: WindowSamples = {
  EmailDetails: () =>
    EmailVO.create({
      emailId: '1',
      state: 1,
      attachment: '1_101_500#1_103_80000#1_104_200#1_105_20',
      i18n: { title: { refId: 4, content: '', params: [] }, content: { refId: 4, content: '', params: ['3'] } },
      sendTime: Date.UTC(2026, 11, 23),
      expireTime: Date.UTC(2027, 0, 1),
    }),
};
