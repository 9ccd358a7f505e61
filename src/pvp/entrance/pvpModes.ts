import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { GameManager } from '#core/state/GameManager';
import { MainCityManager } from '#maincity/city/MainCityManager';

export const ArenaEntranceId = { ARENA: 1, HEGEMONY: 2, TEAM_PK: 3, TOTAL_WAR: 4 } as const;

interface PvpMode {
  open(): void;
  /** In the server's seconds; a `startTime` of 0 while it has none. */
  period(): { readonly startTime: number; readonly endTime: number };
  checkBubble(): boolean;
}

const modes = new Map<number, PvpMode>();

/** Called from the mode's `register.ts`. The entrance lists only what has registered. */
export function registerPvpMode(id: number, mode: PvpMode): void {
  modes.set(id, mode);
}

export const pvpModeOf = (id: number): PvpMode | undefined => modes.get(id);

/** The building has a dot while any mode has one; the entrance follows too. */
export function checkMainCityBuildBubble(): void {
  const waits = [...modes.values()].some((mode) => mode.checkBubble());
  MainCityManager.getInstance().setMapRedBubble(MainCityMapId.ARENA, Number(waits));
  GameDispatcher.send(EventName.PVP_MODES_UPDATE);
}

/** Changes whenever a mode's period begins or ends. */
export function runningPeriods(): string {
  const now = GameManager.getInstance().clientTime;
  const periods = [...modes.values()].map((mode) => mode.period());
  return periods.map(({ startTime, endTime }) => startTime <= now && now < endTime).join();
}
