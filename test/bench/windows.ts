import { Engine, FRAME_TIME } from '#engine/Engine';
import { furnish } from '#test/game/furnish';
import { PropGrid } from '#ui/item/PropGrid';
import { PopPanel } from '#ui/window/PopPanel';

const CELLS = 60;
const VISITS = 500;

/** Milliseconds of script. */
export const limits = {
  'opening a window of 60 item cells': 100,
  'opening it again': 50,
  'kilobytes kept after 500 openings': 200,
};

class Store extends PopPanel {
  private cells: PropGrid[];

  constructor() {
    super();
    this.setSize(640, 1085);
    this.setTitle('库房');
  }

  protected override configUI(): void {
    this.cells = Array.from({ length: CELLS }, (_, i) => {
      const cell = this.addChild(new PropGrid());
      cell.position.set(20 + (i % 5) * 120, 90 + Math.floor(i / 5) * 80);
      return cell;
    });
  }

  override active(): void {
    super.active();
    this.cells.forEach((cell, i) => {
      cell.setData(100025 + (i % 6), i + 1);
    });
  }
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  let store = new Store();
  const openings = async (count: number, anew: boolean): Promise<number> => {
    const times: number[] = [];
    for (let i = 0; i < count; i++) {
      await new Promise(requestAnimationFrame);
      const start = performance.now();
      if (anew) store = new Store();
      store.open();
      engine.frame(FRAME_TIME);
      times.push(performance.now() - start);
      store.close();
      engine.frame(FRAME_TIME);
    }
    return times.sort((a, b) => a - b)[count >> 1]!;
  };
  await openings(5, true);
  const first = await openings(20, true);
  // What the browser keeps of the code itself has settled by then.
  await openings(VISITS, false);
  const before = memory();
  const again = await openings(VISITS, false);
  return {
    'opening a window of 60 item cells': first,
    'opening it again': again,
    'kilobytes kept after 500 openings': (memory() - before) / 1024,
  };
}

function memory(): number {
  (globalThis as unknown as { gc(): void }).gc();
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}
