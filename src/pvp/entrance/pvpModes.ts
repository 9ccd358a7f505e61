import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { GameManager } from '#core/state/GameManager';
import { MainCityManager } from '#maincity/city/MainCityManager';

export const ArenaEntranceId = { ARENA: 1, HEGEMONY: 2, TEAM_PK: 3, TOTAL_WAR: 4 } as const;

interface PvpMode {
  open(): void;
  /** The mode's present or next period, in the server's seconds. `startTime` is 0 if there is none. */
  period(): { readonly startTime: number; readonly endTime: number };
  checkBubble(): boolean;
}

const modes = new Map<number, PvpMode>();

/** Call this in the mode's `register.ts`. The entrance lists only registered modes. */
export function registerPvpMode(id: number, mode: PvpMode): void {
  modes.set(id, mode);
}

export const pvpModeOf = (id: number): PvpMode | undefined => modes.get(id);

/** Updates the red dot of the arena's building, which is shown if any mode has one, and the entrance. */
export function checkMainCityBuildBubble(): void {
  const waits = [...modes.values()].some((mode) => mode.checkBubble());
  MainCityManager.getInstance().setMapRedBubble(MainCityMapId.ARENA, Number(waits));
  GameDispatcher.send(EventName.PVP_MODES_UPDATE);
}

/** A text that changes when any mode's period begins or ends. */
export function runningPeriods(): string {
  const now = GameManager.getInstance().clientTime;
  const periods = [...modes.values()].map((mode) => mode.period());
  return periods.map(({ startTime, endTime }) => startTime <= now && now < endTime).join();
}
