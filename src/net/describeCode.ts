import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';

/** A command's names, for the log. */
export const describeCode = (code: string): string =>
  (RefLoader.it.isLoadPreRef && GlobalRefMgr.it.getCodeDesc(code)) || '';
