import type { Link } from '#engine/net/BinarySocket';

/** What has happened in the page since its last exchange with the stand-in. */
export interface Outgoing {
  /** Milliseconds of the game's time. */
  passed: number;
  /** The address of a new connection, or null when the page has ended the old one. */
  address?: string | null;
  sent: number[][];
}

export interface Incoming {
  /** The stand-in's date, in milliseconds. */
  date: number;
  connected: boolean;
  received: number[][];
  /** Whether more messages will arrive, in either direction. */
  isMoreOnWay: boolean;
}

/**
 * Replaces the page's WebSocket. Its bytes are exchanged between two frames, so no answer is late, even on a busy
 * machine.
 */
export class Line implements Link {
  binaryType = 'arraybuffer';
  readyState = 0;
  onopen: Link['onopen'] = null;
  onmessage: Link['onmessage'] = null;
  onerror: Link['onerror'] = null;
  onclose: Link['onclose'] = null;
  private news: Omit<Outgoing, 'passed'>;

  constructor(address: string) {
    this.news = { address, sent: [] };
  }

  get hasNews(): boolean {
    return this.news.address !== undefined || this.news.sent.length > 0;
  }

  send(bytes: Uint8Array): void {
    this.news.sent.push([...bytes]);
  }

  close(): void {
    this.readyState = 3;
    this.news.address = null;
  }

  takeNews(): Omit<Outgoing, 'passed'> {
    const { news } = this;
    this.news = { sent: [] };
    return news;
  }

  deliver({ connected, received }: Incoming): void {
    if (connected && this.readyState === 0) {
      this.readyState = 1;
      this.onopen?.();
    }
    for (const bytes of received) this.onmessage?.({ data: new Uint8Array(bytes).buffer });
    if (connected || this.readyState === 3) return;
    this.readyState = 3;
    this.onclose?.();
  }
}
