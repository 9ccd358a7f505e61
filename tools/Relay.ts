import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { Game } from '#sandbox/game/Game';
import type { Incoming, Outgoing } from '#test/gallery/Line';

/**
 * Passes bytes between a page and the stand-in. The stand-in's clock shows the page's time, which only moves when a
 * tool lets it.
 */
export class Relay {
  private date = Date.now();
  private socket: WebSocket | null = null;
  private received: number[][] = [];

  constructor(private readonly game: Game) {
    Date.now = () => Math.floor(this.date);
  }

  /** Passes on what the page has sent, and returns all that the stand-in has answered. */
  async exchange({ passed, address, sent }: Outgoing): Promise<Incoming> {
    this.date += passed;
    if (address) await this.connect(address);
    for (const bytes of sent) this.socket?.send(Uint8Array.from(bytes));
    this.game.tick();
    // A command that was sent before the first ping may be answered after it. The second ping's answer comes last.
    await this.ping();
    await this.ping();
    if (address === null) this.close();
    return {
      date: this.date,
      connected: this.connected,
      received: this.received.splice(0),
      isMoreOnWay: !this.game.line.isEmpty,
    };
  }

  private get connected(): boolean {
    return this.socket?.readyState === WebSocket.OPEN;
  }

  private async connect(address: string): Promise<void> {
    this.close();
    const socket = new WebSocket(address);
    this.socket = socket;
    socket.on('message', (data: Buffer) => socket === this.socket && this.received.push([...data]));
    // If a connection fails, it is closed too, and the client notices that.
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
