/*
 * Holds the configured trailers and the ids of the claimed awards, and works out which awards are
 * waiting. The server's list replaces the claimed ids and a single claim adds to them; both then
 * recount, which updates the hall. Whether an award is waiting isn't stored but derived from the
 * current level, so a new level needs a recount too.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { Manager } from '#core/state/Manager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { TaskManager } from '../task/TaskManager';
import { ModuleTrailerConfigVo, type ModuleTrailerRow } from './ModuleTrailerConfigVo';
import type { M_MODULE_TRAILER_PANEL } from './messages';

export class ModuleTrailerManager extends Manager {
  configList: readonly ModuleTrailerConfigVo[] = this.kept([]);
  private claimed = new Set<number>();

  parseConfig(table: Readonly<Record<string, ModuleTrailerRow>>): void {
    // The keys are strings, but getTrailer compares ids strictly, hence the conversion. Integer
    // keys are listed in ascending order, which therefore becomes the order of the cards.
    this.configList = Object.entries(table).map(([id, row]) => new ModuleTrailerConfigVo(Number(id), row));
  }

  get maxCount(): number {
    return this.configList.length;
  }

  getTrailer(id: number): ModuleTrailerConfigVo | null {
    return this.configList.find((trailer) => trailer.id === id) ?? null;
  }

  updateHasGetAwardList({ hasGetAwardIds }: M_MODULE_TRAILER_PANEL): void {
    // The list is taken as complete, so an id that is missing from it counts as unclaimed again.
    // The set is replaced before the event, since the page redraws from it.
    this.claimed = new Set(hasGetAwardIds.map(({ value }) => value));
    GameDispatcher.send(EventName.MODULE_TRAILER_HAS_GET_AWARD_LIST_UPDATE);
    this.checkHasAwardCanGet();
  }

  setAwardHasGet(id: number): void {
    this.claimed.add(id);
    this.checkHasAwardCanGet();
  }

  hasGetAward(id: number): boolean {
    return this.claimed.has(id);
  }

  /** Whether the level for the award is reached, even if it has been claimed. */
  canGetAward(id: number): boolean {
    const trailer = this.getTrailer(id);
    return trailer !== null && MainCityManager.getInstance().levelOf(MainCityMapId.MAINCITY) >= trailer.level;
  }

  isWaiting(id: number): boolean {
    return this.canGetAward(id) && !this.hasGetAward(id);
  }

  checkReachCondition(id: number): boolean {
    const tasks = TaskManager.getInstance();
    // Each value is compared with the goal at the same place in the condition. With the levels 5,
    // 3 and 2 and the task 12, the goals [5, 0, 0, 10] are reached, but [5, 4, 0, 0] aren't, as 3
    // is less than 4. Until the tasks are complete, a missing task counts as 0, so a task goal
    // isn't met too early.
    const reached = [
      MainCityManager.getInstance().levelOf(MainCityMapId.MAINCITY),
      cityLevel(),
      MainCityManager.getInstance().levelOf(MainCityMapId.SCIENCE),
      // A player without a main task has finished all of them.
      tasks.mainTaskVo.id || (tasks.taskInitComplete ? Number.POSITIVE_INFINITY : 0),
    ];
    const goals = this.getTrailer(id)?.condition ?? [];
    // Missing goals count as 0.
    return reached.every((value, i) => value >= (goals[i] ?? 0));
  }

  /** Whether an award can be claimed. This also updates the red dot in the hall. */
  checkHasAwardCanGet(): boolean {
    const count = this.configList.filter(({ id }) => this.isWaiting(id)).length;
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.MODULE_TRAILER, count);
    return count > 0;
  }
}
