/*
 * Holds the player's nation treasures together with the configured rows of their levels and steps,
 * and works out from both what can be activated or improved. A treasure is active exactly when it
 * has a record in `owned`. Server messages change the records first and send the matching event
 * afterwards, so listeners already read the new state. The checks only look; raising a treasure is
 * left to the server, whose answer comes back through the `update` methods.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { shortFor } from '#ui/cost/price';
import {
  CountryTreasureConfigVo,
  CountryTreasureLevelUpConfigVo,
  type CountryTreasureRow,
  type CountryTreasureRungVo,
  CountryTreasureStepUpConfigVo,
} from './configs';
import type { CountryTreasureMsg } from './messages';

/** A treasure that the player has activated. */
export interface CountryTreasureVo {
  readonly id: number;
  readonly level: number;
  readonly step: number;
}

/**
 * The needed city level and the price stand in the row of the present rung, not in that of the
 * rung to be reached. The next row only has to exist: if the rows end at level 10, level 10 finds
 * no row 11 and can't be left.
 */
function canLeave(now: CountryTreasureRungVo | null, next: CountryTreasureRungVo | null): boolean {
  const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
  return !!now && !!next && mainCityLevel >= now.needLevel && !shortFor(now.itemCost);
}

export class CountryTreasureManager extends Manager {
  readonly configs = new ConfigTable(CountryTreasureConfigVo, 'id');
  private readonly levels = this.kept(new Map<string, CountryTreasureLevelUpConfigVo>());
  private readonly steps = this.kept(new Map<string, CountryTreasureStepUpConfigVo>());
  /**
   * By treasure id. Each change puts in a new record, so one kept from earlier still shows the old
   * level and step; look it up again by id.
   */
  private readonly owned = new Map<number, CountryTreasureVo>();

  parseLevels(rows: Readonly<Record<string, CountryTreasureRow>>): void {
    for (const row of Object.values(rows)) {
      // The underscore keeps the keys apart: treasure 1 at level 12 is `1_12`, treasure 11 at
      // level 2 is `11_2`.
      this.levels.set(`${row.treasure_id}_${row.level}`, new CountryTreasureLevelUpConfigVo(row));
    }
  }

  parseSteps(rows: Readonly<Record<string, CountryTreasureRow>>): void {
    for (const row of Object.values(rows)) {
      this.steps.set(`${row.treasure_id}_${row.step}`, new CountryTreasureStepUpConfigVo(row));
    }
  }

  get countryTreasureList(): readonly CountryTreasureConfigVo[] {
    return this.configs.all();
  }

  getCountryTreasureVo(id: number): CountryTreasureVo | null {
    return this.owned.get(id) ?? null;
  }

  getCountryTreasureConfigVo(id: number): CountryTreasureConfigVo | null {
    return this.configs.get(id);
  }

  getCountryTreasureLvlUpConfigVo(id: number, level: number): CountryTreasureLevelUpConfigVo | null {
    return this.levels.get(`${id}_${level}`) ?? null;
  }

  getCountryTreasureStepUpConfigVo(id: number, step: number): CountryTreasureStepUpConfigVo | null {
    return this.steps.get(`${id}_${step}`) ?? null;
  }

  /** The other treasures, with which this one can exchange its level and step. */
  getListFromCurrentVo(id: number): CountryTreasureVo[] {
    // Sorted by id, because the map keeps the order in which the treasures were first stored.
    return [...this.owned.values()].filter((other) => other.id !== id).sort((a, b) => a.id - b.id);
  }

  checkCanActive(id: number): boolean {
    // Activating counts as leaving level 0, so its price is in the row for level 0 and a row for
    // level 1 must exist.
    return !this.owned.has(id) && this.canLeaveLevel(id, 0);
  }

  checkCanUpgrade(id: number): boolean {
    const own = this.owned.get(id);
    return !!own && this.canLeaveLevel(id, own.level);
  }

  /**
   * A treasure that isn't active has no step to start from, so the answer is false.
   */
  checkCanStepUp(id: number): boolean {
    const own = this.owned.get(id);
    const rowAt = (step: number) => this.getCountryTreasureStepUpConfigVo(id, step);
    return !!own && canLeave(rowAt(own.step), rowAt(own.step + 1));
  }

  /** Whether the player can activate or improve this treasure now. */
  waits(id: number): boolean {
    return this.checkCanActive(id) || this.checkCanUpgrade(id) || this.checkCanStepUp(id);
  }

  checkBubble(): boolean {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.COUNTRY_TREASURE);
    // While the feature is closed there is no bubble, whatever the player could pay for.
    return isOpen && this.countryTreasureList.some(({ id }) => this.waits(id));
  }

  updateCountryTreasureInfo(message: CountryTreasureMsg): void {
    // This message replaces the whole stock, so treasures that it doesn't list must go. The other
    // updates merge their list into the records and leave the rest alone.
    this.owned.clear();
    this.take(message);
  }

  updateCountryTreasureActive(message: CountryTreasureMsg): void {
    // The whole list is stored before the first event goes out, so a listener that looks at
    // another treasure of the same message finds it up to date.
    this.take(message);
    for (const { id } of message.list) GameDispatcher.send(EventName.COUNTRY_TREASURE_ACTIVE, id.value);
  }

  updateCountryTreasureLevel(message: CountryTreasureMsg): void {
    this.take(message);
    for (const { id } of message.list) GameDispatcher.send(EventName.COUNTRY_TREASURE_UPGRADE, id.value);
  }

  updateCountryTreasureStep(message: CountryTreasureMsg): void {
    this.take(message);
    for (const { id } of message.list) GameDispatcher.send(EventName.COUNTRY_TREASURE_STEP_UP, id.value);
  }

  updateCountryTreasureTransferHandler(message: CountryTreasureMsg): void {
    this.take(message);
    // Sent once and without an id, since an exchange concerns two treasures and listeners have to
    // read both again.
    GameDispatcher.send(EventName.COUNTRY_TREASURE_TRANSFER);
  }

  private take({ list }: CountryTreasureMsg): void {
    for (const { id, level, step } of list)
      this.owned.set(id.value, { id: id.value, level: level.value, step: step.value });
  }

  private canLeaveLevel(id: number, level: number): boolean {
    return canLeave(
      this.getCountryTreasureLvlUpConfigVo(id, level),
      this.getCountryTreasureLvlUpConfigVo(id, level + 1),
    );
  }
}
