import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { amountsOf } from '#items/prop/amounts';
import { type Cost, shortFor } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { PropMsgVo } from '../prop/messages';
import { PropVo } from '../prop/PropVo';
import { TEXT_SHORT } from './texts';

export class EquipAdvanceConfigVo {
  /** The template after advancing; 0 at the last tier. */
  next_id = 0;
  costs: readonly Cost[] = [];
}

/** The next tier of each piece of equipment, and its price. */
export class EquipAdvanceManager extends Manager {
  readonly tiers = new ConfigTable(EquipAdvanceConfigVo, undefined, { costs: amountsOf });
  private next: PropVo | null = null;

  updateNextEquipData(record: PropMsgVo): void {
    this.next = new PropVo();
    this.next.parsePropMsgData(record);
    this.next.updatePropMsgData(record);
    GameDispatcher.send(EventName.UPDATE_NEXT_EQUIP_DATA);
  }

  getNextEquipData(): PropVo | null {
    return this.next;
  }

  getAdvanceConfig(tid: number): EquipAdvanceConfigVo | null {
    return this.tiers.get(tid);
  }

  getAdvanceCostItemDataArray(tid: number): readonly Cost[] {
    return this.tiers.get(tid)?.costs ?? [];
  }

  getIsEquipFullLevel(tid: number): boolean {
    return !this.tiers.get(tid)?.next_id;
  }

  checkAdvanceCostItemEnough(tid: number, showTips = false): boolean {
    if (this.getIsEquipFullLevel(tid)) return false;
    const short = shortFor(this.getAdvanceCostItemDataArray(tid));
    if (short && showTips) {
      const item = new PropVo();
      item.tid = short.tid;
      GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, item);
      Message.say(TEXT_SHORT);
    }
    return !short;
  }

  /** Always false: the piece's own cell shows that it can advance, so buttons that lead there have no red dot. */
  getEquipAdvanceBubbleState(): boolean {
    return false;
  }

  checkEquipListCanAdvance(_pieces: readonly PropVo[]): boolean {
    return false;
  }
}
