/*
 * Keeps the pub's state for the views: the settings row from the table and the last info from the
 * server. Views read both from here and redraw on `HEROPUB_INFO_UPDATE`.
 */
import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import { Manager } from '#core/state/Manager';
import type { HeroPubInfoMsgVo } from './messages';
import { HeroPubInfoVo, type PubRow } from './records';

export class HeroPubManager extends Manager {
  heroPubInfoVo = new HeroPubInfoVo();
  /** Whether the next heroes appear with the animation of dealt cards. */
  needPlayMovie = false;
  private row = this.kept<PubRow>({ refresh: 0, item_id: 0 });

  parseData(table: Readonly<Record<string, PubRow | undefined>>): void {
    // The settings are under the key 1. Without that row, the former one stays.
    this.row = table[1] ?? this.row;
  }

  get refreshNeedCoin(): number {
    return this.row.refresh;
  }

  get refreshCostId(): number {
    return this.row.item_id;
  }

  /** 0 if the table doesn't tell it. */
  get debrisPerPurchase(): number {
    return this.row.buy_count ?? 0;
  }

  setHeroPubInfoVo(info: HeroPubInfoMsgVo): void {
    this.heroPubInfoVo.parseMsgVo(info);
    // Sent after parsing, so listeners already read the new values.
    this.dispatchEvent(new LumEvent(EventName.HEROPUB_INFO_UPDATE, this.heroPubInfoVo));
  }
}
