import { single } from '#engine/base/single';
import { EngineEvent } from '#engine/events/EngineEvent';
import { GameSocket } from './GameSocket';
import { C_PING, M_PING } from './messages';

/** The server also sends one `M_PING` without a ping, when the player enters the world. */
const UNASKED = 1;

/**
 * Counts the pings of this connection. The server handles everything in order, so an answered ping means that all
 * earlier commands have been handled.
 */
export class Pings {
  private sent = 0;
  private answered = 0;

  constructor() {
    const socket = GameSocket.getInstance();
    socket.addEventListener(EngineEvent.CONNECT, this.begin, this);
    socket.addMsgListener(M_PING, this.onAnswer, this);
  }

  static getInstance(): Pings {
    return single(Pings);
  }

  /** Whether a ping waits for its answer. This takes long only if the network stands still. */
  get isAwaited(): boolean {
    return this.answered < this.sent;
  }

  send(): void {
    this.sent++;
    GameSocket.getInstance().request(C_PING);
  }

  /** Returns a function that tells later whether the server has handled everything that was sent until now. */
  mark(): () => boolean {
    const { sent } = this;
    return () => this.answered > sent + UNASKED;
  }

  private begin(): void {
    this.sent = this.answered = 0;
  }

  private onAnswer(): void {
    this.answered = Math.min(this.answered + 1, this.sent);
  }
}
