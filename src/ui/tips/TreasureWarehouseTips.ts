import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { PropVo } from '#items/prop/PropVo';

/** The tips of a treasure that lies in the warehouse, where nobody can wear it. */
export class TreasureWarehouseTips {
  static showTips(item: PropVo): void {
    const data = { vo: item, showEquipBtn: false };
    GameDispatcher.send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, data);
  }
}
