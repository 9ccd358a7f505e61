import { Engine, FRAME_TIME } from '#engine/Engine';
import { Clock } from '#engine/time/Clock';
import { PropManager } from '#items/prop/PropManager';
import { furnish } from '#test/game/furnish';
import { PropGrid } from '#ui/item/PropGrid';
import { PopPanel } from '#ui/window/PopPanel';

/** Milliseconds of script. */
export const limits = {
  'a window of sixty new item cells': 100,
  'the same with cells from the pool': 60,
};

const CELLS = 60;
const ROUNDS = 9;

class Items extends PopPanel {
  readonly cells: PropGrid[] = [];

  constructor(make: () => PropGrid) {
    super();
    this.setSize(640, 1085);
    PropManager.getInstance()
      .props.all()
      .filter((_, i) => i % 4 === 0)
      .slice(0, CELLS)
      .forEach(({ tid }, i) => {
        const cell = this.addChild(make());
        cell.setData(tid, 12 + i);
        cell.showNameLabel();
        cell.position.set((i % 6) * 104, 60 + Math.floor(i / 6) * 100);
        this.cells.push(cell);
      });
  }

  override closeDispose(): void {
    for (const cell of this.cells) {
      cell.removeFromParent();
      cell.dispose();
    }
  }
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  // Pictures, characters and shaders are there, as in a game that has run for a while.
  await opened(() => new PropGrid());
  return {
    'a window of sixty new item cells': await opened(() => new PropGrid()),
    'the same with cells from the pool': await opened(PropGrid.getPropGrid),
  };
}

/** How long it takes until the window has been drawn, in most cases. */
async function opened(make: () => PropGrid): Promise<number> {
  const engine = Engine.getInstance();
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    engine.pause();
    await new Promise(requestAnimationFrame);
    engine.resume();
    const start = performance.now();
    const window = new Items(make);
    window.open();
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
    await new Promise<void>((done) => Clock.getInstance().setTimeout(done, null, 300));
    window.close();
    window.closeDispose();
  }
  return times.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)];
}
