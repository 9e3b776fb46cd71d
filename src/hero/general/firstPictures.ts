import { files } from '#engine/load/files';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';

/** What the crew's windows show first. */
const pictures = [
  ...['res/atlas/icon/generalCard.atlas', 'res/atlas/icon/generalCard.webp'],
  ...['single/bg/harbour.jpg.atlas', 'single/bg/harbour.jpg', 'single/bg/podium.png.atlas', 'single/bg/podium.png'],
];

/** Brings them when the crew's button appears for the first time; afterwards the browser has them. */
export function fetchFirstPictures(owner: object) {
  AppFacade.dsp.on(NotifyName.FnOpen, owner, ({ fnId }: { fnId: number }) => {
    if (fnId === EFnId.GeneralMain) void files.fetchAhead(pictures);
  });
}
