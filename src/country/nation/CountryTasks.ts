/*
 * Keeps the tasks the server sent last and works out the items each one gives. A new list replaces
 * the old one, while a claim changes a single task in place; both then announce the change and
 * call hasTaskaward on the manager.
 */
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { CountryManager } from './CountryManager';
import { itemsOf } from './configs';
import { CountryAwardState } from './constants';
import type * as wire from './messages';
import { CountryTaskVo } from './records';

/** The day's tasks for the nation. */
export class CountryTasks {
  private gCountryTaskList: readonly CountryTaskVo[] = [];

  constructor(private readonly country: CountryManager) {}

  getTaskAwardVoArray(taskId: number, mainCityLv: number): ComPropNumVo[] {
    // The office is looked up at each call: id 0 selects the usual awards, an id above 0 the super
    // awards. An unknown task gives an empty list.
    return itemsOf(
      this.country.tables.getTaskCfg(taskId)?.getAwardList(mainCityLv, this.country.offices.getMyOffId()) ?? [],
    );
  }

  get taskList(): readonly CountryTaskVo[] {
    return this.gCountryTaskList;
  }

  parseCountryTaskList({ list }: wire.M_COUNTRY_TASK_LIST): void {
    this.gCountryTaskList = list.map((task) => new CountryTaskVo(task));
    this.country.dispatchEventWith(CountryManager.UPDATA_AWARD_STATE);
    this.country.hasTaskaward();
  }

  /** Marks the task as claimed, and returns its awards. */
  parseCountryTaskAwardState({ taskId }: wire.M_COUNTRY_TASK_AWARD): ComPropNumVo[] {
    const task = this.gCountryTaskList.find((known) => known.taskId === taskId.value);
    if (!task) return [];
    // Set before the event, so that listeners reading taskList already find the task claimed.
    task.state = CountryAwardState.CLAIMED;
    this.country.dispatchEventWith(CountryManager.UPDATA_AWARD_STATE);
    this.country.hasTaskaward();
    // Uses the level stored in the task, not one looked up now.
    return this.getTaskAwardVoArray(task.taskId, task.mainCityLv);
  }
}
