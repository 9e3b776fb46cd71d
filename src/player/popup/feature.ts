import type { Feature } from '#frame/Feature';
import { provide } from '#frame/services';
import { TaskRun } from './TaskRun';

export const popupFeature: Feature = {
  views: async () => (await import('#view/popup/views')).default,
  popUps: { LoginDialog: 'event' },
  install() {
    provide('popUps', {
      add: (dialog, data, isDue) => TaskRun.getInstance().addObject(dialog, data, true, false, isDue),
    });
  },
};
