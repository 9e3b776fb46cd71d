import type { Requests } from '#protocol';

/** What a command is sent with: its fields, which may be left out when all of them are optional or there are none. */
export type SendArguments<Code extends keyof Requests> = Requests[Code] extends undefined
  ? [body?: null, hideLoading?: boolean]
  : object extends Requests[Code]
    ? [body?: Requests[Code] | null, hideLoading?: boolean]
    : [body: Requests[Code], hideLoading?: boolean];
