import type { Link } from '#engine/net/BinarySocket';
import type { Client, Game } from './Game';

/** A connection without a network. It opens a moment after it was made, as every connection does; the rest is immediate. */
export class Cable implements Link {
  binaryType = 'arraybuffer';
  readyState = 0;
  onopen: Link['onopen'] = null;
  onmessage: Link['onmessage'] = null;
  onerror: Link['onerror'] = null;
  onclose: Link['onclose'] = null;
  private readonly farEnd: Client = {
    send: (bytes) => this.onmessage?.({ data: bytes.slice().buffer }),
    close: () => this.close(),
  };

  constructor(private readonly game: Game) {
    queueMicrotask(() => this.plugIn());
  }

  send(bytes: Uint8Array): void {
    this.game.hear(bytes.slice(), this.farEnd);
  }

  close(): void {
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.game.leave(this.farEnd);
    this.onclose?.();
  }

  private plugIn(): void {
    if (this.readyState !== 0) return;
    if (!this.game.running) {
      this.onerror?.();
      this.close();
      return;
    }
    this.readyState = 1;
    this.game.join(this.farEnd);
    this.onopen?.();
  }
}
