/*
 * Joins an office's fixed rights, taken from its config row, with the changing details of its
 * holder. CountryOffices calls setConfigData once when it creates a record, and setData whenever a
 * message names a holder, which leaves the rights untouched.
 */
import type { OfficeRow } from './configs';
import type { M_ORDER_OFFICIAL, OfficalInfoMsgVo } from './messages';

/** An office, with its rights and its holder. */
export class OfficalInfoVo {
  offId = 0;
  offName = '';
  offType = 0;
  setNotice = 0;
  onLineShowTips = 0;
  canAbandonNum = 0;
  freeBuildTimes = 0;
  freeWarTimes = 0;
  callTimes = 0;
  freeCallTimes = 0;
  commissionNeedRank = 0;
  canDelOrder = 0;
  hadAbandonNum = 0;

  playerId = '';
  playerName = '';
  headId = 0;
  headFrameId = 0;
  sex = 0;
  getTime = 0;

  get isVacant(): boolean {
    // Either one missing is enough, which also covers an id of zero, since its text '0' counts as
    // true.
    return !this.playerId || !this.playerName;
  }

  setConfigData(offId: number, row: OfficeRow): this {
    this.offId = offId;
    this.offName = row.name;
    this.offType = Number(row.type);
    this.setNotice = Number(row.notice);
    this.onLineShowTips = Number(row.show);
    this.canAbandonNum = Number(row.abandon_city_num);
    this.freeBuildTimes = Number(row.free_build);
    this.freeWarTimes = Number(row.free_war);
    this.callTimes = Number(row.call);
    this.freeCallTimes = Number(row.free_call);
    this.commissionNeedRank = Number(row.need_rank);
    this.canDelOrder = Number(row.can_del_order);
    return this;
  }

  setData(holder: OfficalInfoMsgVo | M_ORDER_OFFICIAL): void {
    // Stored as text, because CountryOffices finds the player's own office by comparing it with
    // userId using ===.
    this.playerId = holder.playerId.toString();
    this.playerName = holder.playerName;
    this.headId = holder.headId;
    this.headFrameId = holder.headFrameId.value;
    this.getTime = holder.getTime;
    // The check narrows the union of the two messages, so sex is read only where the message has
    // it.
    if ('sex' in holder) this.sex = holder.sex.value;
  }
}
