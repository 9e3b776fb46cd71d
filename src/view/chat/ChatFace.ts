import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { EChatFaceType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { mui } from '#mui';
import { type ChatFaceRef, ChatRefMgr } from '#social/chat/ChatRefMgr';
import { ChatFaceTab } from './ChatFaceTab';

/** The faces that can be put into a message. Who chooses one is told by `ChatEmoji`. */
export class ChatFace extends mui.ui.chat.ChatFaceUI {
  constructor() {
    super();
    const { listTab, listImg } = this;
    listTab.itemRender = ChatFaceTab;
    listTab.renderHandler = (cell: ChatFaceTab, index) => cell.update(listTab.getItem(index));
    listTab.array = ['ui/chat/lt_bq_01.png'];
    listTab.selectedIndex = 0;

    listImg.renderHandler = (cell: Node, index) => {
      const { faceIcon } = listImg.getItem(index) as ChatFaceRef;
      (cell.getNodeByName('img') as Image).skin = `ui/chatFace/${faceIcon}`;
    };
    listImg.mouseHandler = ({ type }, index) => {
      if (type !== 'click') return;
      AppFacade.it.sendNotification(NotifyName.ChatEmoji, (listImg.getItem(index) as ChatFaceRef).refId);
      this.visible = false;
    };
    listImg.array = ChatRefMgr.it.getChatFaceRefs().filter(({ type }) => type === EChatFaceType.Image);
  }
}
