import { EventName } from '#core/bus/EventName';
import { single } from '#engine/base/single';
import type { PropVo } from '../prop/PropVo';
import { TreasureTips } from './TreasureTips';

/** The tips of a treasure in the warehouse. Their button lists the cells into which it fits. */
export class TreasureWarehouseTips extends TreasureTips {
  static override showTips(item: PropVo): void {
    single(TreasureWarehouseTips).setTips(item);
  }

  protected override leadOn(item: PropVo): void {
    this.appDispatcher(EventName.OPEN_TREASURE_REPLACE_PANEL, item);
  }
}
