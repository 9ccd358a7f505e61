import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ItemNotEnoughShowManager } from './ItemNotEnoughShowManager';
import { ItemNotEnoughShowPanel } from './ItemNotEnoughShowPanel';

export interface Shortage {
  readonly itemId: number;
  readonly needCount?: number;
}

/** Opens the panel that shows which item is missing and where to get it. */
export class ItemNotEnoughShowController extends Controller {
  private panel: ItemNotEnoughShowPanel | null = null;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, this.open, this);
    this.addEventListener(EventName.CLOSE_ITEM_NOT_ENOUGH_PANEL, this.close, this);
  }

  /** Some senders pass only the id of the item, without the amount that is needed. */
  private open({ data }: LumEvent<Shortage | number>): void {
    const { itemId, needCount }: Shortage = typeof data === 'object' ? data : { itemId: data };
    const config = ItemNotEnoughShowManager.getInstance().getConfig(itemId);
    if (!config) return;
    this.panel ??= new ItemNotEnoughShowPanel();
    this.panel.showPanel(config, needCount || 1);
  }

  private close(): void {
    this.panel?.close();
  }
}
