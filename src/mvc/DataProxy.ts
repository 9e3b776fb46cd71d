import { Notifier } from './Notifier';

/** Holds the data of one feature and speaks for it. */
export class DataProxy extends Notifier {
  data: unknown;

  constructor(readonly proxyName: string) {
    super();
  }

  onRegister() {}
  onRemove() {}
}
