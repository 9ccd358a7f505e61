import { ARMS } from '#city/camp/arms';
import { CampManager } from '#city/camp/CampManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { FreeSoldiers } from './ArmySource';

export class FreeSoldierCount implements FreeSoldiers {
  /** The soldiers in the barracks by arm type. */
  private stocks = new Map<number, number>();
  private changes: readonly number[] = [];

  /** Starts a new plan with the soldiers who are in the barracks now. */
  resetTempCampSoldierCount(): void {
    const stockOf = (buildId: number) => CampManager.getInstance().getCampInfoVoByBuildId(buildId)?.currentSoldier ?? 0;
    this.stocks = new Map(Object.entries(ARMS).map(([buildId, { type }]) => [type, stockOf(Number(buildId))]));
    this.updateTempCampSoldier([]);
  }

  /** How the whole plan changes the barracks so far, in the order of the arm types. */
  updateTempCampSoldier(changes: readonly number[]): void {
    this.changes = [...changes];
    GameDispatcher.send(EventName.TEMP_CAMP_SOLDIER_COUNT_UPDATE);
  }

  getTempCampSoldierCount(armType: number): number {
    return (this.stocks.get(armType) ?? 0) + (this.changes[armType - 1] ?? 0);
  }
}
