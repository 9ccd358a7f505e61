/*
 * Holds the list of plays, the rows of activities, the remaining attempts and the state of the
 * hall's red dot. The configuration is parsed into the first two, and the server's messages update
 * the attempts. Changes of the attempts are announced to the window by an event, and a change of
 * the dot goes directly to MainCityManager.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { getLocalData, saveLocalData } from '#core/util/localData';
import type { SystemOpenConfigVo } from '#guide/functionOpen/SystemOpenConfigVo';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { GamePlayDicVo, type GamePlayRow } from './GamePlayDicVo';
import type { GamePlayMsgVo } from './messages';

const BUBBLE_KEY = 'GAMEPLAY_RED';

/** Says on which day of the server an activity opens. */
export interface ActivityRow {
  readonly type: number;
  readonly op_type: number;
  readonly open_server_day: number;
}

const dayOfMonth = () => new Date().getDate();

export class GamePlayManager extends Manager {
  readonly gamePlayDicData = this.kept<GamePlayDicVo[]>([]);
  /** The remaining attempts by the play's id. */
  readonly gamePlayRemainCountData = new Map<number, number>();
  /** The tab that the window has shown last. */
  tab = 0;
  private readonly activities = this.kept(new Map<number, ActivityRow>());
  /** Kept at a logout, since this is stored for the device and not for a player. */
  private readonly bubble = this.kept({
    isShown: getLocalData<{ days: number }>(BUBBLE_KEY)?.days !== dayOfMonth(),
  });

  parseData(rows: Readonly<Record<string, Partial<GamePlayRow>>>): void {
    // The array is emptied in place and not replaced, so whoever holds it sees the new rows.
    this.gamePlayDicData.length = 0;
    for (const row of Object.values(rows)) this.gamePlayDicData.push(new GamePlayDicVo(row));
  }

  parseActivityCfgData(rows: Readonly<Record<string, ActivityRow>>): void {
    this.activities.clear();
    // The key in the configuration is ignored. Of two rows with the same type, the later one
    // stays.
    for (const row of Object.values(rows)) this.activities.set(row.type, row);
  }

  updateData(entries: readonly GamePlayMsgVo[]): void {
    // Only the plays in the message change, and the others keep their counts. The id is unwrapped
    // because a Map compares objects by identity, so a lookup by number would fail.
    for (const { id, count } of entries) this.gamePlayRemainCountData.set(id.value, count);
    GameDispatcher.send(EventName.UPDATE_GAMEPLAY_VIEW);
  }

  /**
   * Types count from 1. The plays keep the order of the configuration, and an unknown type gives
   * an empty list.
   */
  getPlayDataByPlayType(type: number): GamePlayDicVo[] {
    return this.gamePlayDicData.filter(({ playType }) => playType === type);
  }

  getActivityCfgByType(type: number): ActivityRow | null {
    return this.activities.get(type) ?? null;
  }

  getSysFunOpenData(systemId: number): SystemOpenConfigVo | null {
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId);
  }

  getGamePlayerRedBubble(): boolean {
    return this.bubble.isShown;
  }

  setGamePlayerRedBubble(isShown: boolean): void {
    // Without a change nothing is stored and the main city isn't bothered.
    if (isShown === this.bubble.isShown) return;
    this.bubble.isShown = isShown;
    // Once the dot is hidden, the stored day keeps it hidden when the manager is built again on
    // that day.
    saveLocalData(BUBBLE_KEY, { days: dayOfMonth() });
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }
}
