/*
 * Keeps a record for each kind of work and answers the button and the windows from these records.
 * The server's type list has to come first, since it stores the records that later messages
 * change. The projects on offer aren't stored: they are put together on demand from a record and
 * the present state of the city or the sciences. Changed settings are announced with one event,
 * and all other changes with another.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { Manager } from '#core/state/Manager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { ScienceManager } from '../science/ScienceManager';
import { HOUSEKEEPER_KINDS, HousekeeperType } from './HousekeeperType';
import { type HousekeeperSelectVo, HousekeeperTypeVo } from './HousekeeperTypeVo';
import type {
  M_AUTO_CHAMBERLAIN_BUY_TIMES,
  M_AUTO_CHAMBERLAIN_SETTING,
  M_AUTO_CHAMBERLAIN_STATES_CHANG,
  M_AUTO_CHAMBERLAIN_STATES_UPDATE,
  M_AUTO_CHAMBERLAIN_TYPE_LIST,
} from './messages';
import { missingFor } from './missing';

const BARRACKS = [MainCityMapId.INFANTRY_CAMP, MainCityMapId.CAVALRY_CAMP, MainCityMapId.CAMP];

function isInUse(buildId: number): boolean {
  const city = MainCityManager.getInstance();
  // A level of 0, a building without a row in the map's table, and a row that isn't opened all
  // count as not in use.
  return !!city.getBuildLvById(buildId) && !!city.getMainCityMapConfigVoById(buildId)?.isOpened;
}

/** The player's settings for the housekeeper. The server does the actual work. */
export class HousekeeperManager extends Manager {
  private readonly kinds = new Map<number, HousekeeperTypeVo>();

  getRecruitIdList(): readonly number[] {
    return BARRACKS;
  }

  /** If the server hasn't sent this kind of work yet, returns a record whose `isOpen` is false. */
  getHousekeeperTypeVo(kind: number): HousekeeperTypeVo {
    return this.kinds.get(kind) ?? new HousekeeperTypeVo(kind);
  }

  getAutoPauseInfoAndTimes(): { isPause: boolean; times: number } {
    // Paused kinds count towards `times` too. If one kind runs with 3 left and another is paused
    // with 2 left, the result is `isPause` false and `times` 5. Without records it is true and 0.
    const all = [...this.kinds.values()];
    return {
      isPause: !all.some(({ isRunning }) => isRunning),
      times: all.reduce((sum, { remianTimes }) => sum + remianTimes, 0),
    };
  }

  getBuyLeftTimes(kind: number): number {
    return this.getHousekeeperTypeVo(kind).remianBuyTimes;
  }

  /** The projects that the player can choose, and whether he has chosen them. */
  getSelectVoList(typeId: number): HousekeeperSelectVo[] {
    const work = this.getHousekeeperTypeVo(typeId);
    // `projectId` is what the settings save, and `buildId` is the building to show, or 0 for a
    // science. Each call creates new objects, so a window can change `isSelect` and `manner`
    // without touching the stored record.
    const offer = (projectId: number, buildId = 0) => ({
      typeId,
      projectId,
      buildId,
      isSelect: work.getCurIdIsSelect(projectId),
      manner: work.getCurIdMannerType(projectId),
    });
    // A barracks is its own project, so both ids are the same.
    if (typeId === HousekeeperType.RECRUIT) return BARRACKS.filter(isInUse).map((id) => offer(id, id));
    if (typeId === HousekeeperType.RESEARCH) {
      // `filter` returns a new array, so the sorting leaves the order of the manager's own
      // `sciences` alone.
      return ScienceManager.getInstance()
        .sciences.filter(({ isUnlocked, isAtTop }) => isUnlocked && !isAtTop)
        .sort((a, b) => a.autoUpSeq - b.autoUpSeq)
        .map(({ id }) => offer(id));
    }
    const city = MainCityManager.getInstance();
    return city.tables.gAutoBuildTypeIDList.flatMap(({ type, idList }) => {
      // Each type offers at most one project, shown by its highest building in use. If building 11
      // has level 4, building 12 has level 7 and building 13 isn't built, 12 is offered. If none
      // is in use, the empty array makes `flatMap` drop the type.
      const [highest] = idList.filter(isInUse).sort((a, b) => city.levelOf(b) - city.levelOf(a));
      return highest ? [offer(type, highest)] : [];
    });
  }

  /** Explains why none of the chosen buildings can be upgraded. Empty if at least one can. */
  get missingForBuilding(): string {
    const missing = this.getSelectVoList(HousekeeperType.BUILD)
      .filter(({ isSelect }) => isSelect)
      .map(({ buildId }) => missingFor(buildId));
    // A single empty text means that one building can be upgraded. Otherwise the first building's
    // reason stands for all. `every` is also true if nothing is chosen, and then `missing[0]`
    // doesn't exist.
    return missing.every(Boolean) ? (missing[0] ?? '') : '';
  }

  updateAutoTypeIsOpen(): void {
    // `filter` asks every closed kind, so several can open at once. `some` would stop at the first
    // and leave the others closed.
    const opened = [...this.kinds.values()].filter((work) => !work.isOpen && work.updateIsOpen());
    if (opened.length) this.announce();
  }

  updateAutoTypeListMsg({ list }: M_AUTO_CHAMBERLAIN_TYPE_LIST): void {
    // Kinds that the message leaves out get a record as well, so that later messages have one to
    // change. Existing records are kept and not reset.
    for (const kind of HOUSEKEEPER_KINDS) this.keep(kind);
    for (const message of list) {
      const work = this.keep(message.type.value);
      work.paraseData(message);
      work.updateIsOpen();
    }
    this.announce();
  }

  updateAutoTypeStatesMsg({ type, states, remianTimes }: M_AUTO_CHAMBERLAIN_STATES_UPDATE): void {
    const work = this.getHousekeeperTypeVo(type.value);
    work.setStates(states.value);
    work.remianTimes = remianTimes.value;
    this.announce();
  }

  updateAutoTypeStatesChangMsg({ type, states }: M_AUTO_CHAMBERLAIN_STATES_CHANG): void {
    this.getHousekeeperTypeVo(type.value).setStates(states.value);
    this.announce();
  }

  updateSettingMsg({ type, list }: M_AUTO_CHAMBERLAIN_SETTING): void {
    const work = this.kinds.get(type.value);
    // Settings for a kind without a record are dropped, and nothing is announced.
    if (!work) return;
    work.updateList(list);
    GameDispatcher.send(EventName.HOUSEKEEPER_SETTING_UPDATE);
  }

  updateBuyTimesMsg({ type, remianTimes, remianBuyTimes }: M_AUTO_CHAMBERLAIN_BUY_TIMES): void {
    const work = this.getHousekeeperTypeVo(type.value);
    work.remianTimes = remianTimes.value;
    work.remianBuyTimes = remianBuyTimes.value;
    this.announce();
  }

  private keep(kind: number): HousekeeperTypeVo {
    // `getHousekeeperTypeVo` doesn't store the record that it creates for an unknown kind. Only
    // this method adds to `kinds`.
    const work = this.getHousekeeperTypeVo(kind);
    this.kinds.set(kind, work);
    return work;
  }

  private announce(): void {
    GameDispatcher.send(EventName.HOUSEKEEPER_TYPE_LIST_UPDATE);
  }
}
