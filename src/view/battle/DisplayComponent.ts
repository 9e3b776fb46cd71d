import { Node } from '#engine/Node';

/** A part of a display that it finds by its type (`EDisplayComType`) and tells of news. */
export abstract class DisplayComponent<Data = unknown> extends Node {
  abstract readonly comType: number;
  abstract initCom(data: Data): void;
  abstract updateCom(data: Data): void;

  destroyCom() {
    this.destroy();
  }
}
