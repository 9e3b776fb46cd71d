/** By function id: what a controller does when a function opens, and when its screen opens or closes. */
export class RPCtrlCollectVO {
  uiFnOpen: Record<string, () => void> | null = null;
  uiSwitch: Record<string, (isOpen: boolean) => void> | null = null;

  /** Without `filled` the controller brings its own. */
  constructor(filled = false) {
    if (!filled) return;
    this.uiFnOpen = {};
    this.uiSwitch = {};
  }
}
