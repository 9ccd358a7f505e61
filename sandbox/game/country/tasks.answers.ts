/*
 * Runs the daily tasks of the nation. Progress is counted from the deeds done since midnight, so
 * only the claimed tasks and the level of the day are stored. The list is sent again when a deed
 * may have changed it, and a claim is judged by the same record that the client is shown.
 */
import type { TaskRow } from '#content/features/country/tables/countryTask';
import { rowsOf } from '#content/tables';
import { SystemItemType } from '#core/config/SystemItemType';
import { CountryTaskCfgVo, itemsOf } from '#country/nation/configs';
import { CountryAwardState } from '#country/nation/constants';
import { C_COUNTRY_TASK_AWARD, M_COUNTRY_TASK_AWARD, M_COUNTRY_TASK_LIST } from '#country/nation/messages';
import { addItems } from '../bag/items';
import { countDeeds, type Deed, onDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { midnightOf } from '../time';
import { campOf, onNationInfo } from './Nation';
import { officeOf } from './offices';

const TASKS = rowsOf('countryTask') as Record<number, TaskRow>;

class TodaysTasks {
  readonly claimed = new Set<number>();
  /** The main-city level with which the player was given today's tasks; 0 before that. */
  mainCityLv = 0;
}

export default function tasks(game: Game): void {
  const today = () => game.state(TodaysTasks);

  // Builds what the client sees of a task. With a need of 5 and 7 deeds done, it shows 5 of 5 and
  // is claimable, unless it was claimed already.
  function recordOf(taskId: number) {
    const { deed, need: maxCount } = TASKS[taskId];
    const curCount = Math.min(maxCount, countDeeds(game, deed as Deed['kind'], { since: midnightOf(game.now()) }));
    const progress = curCount < maxCount ? CountryAwardState.RUNNING : CountryAwardState.CLAIMABLE;
    const state = today().claimed.has(taskId) ? CountryAwardState.CLAIMED : progress;
    // The first record of the day fixes the level. Later growth of the main city changes neither
    // the tasks shown nor their awards until the next day.
    today().mainCityLv ||= game.player.mainCityLv.value;
    return { taskId, state, curCount, maxCount, mainCityLv: today().mainCityLv };
  }

  /** Leaves out what the player may not do yet. */
  const isOpen = (id: number) =>
    TASKS[id].deed !== 'nationWar' ||
    game.player.mainCityLv.value >= parameter(SystemItemType.COUNTRY_WAR_JOIN_IN_lEVEL);
  const tellTasks = () =>
    game.send(M_COUNTRY_TASK_LIST, { list: Object.keys(TASKS).map(Number).filter(isOpen).map(recordOf) });

  onNationInfo(game, tellTasks);
  onDeed(game, ({ kind }) => {
    // A higher main city counts too, as it can open the tasks of the nation war.
    const counts = kind === 'cityLevelUp' || Object.values(TASKS).some(({ deed }) => deed === kind);
    if (campOf(game) && counts) tellTasks();
  });
  // Overwrites the fields of the stored object with fresh ones: an empty set and level 0.
  game.onNewDay(() => Object.assign(today(), new TodaysTasks()));

  game.on(C_COUNTRY_TASK_AWARD, ({ taskId: { value: taskId } }) => {
    const row = need(TASKS[taskId], Refused.GONE);
    const { state, mainCityLv } = recordOf(taskId);
    need(state !== CountryAwardState.CLAIMED, Refused.CLAIMED);
    need(state === CountryAwardState.CLAIMABLE, Refused.NOT_MET);
    today().claimed.add(taskId);
    // The award depends on the level fixed for the day, but on the office held at the moment of
    // the claim.
    addItems(game, itemsOf(new CountryTaskCfgVo(row).getAwardList(mainCityLv, officeOf(game))));
    game.send(M_COUNTRY_TASK_AWARD, { taskId });
  });
}
