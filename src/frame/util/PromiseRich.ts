/** A promise that its holder may settle by hand before the operation behind it does; that one then runs on unheard. */
export class PromiseRich<T> {
  readonly promise: Promise<T>;
  resolve!: (value: T) => void;
  reject!: (reason: unknown) => void;

  constructor(operation: PromiseLike<T>) {
    this.promise = new Promise<T>((resolve, reject) => {
      this.resolve = resolve;
      this.reject = reject;
      operation.then(resolve, reject);
    });
  }
}
