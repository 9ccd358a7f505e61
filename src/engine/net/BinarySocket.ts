import { reportFault } from '../base/fault';
import { EngineEvent } from '../events/EngineEvent';
import { EventDispatcher } from '../events/EventDispatcher';

/** What this class needs of the browser's `WebSocket`. */
export interface Link {
  binaryType: string;
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: unknown }) => void) | null;
  onerror: (() => void) | null;
  onclose: (() => void) | null;
  send(bytes: Uint8Array): void;
  close(): void;
}

/**
 * One connection for bytes at a time. Tells `CONNECT`, `DATA`, `ERROR`, and `CLOSE` when the connection has
 * ended or couldn't be made; one that a newer attempt replaces ends in silence.
 */
export class BinarySocket extends EventDispatcher {
  /** Told for each message that arrives; the event's data is a `Uint8Array`. */
  static readonly DATA = 'data';

  /** How a connection is opened; a test gives its own. */
  open: (address: string) => Link = (address) => new WebSocket(address) as unknown as Link;
  private link: Link | null = null;

  /** True from `CONNECT` to `CLOSE`. */
  get connected(): boolean {
    return this.link?.readyState === 1;
  }

  /** Connects to "host:port" or to a full address. */
  connect(address: string): void {
    this.release();
    try {
      this.link = this.open(allowedAddress(address));
    } catch (error) {
      reportFault(error, `connecting to "${address}"`);
      // Told later, as the browser tells of any other attempt that failed.
      queueMicrotask(() => this.link || this.dispatchEventWith(EngineEvent.CLOSE));
      return;
    }
    this.link.binaryType = 'arraybuffer';
    this.link.onopen = () => this.dispatchEventWith(EngineEvent.CONNECT);
    this.link.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this.dispatchEventWith(BinarySocket.DATA, false, new Uint8Array(data));
    };
    this.link.onerror = () => this.dispatchEventWith(EngineEvent.ERROR);
    this.link.onclose = () => this.close();
  }

  /** Ends the connection, or the attempt at one. */
  close(): void {
    if (this.release()) this.dispatchEventWith(EngineEvent.CLOSE);
  }

  /** Sends one message; without a connection it is lost, and the answer is false. */
  send(bytes: Uint8Array): boolean {
    if (!this.connected) return false;
    this.link?.send(bytes);
    return true;
  }

  /** Lets go of the browser's socket, so that nothing it still has to say is heard. */
  private release(): boolean {
    const link = this.link;
    if (!link) return false;
    this.link = null;
    link.onopen = link.onmessage = link.onerror = link.onclose = null;
    link.close();
    return true;
  }
}

/** A page that came over https may open encrypted sockets only. */
function allowedAddress(address: string): string {
  const secure = globalThis.location?.protocol === 'https:' || /^(wss|https):/i.test(address);
  return `${secure ? 'wss' : 'ws'}://${address.replace(/^([a-z]+:)?\/\//i, '')}`;
}
