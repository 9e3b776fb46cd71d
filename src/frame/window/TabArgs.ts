/** What a tabbed window is opened with. */
export class TabArgs {
  tabIndex = 0;
  /** False when a certain page was asked for. */
  isDefaultOpen = true;
  /** For pages that are made. */
  subArgs: unknown = null;
  data?: unknown;

  /** Takes over what the source has; its other fields come along. */
  static create(source?: object | null): TabArgs {
    const args = new TabArgs();
    if (source) Object.assign(args, source);
    args.data = (source as TabArgs | null | undefined)?.data;
    return args;
  }
}
