import { single } from '#engine/base/single';
import type { Listener, ListenerOf } from '#engine/events/IEventDispatcher';
import { GameSocket } from '../wire/GameSocket';
import type { BusEvent, Sent } from './EventName';
import { GameDispatcher } from './GameDispatcher';
import { LumEvent } from './LumEvent';

/** The base of every feature's controller, which connects the feature with the event bus and the server. */
export class Controller {
  /** The global event bus. */
  readonly dispatcher = GameDispatcher.getInstance();
  /** The connection to the game server. */
  readonly socket = GameSocket.getInstance();

  /** The only instance of the class on which this is called. */
  static getInstance<T extends Controller>(this: new () => T): T {
    return single(this);
  }

  /** Sends an event on the bus. */
  dispatcherEvent<Name extends BusEvent>(type: Name, ...[data]: Sent<Name>): void {
    this.dispatcher.dispatchEvent(new LumEvent(type, data));
  }

  addEventListener<Name extends BusEvent>(
    type: Name,
    listener: ListenerOf<Name>,
    owner?: unknown,
    useCapture?: boolean,
    priority?: number,
  ): void {
    this.dispatcher.addEventListener(type, listener, owner, useCapture, priority);
  }

  removeEventListener(type: BusEvent, listener: Listener, owner?: unknown, useCapture?: boolean): void {
    this.dispatcher.removeEventListener(type, listener, owner, useCapture);
  }

  /** Called once, at the start of the client. The listeners that are added here stay after a logout. */
  init(): void {
    this.listNotification();
    this.registerMsgHandler();
  }

  /** Called after every start of the game, and after every reconnection. Send the first requests here. */
  gameStartCallBack(): void {}

  /** Add listeners to the bus here. */
  listNotification(): void {}

  /** Add listeners to the server's messages here. */
  registerMsgHandler(): void {}

  /** Called at a logout. Stop timers and remove views here. A `Manager` resets its data by itself. */
  clear(): void {}
}
