import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { M_LIMITED_TIME_TREASURE_CFG } from './messages';

/** A pack that is sold for gold. */
export interface LimitedTimeTreasureVo {
  readonly id: number;
  readonly itemList: readonly PropBaseMsgVo[];
  readonly price: number;
  readonly rate: number;
  /** How often the player can still buy the pack. */
  readonly left: number;
}

export class LimitedTimeTreasureManager extends Manager {
  /** Sorted as the page shows them. */
  limitedTimeTreasureList: readonly LimitedTimeTreasureVo[] = [];

  initLimitedTimeTreasureCfg({ cfgList }: M_LIMITED_TIME_TREASURE_CFG): void {
    this.limitedTimeTreasureList = cfgList
      .map(({ id, itemList, price, rate, buyLimit, buyTimes }) => {
        return { id: id.value, itemList, price, rate: rate.value, left: Math.max(0, buyLimit.value - buyTimes.value) };
      })
      .sort((a, b) => Number(!a.left) - Number(!b.left) || a.id - b.id);
    GameDispatcher.send(EventName.LIMITED_TIME_TREASURE_UPDATE);
  }
}
