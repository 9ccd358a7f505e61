/*
 * Joins the table of notices with the states that the server sends. `getVo` builds a new object
 * from both at each call, so a list fetched earlier doesn't follow later changes and has to be
 * fetched again after an event.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { type FunctionNoticeRow, FunctionNoticeVo } from './FunctionNoticeVo';
import { type M_FUNCTION_NOTICE_INFO, type M_FUNCTION_NOTICE_UPDATE, NoticeState } from './messages';

export class FunctionNoticeManager extends Manager {
  private rows: Readonly<Record<string, FunctionNoticeRow>> = this.kept({});
  /**
   * Maps a notice's id to its state. An id without an entry reads as 0, which counts as neither
   * claimable nor claimed.
   */
  private readonly states = new Map<number, number>();

  parseFunctionNoticeCfg(table: Readonly<Record<string, FunctionNoticeRow>>): void {
    this.rows = table;
  }

  getVoList(): FunctionNoticeVo[] {
    return Object.keys(this.rows)
      .flatMap((id) => this.getVo(Number(id)) ?? [])
      .sort((a, b) => a.seq - b.seq);
  }

  getVo(id: number): FunctionNoticeVo | null {
    const row = this.rows[id];
    return row ? Object.assign(new FunctionNoticeVo(), row, { id, state: this.states.get(id) ?? 0 }) : null;
  }

  setInfo({ list }: M_FUNCTION_NOTICE_INFO): void {
    for (const { type, value } of list) this.states.set(type, value.value);
    GameDispatcher.send(EventName.FUNCTION_NOTICE_INFO_INIT);
  }

  update({ list }: M_FUNCTION_NOTICE_UPDATE): void {
    // Here `type` is the notice's id. Notices that the message leaves out keep their state.
    for (const { type, value } of list) this.states.set(type, value.value);
    const ids = list.map(({ type }) => type);
    GameDispatcher.send(EventName.FUNCTION_NOTICE_UPDATE, ids);
  }

  isAllAwardGet(): boolean {
    return this.getVoList().every(({ state }) => state >= NoticeState.CLAIMED);
  }

  hasAward(): boolean {
    return this.getVoList().some(({ state }) => state === NoticeState.CLAIMABLE);
  }
}
