/** What a request is refused with. 0 is none: some screens take it for an order to leave. */
export enum ErrorCode {
  NotBuilt = 1,
  BadRequest = 2,
  ServerError = 3,
  LoginFailed = 4,
  ServerClosed = 5,
  NotEnoughItems = 6,
  NotEnoughGold = 7,
  NotEnoughDiamonds = 8,
  NotAllowed = 9,
  UnknownCommand = 10,
  NotFound = 11,
  BadName = 12,
  NameTaken = 13,
  AlreadyTaken = 14,
  /** The reason comes with it, in words of its own. */
  Explained = 15,
  NothingToTake = 16,
  ActivityOver = 17,
  SoldOut = 18,
  /** Sends the client back to the login screen. */
  SessionEnded = 32,
}

/** Shown where the client's own table of errors has no text for a code. */
export const errorTexts: Record<ErrorCode, string> = {
  [ErrorCode.NotBuilt]: '这片海域还没有开放',
  [ErrorCode.BadRequest]: '请求有误',
  [ErrorCode.ServerError]: '服务器开小差了，请稍后再试',
  [ErrorCode.LoginFailed]: '登录已失效，请重新登录',
  [ErrorCode.ServerClosed]: '服务器尚未开放',
  [ErrorCode.NotEnoughItems]: '道具不足',
  [ErrorCode.NotEnoughGold]: '金币不足',
  [ErrorCode.NotEnoughDiamonds]: '钻石不足',
  [ErrorCode.NotAllowed]: '没有权限',
  [ErrorCode.UnknownCommand]: '没有这个命令',
  [ErrorCode.NotFound]: '没有找到',
  [ErrorCode.BadName]: '名字要2到12个字',
  [ErrorCode.NameTaken]: '这个名字已经有人用了',
  [ErrorCode.AlreadyTaken]: '已经领取过了',
  [ErrorCode.Explained]: '',
  [ErrorCode.NothingToTake]: '没有可领的奖励',
  [ErrorCode.ActivityOver]: '活动已经结束',
  [ErrorCode.SoldOut]: '已经卖完了',
  [ErrorCode.SessionEnded]: '连接已失效',
};

/** Ends a piece of work, and undoes what it has done. */
export class Refusal extends Error {
  constructor(
    readonly code: ErrorCode,
    text = errorTexts[code],
  ) {
    super(text);
  }
}
