import { single } from '#engine/base/single';
import { EngineEvent } from '#engine/events/EngineEvent';
import { GameSocket } from './GameSocket';
import { C_PING, M_PING } from './messages';

/** The server also tells its time unasked, when the player enters the world. */
const UNASKED = 1;

/** The pings of this connection. The server works in order, so its answers tell how far it has come. */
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

  /** An answer is on its way, which takes long only while the network stands still. */
  get isAwaited(): boolean {
    return this.answered < this.sent;
  }

  send(): void {
    this.sent++;
    GameSocket.getInstance().request(C_PING);
  }

  /** A question to ask later: has the server dealt with all that has left until now? */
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
