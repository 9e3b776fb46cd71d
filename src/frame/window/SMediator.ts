import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import type { BodyArguments, NotificationName } from '#mvc/bodies';
import type { MediatorLike } from '#mvc/Mediator';
import type { AnyNotification } from '#mvc/Notification';
import { type AnyReactions, interestsOf, type Reactions } from '#mvc/Reactions';
import { AppFacade } from '../AppFacade';
import { AniMgr } from '../animation/AniMgr';
import { throwErr } from '../log/loggers';
import { letGo } from './letGo';

/**
 * A script that is a mediator as well: cells, widgets, parts of a screen. It registers when its node wakes and leaves
 * with it. A name that begins with "#" gets a number, so that many may live at once.
 */
export class SMediator<N extends Node = Node> extends Script implements MediatorLike {
  static NAME = '';
  mediatorName: string;
  private heard?: Reactions;

  constructor(name?: string) {
    super();
    this.mediatorName = name ?? (this.constructor as typeof SMediator).NAME;
  }

  get facade(): AppFacade {
    return AppFacade.it;
  }

  get owner(): N {
    return this.node as N;
  }

  get view(): N {
    return this.owner;
  }

  getViewComponent(): N {
    return this.owner;
  }

  getMediatorName(): string {
    return this.mediatorName;
  }

  protected override onAwake() {
    if (this.mediatorName.startsWith('#')) this.mediatorName = this.facade.fixedMediatorName(this.mediatorName);
    this.onBeforeRegister();
    if (!this.mediatorName || !this.owner) throwErr('The mediatorName and viewComponent is necessary!');
    this.facade.registerMediator(this);
    this.collectGuideNode();
  }

  protected override onDestroy() {
    letGo(this);
    // The name may belong to another by now.
    if (this.facade.retrieveMediator(this.mediatorName) !== this) return;
    this.facade.removeMediator(this.mediatorName);
    AniMgr.it.removeNoUseAnis(this.mediatorName);
  }

  /** Asked once, when it is registered. */
  protected reactions(): Reactions {
    return {};
  }

  listNotificationInterests(): NotificationName[] {
    this.heard ??= this.reactions();
    return interestsOf(this.heard);
  }

  handleNotification({ name, body, type }: AnyNotification) {
    (this.heard as AnyReactions)[name]?.(body, type);
  }

  onBeforeRegister() {}
  onRegister() {}
  onRemove() {}
  /** Tells the tutorial of its targets. */
  collectGuideNode() {}

  protected sendNotification<Name extends NotificationName>(name: Name, ...rest: BodyArguments<Name>) {
    this.facade.sendNotification(name, ...rest);
  }
}
