import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { Incoming, Outgoing } from '#test/gallery/Line';

/** Carries the bytes of a page that is played by hand to the stand-in, and keeps this process on that page's time. */
export class Relay {
  private date = Date.now();
  private socket: WebSocket | null = null;
  private received: number[][] = [];

  constructor(private readonly tick: () => void) {
    Date.now = () => Math.floor(this.date);
  }

  /** Comes back with all that the stand-in has to say by then. */
  async exchange({ passed, address, sent }: Outgoing): Promise<Incoming> {
    this.date += passed;
    if (address) await this.connect(address);
    for (const bytes of sent) this.socket?.send(Uint8Array.from(bytes));
    this.tick();
    // The first may be answered in the same turn as the commands before it, and so ahead of their answers.
    await this.ping();
    await this.ping();
    if (address === null) this.close();
    return { date: this.date, connected: this.connected, received: this.received.splice(0) };
  }

  private get connected(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  private async connect(address: string): Promise<void> {
    this.close();
    const socket = new WebSocket(address);
    this.socket = socket;
    socket.on('message', (data: Buffer) => socket === this.socket && this.received.push([...data]));
    // The client hears of a failure as of any connection that has ended.
    socket.on('error', () => {});
    await once(socket, 'open').catch(() => {});
  }

  private async ping(): Promise<void> {
    const { socket } = this;
    if (!socket || !this.connected) return;
    await new Promise<void>((resolve) => {
      const done = () => {
        socket.off('pong', done).off('close', done);
        resolve();
      };
      socket.on('pong', done).on('close', done).ping();
    });
  }

  private close(): void {
    this.socket?.terminate();
    this.socket = null;
    this.received = [];
  }
}
