/*
 * Draws a pack with three slots and decides whether a tap buys it or opens the window for
 * choosing. The row changes no picks itself; it sends the pack's `innerId` and a slot number with
 * the event of its kind.
 */
import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import { PackRow } from '../pack/PackRow';
import { type CustomPack, isFilled } from './CustomPackManager';
import type { CustomPackKind } from './kinds';
import type { PickSlot } from './PickSlot';

/** A pack with the chosen awards. It can be bought when all slots are filled. */
export abstract class CustomPackRow extends PackRow<CustomPack> {
  gSlot1: PickSlot;
  gSlot2: PickSlot;
  gSlot3: PickSlot;
  private readonly slots: readonly PickSlot[];

  constructor(private readonly kind: CustomPackKind) {
    super(kind.goods, 'skins.customPackRow');
    this.slots = [this.gSlot1, this.gSlot2, this.gSlot3];
    // Slots count from 1 because 0 asks the window for the first empty slot.
    for (const [i, slot] of this.slots.entries()) this.onTap(slot, () => this.isForSale() && this.choose(i + 1));
  }

  protected override drawRow(pack: CustomPack): void {
    super.drawRow(pack);
    for (const [i, slot] of this.slots.entries()) slot.show(pack.picks[i]);
  }

  protected get isRunning(): boolean {
    return OperateActivityManager.getInstance().isCanShowActivityByType(this.kind.activity);
  }

  /**
   * With a slot still empty the buy button opens the window instead, provided the pack is for
   * sale.
   */
  protected override buy(): void {
    if (isFilled(this.data.picks)) super.buy();
    else if (this.isForSale()) this.choose(0);
  }

  private choose(index: number): void {
    this.appDispatcher(this.kind.openPanel, { innerId: this.data.innerId, index });
  }
}
