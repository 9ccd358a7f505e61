import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import type { ChatLine } from './ChatManager';
import { ChatTimeItemView } from './ChatTimeItemView';
import { PlayerChatItemView } from './PlayerChatItemView';

const SIGHT_MARGIN = 50;
/** So near to the end counts as being there. */
const END_MARGIN = 4;

/** Lines and the times between them. A line is laid out once, when it comes; after that it is only moved. */
export class ChatList extends Scroller {
  private readonly stack: Group;
  private readonly items: (PlayerChatItemView | ChatTimeItemView)[] = [];

  constructor(width: number, height: number) {
    const stack = new Group();
    super(stack);
    this.stack = stack;
    this.width = width;
    this.height = height;
    this.scrollPolicyH = 'off';
    this.addEventListener(EngineEvent.CHANGE, this.checkItemVisible, this);
  }

  get lineCount(): number {
    return this.items.filter((item) => item instanceof PlayerChatItemView).length;
  }

  /** How far it can be scrolled. */
  get end(): number {
    return Math.max(0, this.stackHeight - this.height);
  }

  get isAtEnd(): boolean {
    return this.scrollV >= this.end - END_MARGIN;
  }

  add(line: ChatLine, withTime: boolean): void {
    if (withTime) this.append(ChatTimeItemView.getItem()).setTime(line.time);
    this.append(PlayerChatItemView.getItem()).setData(line);
    this.checkItemVisible();
  }

  /** With the time above it. What the player is reading stays where it is. */
  dropOldest(): void {
    const gone = this.items.splice(0, this.items[0] instanceof ChatTimeItemView ? 2 : 1);
    const shift = this.items[0]?.y ?? 0;
    for (const item of gone) item.reset();
    for (const item of this.items) item.y -= shift;
    this.scrollV = Math.max(0, this.scrollV - shift);
    this.checkItemVisible();
  }

  toEnd(): void {
    this.stopAnimation();
    this.scrollV = this.end;
    this.checkItemVisible();
  }

  empty(): void {
    for (const item of this.items.splice(0)) item.reset();
    this.toEnd();
  }

  private get stackHeight(): number {
    const last = this.items[this.items.length - 1];
    return last ? last.y + last.height : 0;
  }

  private append<Item extends PlayerChatItemView | ChatTimeItemView>(item: Item): Item {
    item.y = this.stackHeight;
    this.items.push(item);
    return this.stack.addChild(item);
  }

  /** The last one stays, since it tells the scroller where its content ends. */
  private checkItemVisible(): void {
    const [top, bottom] = [this.scrollV - SIGHT_MARGIN, this.scrollV + this.height + SIGHT_MARGIN];
    const last = this.items[this.items.length - 1];
    for (const item of this.items) item.visible = item === last || (item.y + item.height >= top && item.y <= bottom);
  }
}
