/*
 * Scrolls the engine's own `List` through 1,000 plain rows, without the game's data or item
 * classes.
 */
import { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import { Engine } from '#engine/Engine';
import { List } from '#engine/list/List';
import { TextField } from '#engine/text/TextField';
import { timeStage } from '#test/game/timeFrames';

/** In milliseconds of script time. */
export const limits = {
  'a frame of scrolling through 1,000 items': 4,
};

class Row extends Container {
  private readonly name = this.addChild(new TextField());
  private readonly count = this.addChild(new TextField());

  constructor() {
    super();
    // The text fields are already children, since field initializers run right after `super()`.
    // Index 0 puts the background behind them.
    this.addChildAt(new Graphics(), 0).rect(0, 0, 600, 90).fill(0x302820);
    this.count.x = 400;
  }

  set data(value: number) {
    this.name.text = `第${value}队`;
    this.count.text = `兵力${value * 37}`;
  }
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const list = Engine.getInstance().stage.addChild(new List(Row, { gapY: 4 }));
  list.width = 600;
  list.height = 1000;
  list.dataProvider = Array.from({ length: 1000 }, (_, i) => i);
  const times = await timeStage(() => {
    list.scrollV += 40;
  });
  list.removeFromParent();
  // With its gap a row takes 94 pixels, so at 40 a frame a new one appears in roughly 43 of 100
  // frames. The third quartile falls among those.
  return { 'a frame of scrolling through 1,000 items': times.sort((a, b) => a - b)[Math.floor(times.length * 0.75)] };
}
