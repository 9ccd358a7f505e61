import type { BusEvent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import type { ListenerOf } from '#engine/events/IEventDispatcher';
import { Subscriptions } from '#engine/events/Subscriptions';
import { stopTweens } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { mayUse } from '#guide/functionOpen/mayUse';
import { ActivityBaseIcon } from './ActivityBaseIcon';
import type { BaseIcon } from './BaseIcon';

/** The data of the events that set an icon's red dot. */
export interface IconBubble {
  readonly id: number;
  readonly count?: number;
}

/** A bar of icons, with at most one for each function. It listens to the bus from its creation until `dispose`. */
export class BaseIconContainer extends Container {
  protected readonly gAllIconsDic = new Map<number, ActivityBaseIcon>();
  /** The icons that have a place in the bar, in their order. */
  protected gAllIcons: BaseIcon[] = [];
  protected gIconWidth = 76;
  protected gIconHeight = 65;
  protected gIconHSpace = 10;
  protected gIconVSpace = 8;
  /** The directions of columns and rows. −1 means to the left, or upwards. */
  protected gDirX = -1;
  protected gDirY = 1;
  protected gRowMaxCount = Number.POSITIVE_INFINITY;
  private readonly heard = new Subscriptions(this);

  set iconHSpace(value: number) {
    this.gIconHSpace = value;
  }

  set iconVSpace(value: number) {
    this.gIconVSpace = value;
  }

  /** How many icons stand in a row. */
  get maxCount(): number {
    return this.gRowMaxCount;
  }

  set maxCount(value: number) {
    this.gRowMaxCount = value;
    this.updateIconPosition();
  }

  get iconCount(): number {
    return this.gAllIconsDic.size;
  }

  getSceneIcon(id: number): ActivityBaseIcon | null {
    return this.gAllIconsDic.get(id) ?? null;
  }

  /** The icon's upper left corner on the stage. */
  getSceneIconPos(id: number): Point | null {
    return this.getSceneIcon(id)?.stagePos ?? null;
  }

  /** Adds an icon. It replaces an icon of the same function. */
  addIcon(icon: ActivityBaseIcon): void {
    this.removeIcon(icon.systemId);
    this.adopt(icon);
    this.gAllIcons.push(this.addChild(icon));
    this.updateIconPosition();
  }

  removeIcon(id: number): void {
    const icon = this.getSceneIcon(id);
    if (!icon) return;
    this.discard(icon);
    this.gAllIcons = this.gAllIcons.filter((other) => other !== icon);
    this.updateIconPosition();
  }

  onAddIconHandler({ data: id }: LumEvent<number>): void {
    if (!this.getSceneIcon(id)) this.addIcon(new ActivityBaseIcon(id));
  }

  onRemoveIconHandler({ data: id }: LumEvent<number>): void {
    this.removeIcon(id);
  }

  updateIconPosition(): void {
    const across = this.gDirX * (this.gIconWidth + this.gIconHSpace);
    const down = this.gDirY * (this.gIconHeight + this.gIconVSpace);
    this.gAllIcons.sort((a, b) => this.iconSortFuc(a, b));
    this.gAllIcons.forEach((icon, k) => {
      icon.move(across * (k % this.gRowMaxCount), down * Math.floor(k / this.gRowMaxCount));
    });
  }

  /** Moves the bar to a point that is given in its own coordinates. */
  move(x: number, y: number): void {
    const to = this.toGlobal({ x, y });
    this.position.set(to.x, to.y);
  }

  dispose(): void {
    stopTweens(this);
    this.heard.end();
    for (const icon of [...this.gAllIconsDic.values()]) this.discard(icon);
    this.gAllIcons = [];
  }

  protected iconSortFuc(a: BaseIcon, b: BaseIcon): number {
    return b.systemId - a.systemId;
  }

  /** Listens to the bus until `dispose`. */
  protected listen<Name extends BusEvent>(type: Name, listener: ListenerOf<Name>): void {
    this.heard.add(GameDispatcher.getInstance(), type, listener);
  }

  protected onAddIconBubbleHandler({ data }: LumEvent<IconBubble>): void {
    this.showBubble(data);
  }

  protected onRemoveIconBubbleHandler({ data: id }: LumEvent<number>): void {
    this.hideBubble(id);
  }

  /** Shows a red dot on an icon. If there is no such icon, nothing happens. */
  protected showBubble({ id, count }: IconBubble): void {
    const icon = this.getSceneIcon(id);
    if (!icon) return;
    icon.addBubble(count);
    this.bubbleChanged(icon, count || 1);
  }

  protected hideBubble(id: number): void {
    const icon = this.getSceneIcon(id);
    if (!icon) return;
    icon.removeBubble();
    this.bubbleChanged(icon, 0);
  }

  /** Called when the number on an icon's red dot has changed. */
  protected bubbleChanged(_icon: ActivityBaseIcon, _count: number): void {}

  protected onIconClickHandler({ currentTarget }: EngineTouchEvent): void {
    const { systemId } = currentTarget as BaseIcon;
    if (mayUse(systemId)) this.openFunction(systemId);
  }

  /** Called when the player taps an icon whose function is open to him. */
  protected openFunction(_id: number): void {}

  protected adopt(icon: ActivityBaseIcon): void {
    this.gAllIconsDic.set(icon.systemId, icon);
    icon.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onIconClickHandler, this);
  }

  protected discard(icon: ActivityBaseIcon): void {
    this.gAllIconsDic.delete(icon.systemId);
    icon.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onIconClickHandler, this);
    icon.removeFromParent();
    icon.dispose();
  }
}
