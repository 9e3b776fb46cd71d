import { beforeEach, expect, test } from 'vitest';
import { onError } from '#engine/errors';
import { MacroCommand, SimpleCommand } from './Command';
import { DataProxy } from './DataProxy';
import { EventChannel } from './EventChannel';
import { Facade, facade, setFacade } from './Facade';
import { proxyOf, resetInstances, single } from './instances';
import { Mediator } from './Mediator';
import type { AnyNotification } from './Notification';

declare module './bodies' {
  interface NotificationBodies {
    TestNews: number | undefined;
  }
}

const heard: string[] = [];

class Listener extends Mediator {
  constructor(
    name: string,
    private act = () => {},
  ) {
    super(name);
  }
  override listNotificationInterests() {
    return ['TestNews' as const];
  }
  override handleNotification({ body }: AnyNotification) {
    heard.push(`${this.mediatorName}:${body}`);
    this.act();
  }
  override onRemove() {
    heard.push(`${this.mediatorName} removed`);
  }
}

beforeEach(() => {
  heard.length = 0;
  resetInstances();
  setFacade(new Facade());
});

test('who registered last hears first, and removal in between skips nobody else', () => {
  class Obey extends SimpleCommand {
    override execute() {
      heard.push('command');
    }
  }
  const all = facade();
  all.registerCommand('TestNews', Obey);
  all.registerMediator(new Listener('a'));
  all.registerMediator(new Listener('b', () => void all.removeMediator('b')));
  all.registerMediator(new Listener('c', () => void all.removeMediator('a')));
  all.registerMediator(new Listener('c')); // the name is taken
  all.sendNotification('TestNews', 5);
  expect(heard).toEqual(['c:5', 'a removed', 'b:5', 'b removed', 'command']);
});

test('a macro command runs its parts in order with the same notification', () => {
  class First extends SimpleCommand {
    override execute({ body }: AnyNotification) {
      heard.push(`first ${body}`);
    }
  }
  class Second extends SimpleCommand {
    override execute() {
      heard.push('second');
    }
  }
  class Both extends MacroCommand {
    protected override initializeMacroCommand() {
      this.addSubCommand(First);
      this.addSubCommand(Second);
    }
  }
  facade().registerCommand('TestNews', Both);
  facade().sendNotification('TestNews', 1);
  facade().removeCommand('TestNews');
  facade().sendNotification('TestNews', 2);
  expect(heard).toEqual(['first 1', 'second']);
});

test('`it` belongs to exactly one class, `re` waits for the registration', () => {
  class Manager {
    static get it(): Manager {
      return single(this);
    }
  }
  class SpecialManager extends Manager {}
  expect(Manager.it).toBe(Manager.it);
  expect(SpecialManager.it).toBeInstanceOf(SpecialManager);
  expect(Manager.it).not.toBeInstanceOf(SpecialManager);

  class MailProxy extends DataProxy {
    static NAME = 'MailProxy';
  }
  expect(proxyOf(MailProxy)).toBeUndefined();
  const proxy = new MailProxy(MailProxy.NAME);
  facade().registerProxy(proxy);
  expect(proxyOf(MailProxy)).toBe(proxy);
});

test('plain events spread lists, keep empty-looking values, and are dropped by caller', () => {
  const channel = new EventChannel();
  const calls: unknown[][] = [];
  const caller = {};
  const note = (...args: unknown[]) => void calls.push(args);
  channel.on('TestNews', caller, note);
  channel.on('TestNews', caller, note);
  for (const payload of [[1, 2], undefined, null, 0, '']) channel.send('TestNews', payload);
  channel.offCaller(caller);
  channel.send('TestNews', 9);
  expect(calls).toEqual([[1, 2], [], [], [0], ['']]);
  expect(channel.callers()).toEqual([]);
});

test('a listener that throws stops nobody else, and its sender goes on', () => {
  const errors: unknown[] = [];
  const restore = onError(error => errors.push(error));
  const fail = () => {
    throw 'bad';
  };
  const all = facade();
  all.registerMediator(new Listener('a'));
  all.registerMediator(new Listener('b', fail));
  all.sendNotification('TestNews', 5);
  const channel = new EventChannel();
  channel.on('TestNews', 'a', fail);
  channel.on('TestNews', 'b', value => heard.push(`event ${value}`));
  channel.send('TestNews', 6);
  restore();
  expect([heard, errors]).toEqual([
    ['b:5', 'a:5', 'event 6'],
    ['bad', 'bad'],
  ]);
});
