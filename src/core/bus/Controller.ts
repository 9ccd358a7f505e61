import { single } from '#engine/base/single';
import type { Listener, ListenerOf } from '#engine/events/IEventDispatcher';
import { GameSocket } from '../wire/GameSocket';
import type { BusEvent, Sent } from './EventName';
import { GameDispatcher } from './GameDispatcher';
import { LumEvent } from './LumEvent';

/** The base of every feature's controller, which joins the feature to the bus and to the server. */
export class Controller {
  /** The global event bus. */
  readonly dispatcher = GameDispatcher.getInstance();
  /** The connection to the game server. */
  readonly socket = GameSocket.getInstance();

  /** The one instance of the controller it is called on. */
  static getInstance<T extends Controller>(this: new () => T): T {
    return single(this);
  }

  /** Dispatches a `LumEvent` on the bus. */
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

  /** Called once, at the start of the client; what it registers stays through every login. */
  init(): void {
    this.listNotification();
    this.registerMsgHandler();
  }

  /** Called after every start of the game, also after a reconnection: the place for first requests. */
  gameStartCallBack(): void {}

  /** The place to listen to the bus. */
  listNotification(): void {}

  /** The place to listen to the server. */
  registerMsgHandler(): void {}

  /** Called on the way back to login: the place to stop timers and take views away. A `Manager` forgets by itself. */
  clear(): void {}
}
