import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { Clock } from '#engine/time/Clock';
import type { ChatLine } from './ChatManager';
import { ChatTimeItemView } from './ChatTimeItemView';
import { PlayerChatItemView } from './PlayerChatItemView';

const SIGHT_MARGIN = 50;
/** If the list is this close to its end, new lines keep it there. */
const END_MARGIN = 4;

type Item = PlayerChatItemView | ChatTimeItemView;
type TimedLine = readonly [line: ChatLine, withTime: boolean];

/**
 * The list with lines and the times between them. A line's layout is made once, when it arrives; afterwards the line is
 * only moved.
 */
export class ChatList extends Scroller {
  private readonly stack: Group;
  private readonly items: Item[] = [];
  /** Older lines above the visible ones. Their layout is made later. */
  private older: readonly TimedLine[] = [];
  private timer = 0;

  constructor(width: number) {
    const stack = new Group();
    super(stack);
    this.stack = stack;
    this.width = width;
    this.scrollPolicyH = 'off';
    this.addEventListener(EngineEvent.CHANGE, this.checkItemVisible, this);
  }

  get lineCount(): number {
    return this.older.length + this.items.filter((item) => item instanceof PlayerChatItemView).length;
  }

  /** The maximum scroll position. */
  get end(): number {
    return Math.max(0, this.stackHeight - this.height);
  }

  get isAtEnd(): boolean {
    return this.scrollV >= this.end - END_MARGIN;
  }

  /** Replaces all lines. The last ones are shown at once, and older ones are added one by one. */
  showAll(lines: readonly TimedLine[]): void {
    this.empty();
    this.older = lines;
    while (this.older.length && this.stackHeight < this.height) this.addOlder();
    this.toEnd();
    if (this.older.length) this.timer = Clock.getInstance().setInterval(this.addOlder, this, 0);
  }

  add(line: ChatLine, withTime: boolean): void {
    this.append([line, withTime]);
    this.checkItemVisible();
  }

  /** Removes the oldest line and the time above it. The visible lines stay where they are. */
  dropOldest(): void {
    if (this.older.length) {
      this.older = this.older.slice(1);
      return;
    }
    const gone = this.items.splice(0, this.items[0] instanceof ChatTimeItemView ? 2 : 1);
    const shift = this.items[0]?.y ?? 0;
    for (const item of gone) item.reset();
    for (const item of this.items) item.y -= shift;
    this.shift(0, -Math.min(shift, Math.max(0, this.scrollV)));
    this.checkItemVisible();
  }

  toEnd(): void {
    this.stopAnimation();
    this.scrollV = this.end;
    this.checkItemVisible();
  }

  empty(): void {
    Clock.getInstance().clearTimeout(this.timer);
    this.older = [];
    for (const item of this.items.splice(0)) item.reset();
    this.toEnd();
  }

  private get stackHeight(): number {
    const last = this.items[this.items.length - 1];
    return last ? last.y + last.height : 0;
  }

  private append(line: TimedLine): void {
    this.items.push(...this.place(line, this.stackHeight));
  }

  private addOlder(): void {
    const oldest = this.older[this.older.length - 1];
    this.older = this.older.slice(0, -1);
    if (!this.older.length) Clock.getInstance().clearTimeout(this.timer);
    if (!oldest) return;
    const { end } = this;
    const added = this.place(oldest, 0);
    const height = added.reduce((sum, item) => sum + item.height, 0);
    for (const item of this.items) item.y += height;
    this.items.unshift(...added);
    this.shift(0, this.end - end);
    this.checkItemVisible();
  }

  private place([line, withTime]: TimedLine, y: number): Item[] {
    const time = withTime ? this.stack.addChild(ChatTimeItemView.getItem()) : null;
    const speech = this.stack.addChild(PlayerChatItemView.getItem());
    time?.setTime(line.time);
    speech.setData(line);
    if (time) time.y = y;
    speech.y = y + (time?.height ?? 0);
    return time ? [time, speech] : [speech];
  }

  /** The last line is never hidden, as the scroller measures its content by it. */
  private checkItemVisible(): void {
    const [top, bottom] = [this.scrollV - SIGHT_MARGIN, this.scrollV + this.height + SIGHT_MARGIN];
    const last = this.items[this.items.length - 1];
    for (const item of this.items) item.visible = item === last || (item.y + item.height >= top && item.y <= bottom);
  }
}
