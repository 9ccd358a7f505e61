/*
 * Lets lines of text fly from right to left over a view and turns the segment notation of the log
 * into markup. For each line a lane is chosen, an item is taken from the pool, and a tween carries
 * it out of the view and then gives it back. The set of lines in flight tells which lanes are
 * still taken at the right edge and which lines have to be removed early. Texts are split at "|",
 * so names must go through inertName before they are put into a line.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { escapeMarkup } from '#engine/text/markup';
import { fromColor } from '#engine/text/TextRun';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';

const LANE_HEIGHT = 40;
/**
 * Time for each pixel of the way, so that all lines are equally fast and none catches up with
 * another in its lane.
 */
const TIME_A_PIXEL = 10;
const TEXT_BEGINS = '&T:';

/** Escapes a name for a flying line, so that it is neither read as markup nor as the start of a segment. */
export const inertName = (name: string): string => escapeMarkup(name).replace(/\|/g, '&#124;');

/**
 * Turns a line of the log into markup. Its segments are separated by "|". A segment may begin with size, colour and
 * underline: "S:24&C:16711680&T&T:text".
 */
export function generateTextFlow(text: string): string {
  const markupOf = (segment: string) => {
    if (!segment.includes(TEXT_BEGINS)) return `<font>${segment}</font>`;
    // The example above splits into the head "S:24&C:16711680&T" and the words "text". The lone T
    // in the head asks for the underline, and 16711680 is pure red.
    const [head, words] = segment.split(TEXT_BEGINS);
    const entries = head.split('&').map((entry) => entry.split(':'));
    const attributes = entries.map(([key, value]) => {
      if (key === 'S') return ` size="${Number.parseInt(value, 10)}"`;
      return key === 'C' ? ` color="${fromColor(Number.parseInt(value, 10))}"` : '';
    });
    const font = `<font${attributes.join('')}>${words}</font>`;
    return entries.some(([key]) => key === 'T') ? `<u>${font}</u>` : font;
  };
  return text.split('|').map(markupOf).join('');
}

class ZhengbaCityBattleLogItem extends BaseContainer {
  gImgBg: Image;
  gTxtInfo: Label;

  constructor() {
    super('skins.zhengbaCityBattleLogItem');
  }

  setText(text: string): void {
    this.gTxtInfo.htmlText = generateTextFlow(text);
    // The text has to be set first, as its width is measured here. With the picture at x = -20, a
    // text 200 wide gives a picture of 240, which reaches out on both sides if the text begins at
    // 0.
    this.gImgBg.width = this.gTxtInfo.textWidth - 2 * this.gImgBg.x;
  }
}

/** Lines of text that fly across a view from the right, above and below its middle. */
export class FlyingLog {
  /**
   * Shared by all instances, so a line used over one view may turn up over another.
   */
  private static readonly pool = new Pool(() => new ZhengbaCityBattleLogItem());

  private readonly inFlight = new Set<ZhengbaCityBattleLogItem>();
  /**
   * Where the search for a lane begins. The modulo in flyInLog brings any value into range, so a
   * random start is fine.
   */
  private turn = Math.floor(Math.random() * 100);

  constructor(private readonly view: DisplayObject) {}

  flyInLog(text: string): void {
    const lanes = this.createLogPosList();
    // A view less than 80 high has no lane, and the line is dropped.
    if (!lanes.length) return;
    // The lanes are tried from the turn onwards, wrapping around. If none is clear, the first in
    // turn is used and lines may overlap.
    const inTurn = lanes.map((_, at) => lanes[(this.turn + at) % lanes.length]);
    const y = inTurn.find((lane) => this.isClear(lane)) ?? inTurn[0];
    this.turn = lanes.indexOf(y) + 1;
    const line = this.view.addChild(FlyingLog.pool.take());
    line.setText(text);
    line.position.set(1.1 * this.view.width, y);
    const { textWidth } = line.gTxtInfo;
    this.inFlight.add(line);
    // Ends when the text has just left on the left side. In a view 640 wide, a text of 200 starts
    // at 704 and travels 904 pixels, which takes 9040.
    tween(line)
      .to({ x: -textWidth }, TIME_A_PIXEL * (line.x + textWidth))
      .call(this.removeLog, this, line);
  }

  removeAllLogItem(): void {
    for (const line of [...this.inFlight]) this.removeLog(line);
  }

  /**
   * The tween is stopped before the line goes back to the pool. Otherwise it would go on moving a
   * line that may already be in use again, and return it a second time.
   */
  private removeLog(line: ZhengbaCityBattleLogItem): void {
    stopTweens(line);
    line.removeFromParent();
    this.inFlight.delete(line);
    FlyingLog.pool.giveBack(line);
  }

  /**
   * A lane is free once the end of each line in it has come inside the right edge of the stage. On
   * a stage 640 wide, a text of 200 blocks its lane until x is below 440.
   */
  private isClear(lane: number): boolean {
    return [...this.inFlight].every(({ x, y, gTxtInfo }) => y !== lane || x + gTxtInfo.textWidth < GameUtil.stageWidth);
  }

  /**
   * Leaves out the top row and the middle. A view 400 high has ten rows, of which 1, 2, 7, 8 and 9
   * remain, so the lanes are at 40, 80, 280, 320 and 360.
   */
  private createLogPosList(): number[] {
    const rows = Math.floor(this.view.height / LANE_HEIGHT);
    return Array.from({ length: rows }, (_, row) => row)
      .filter((row) => row > 0 && (row < Math.floor(0.3 * rows) || row >= Math.floor(0.7 * rows)))
      .map((row) => row * LANE_HEIGHT);
  }
}
