/*
 * Makes a button for each configured id once, then shows only those that the current city lists
 * and has open. `initUI` has to run before `setAdapter`, because the city's ids are looked up
 * among the finished buttons and an id without one is skipped. A tap goes first to the city's
 * data, which acts on it, and then to the owner's callback.
 */
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { opItemMakers, ZhengbaBuildingOpItem } from './ZhengbaBuildingOpItem';
import type { ZhengbaCityOpVo } from './ZhengbaCityOpVo';

const STRAIGHT_DOWN = 90;

/** Places a city's buttons on an arc below the origin of their container. */
export class ZhengbaBuildingOpCricleComponent {
  private readonly items = new Map<number, ZhengbaBuildingOpItem>();
  private adapter: ZhengbaCityOpVo | null = null;
  private callback: (() => void) | null = null;

  /** `step` is the angle between two buttons, in degrees. */
  constructor(
    private readonly parent: DisplayObject,
    private readonly step = 15,
    readonly radius = 450,
  ) {}

  initUI(): void {
    this.clearBtns();
    for (const { id } of ZhengbaManager.getInstance().getBuildButtonCfgList()) {
      const item = this.parent.addChild(this.createOpItem(id));
      item.setCallback(this.onItem, this);
      item.setOpId(id);
      this.items.set(id, item);
    }
  }

  createOpItem(opId: number): ZhengbaBuildingOpItem {
    return opItemMakers.get(opId)?.() ?? new ZhengbaBuildingOpItem();
  }

  getOpItem(opId: number): ZhengbaBuildingOpItem | null {
    return this.items.get(opId) ?? null;
  }

  setAdapter(adapter: ZhengbaCityOpVo, refresh = true): void {
    this.adapter = adapter;
    if (refresh) this.updateUI();
  }

  /** Runs after each tap on a button. */
  setCallback(callback: () => void, owner?: unknown): void {
    this.callback = callback.bind(owner);
  }

  updateUI(): void {
    const open = this.openItems();
    // Buttons that aren't open stay in the container and are only hidden, so changing the city
    // makes no new ones.
    for (const item of this.items.values()) item.visible = open.includes(item);
    for (const item of open) item.updateUI();
    this.updateCirclePos();
  }

  /** Places the buttons from left to right, in the order in which the city lists them. */
  updateCirclePos(): void {
    this.openItems().forEach((item, at, { length }) => {
      // The y axis points down, so a larger angle lies further left. Three buttons with a step of
      // 15 get 105, 90 and 75 degrees, which keeps the arc centred straight below the origin.
      const angle = ((STRAIGHT_DOWN + ((length - 1) / 2 - at) * this.step) * Math.PI) / 180;
      item.x = Math.floor(Math.cos(angle) * this.radius - item.width / 2);
      item.y = Math.floor(Math.sin(angle) * this.radius - item.height / 2);
    });
  }

  clearBtns(): void {
    for (const item of this.items.values()) {
      item.removeFromParent();
      item.dispose();
    }
    this.items.clear();
  }

  dispose(): void {
    this.clearBtns();
    this.callback = null;
  }

  private openItems(): ZhengbaBuildingOpItem[] {
    const { adapter } = this;
    // A closed button, or an id without an item, becomes an empty array, which `flatMap` drops.
    // Without an adapter the list is empty and `updateUI` hides all buttons.
    return adapter?.getButtonIds().flatMap((id) => (adapter.checkOpen(id) && this.getOpItem(id)) || []) ?? [];
  }

  private onItem(opId: number): void {
    this.adapter?.onItemCallBack(opId);
    this.callback?.();
  }
}
