import { mui } from '#mui';

/** A kind of faces, told by one of them. */
export class ChatFaceTab extends mui.ui.chat.item.ChatFaceTabUI {
  update(icon: string) {
    this.imgIcon.skin = icon;
  }

  get selected(): boolean {
    return this.imgSelect.visible;
  }

  set selected(value: boolean) {
    this.imgSelect.visible = value;
  }
}
