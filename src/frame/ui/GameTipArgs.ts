import { ELayerType } from '../enums/client';
import { BtnText } from '../texts/captions';
import { Lang } from '../texts/Lang';

export enum EGameTipType {
  Text = 0,
  Html = 1,
  Buy = 2,
  Goods = 3,
  Rule = 4,
  Cost = 5,
  Agreement = 6,
}

/** What a common dialog says and does. Fields that `create` is not given keep their defaults. */
export class GameTipArgs {
  type = EGameTipType.Text;
  title = Lang.a12;
  subTitle = '';
  content = '';
  /** Opens without growing. */
  longContent = false;
  btnCancelText = BtnText.Cancel;
  btnConfirmText = BtnText.Confirm;
  isSingleBtn = false;
  hideCloseBtn = false;
  /** Runs when the dialog has gone, however it was closed. */
  closeCb: () => void = () => {};
  cancelCb: () => void = () => {};
  confirmCb: () => void = () => {};
  updateCb: () => void = () => {};
  closeOnSide = true;
  goodsList: unknown[] | null = null;
  layer = ELayerType.UI;
  /** Offers not to ask again today; the answer is kept on the server under this name. */
  thisLoginTipType?: string;

  static create(fields: Partial<GameTipArgs> = {}): GameTipArgs {
    const args = new GameTipArgs();
    for (const [key, value] of Object.entries(fields))
      if (value !== undefined && (key in args || key === 'thisLoginTipType')) Object.assign(args, { [key]: value });
    return args;
  }
}

/** The windows that ask and tell. */
export type GameTipWindow = 'GameTipCom' | 'GameTipHtml' | 'GameTipRule' | 'AgreementDialog';
