import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { ComPropNumVo } from '../prop/ComPropNumVo';
import type { PropBaseMsgVo } from '../prop/messages';
import type { M_EQUIP_REBITTH_PRIVIEW_RETURN } from './messages';

export const returnsOf = (awards: readonly PropBaseMsgVo[]): ComPropNumVo[] =>
  awards.filter(({ tid, count }) => tid && count).map(({ tid, count }) => new ComPropNumVo(tid, count));

/** Keeps the price of taking one piece apart, and what the player gets for it. */
export class EquipDecomposeManager extends Manager {
  /** The price in gold. */
  cost = 0;
  private awards: ComPropNumVo[] = [];
  /** The piece to which `cost` and `awards` belong; 0 if there is none. */
  private previewedId = 0;

  getAwardList(): readonly ComPropNumVo[] {
    return this.awards;
  }

  hasPreviewOf(itemId: number): boolean {
    return itemId !== 0 && itemId === this.previewedId;
  }

  forgetPreview(): void {
    this.previewedId = 0;
    this.awards = [];
    this.cost = 0;
  }

  equipDecomposePreviewReturn(itemId: number, { cost, awardList }: M_EQUIP_REBITTH_PRIVIEW_RETURN): void {
    this.previewedId = itemId;
    this.awards = returnsOf(awardList);
    this.cost = cost.value;
    GameDispatcher.send(EventName.UPDATE_EQUIP_DECOMPSE_PANEL);
  }
}
