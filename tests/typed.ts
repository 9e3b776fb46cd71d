import { AppFacade } from '#frame/AppFacade';
import { provide } from '#frame/services';
import { openWindow } from '#frame/window/openWindow';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';

/** Never run: each line is wrong, and `npm run check types` fails as soon as one of them compiles. */
export const wrong = () => {
  const { it, dsp } = AppFacade;
  // @ts-expect-error no such service
  provide('items', { nameOff: () => '' });
  // @ts-expect-error no such window
  openWindow('GameTipComm');
  // @ts-expect-error the window wants a number
  openWindow('FnTipOpen', 'bag');
  // @ts-expect-error no such news
  const misspelt: Reactions = { FnOpenn: () => {} };
  // @ts-expect-error the record has no such field
  const unknown: Reactions = { FnOpen: fn => fn.fnnId };
  // @ts-expect-error the hour is a number
  it.sendNotification(CmdCode.HourRefreshBc, 'noon');
  // @ts-expect-error it carries a number
  dsp.on('ActivityEnd', null, (fnId: string) => fnId);
  // @ts-expect-error the reply has no such field
  initData(CmdCode.ItemList, ({ items }) => items);
  return [misspelt, unknown];
};
