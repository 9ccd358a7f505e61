/** Delays everything that the clients and the server send to each other. The order stays the same. */
export class LateLine {
  /** Milliseconds until a command has reached the server and its answer has come back. */
  delay = 0;
  /** While this is true, nothing arrives. What was sent meanwhile arrives afterwards. */
  isStill = false;
  /** The time in milliseconds. */
  clock: () => number = () => Date.now();
  private readonly onWay: { due: number; arrive: () => void }[] = [];

  get isEmpty(): boolean {
    return !this.onWay.length;
  }

  carry(arrive: () => void): void {
    if (this.delay || this.isStill || !this.isEmpty) this.onWay.push({ due: this.clock() + this.delay / 2, arrive });
    else arrive();
  }

  /** Delivers everything that is due. */
  tick(): void {
    while (!this.isStill && this.onWay.length && this.onWay[0].due <= this.clock()) this.onWay.shift()?.arrive();
  }
}
