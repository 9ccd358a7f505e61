import { reportFault } from '../base/fault';
import { EngineEvent } from '../events/EngineEvent';
import { EventDispatcher } from '../events/EventDispatcher';

/** The members of the browser's `WebSocket` that this class uses. */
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
 * A WebSocket connection for binary data. It sends the events `CONNECT`, `DATA` and `ERROR`, and `CLOSE` when the
 * connection has ended or has failed. There is one connection at a time. If a new one replaces it, no `CLOSE` is sent
 * for the old one.
 */
export class BinarySocket extends EventDispatcher {
  /** Sent for each message that arrives. The event's data is a `Uint8Array`. */
  static readonly DATA = 'data';

  /** Opens a connection. Tests replace this function. */
  open: (address: string) => Link = (address) => new WebSocket(address) as unknown as Link;
  private link: Link | null = null;

  /** True between `CONNECT` and `CLOSE`. */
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
      // The event is sent later and not within this call, as for any other failed connection.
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

  /** Closes the connection, or stops the attempt to connect. */
  close(): void {
    if (this.release()) this.dispatchEventWith(EngineEvent.CLOSE);
  }

  /** Sends a message. Without a connection, it is lost, and this returns false. */
  send(bytes: Uint8Array): boolean {
    if (!this.connected) return false;
    this.link?.send(bytes);
    return true;
  }

  /** Closes the browser's socket and removes the listeners, so that its later events are ignored. */
  private release(): boolean {
    const link = this.link;
    if (!link) return false;
    this.link = null;
    link.onopen = link.onmessage = link.onerror = link.onclose = null;
    link.close();
    return true;
  }
}

/** Returns the address of the socket. A page that was loaded with https can only open encrypted sockets. */
function allowedAddress(address: string): string {
  const secure = globalThis.location?.protocol === 'https:' || /^(wss|https):/i.test(address);
  return `${secure ? 'wss' : 'ws'}://${address.replace(/^([a-z]+:)?\/\//i, '')}`;
}
