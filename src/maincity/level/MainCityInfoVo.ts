import { ChangeReportType } from '#boot/host/ChangeReportType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { M_MAIN_CITY_PANEL } from './messages';

/** The names of the values that the level-up window compares. */
const TEXTS_COMPARED = [1000524, 1000525, 1000526, 1000527];
const TEXT_HOUR = 41013;
/** The first level-up after a login waits for this many ticks. */
const FIRST_DELAY = 2;

/** The level and progress of the player's city. This is the player's own level, and not that of the main building. */
export class MainCityInfoVo extends EventDispatcher {
  /** Sent when the experience, or the amount needed for the next level, has changed. */
  static readonly MAINCITY_EXP_CHANGE = 'MAINCITY_EXP_CHANGE';
  static readonly MAINCITY_OUTPUT_CHANGE = 'MAINCITY_OUTPUT_CHANGE';
  static readonly MAINCITY_RATE_CHANGE = 'MAINCITY_RATE_CHANGE';

  /** The experience towards the next level, and the amount that this level needs. */
  currentExp = 0;
  totalExp = 0;
  mainCityRate = 0;
  mainCityOutput = 0;
  startTime = 0;
  /** The highest levels of heroes and their equipment at the city's present level. */
  heroTopLevel = 0;
  strengthTopLevel = 0;
  private level = 0;
  private hasAskedForPanel = false;

  /** The city's level; 0 until the player's data has arrived. Changes are also sent on the bus. */
  get mainCityLevel(): number {
    return this.level;
  }

  set mainCityLevel(level: number) {
    const before = this.level;
    this.level = level;
    this.announceLevel(before);
  }

  setData(message: M_MAIN_CITY_PANEL): void {
    const { mainCityRate, mainCityOutput } = this;
    this.mainCityRate = message.mainCityRate;
    this.mainCityOutput = message.mainCityOutput;
    this.startTime = message.startTime;
    this.heroTopLevel = message.heroTopLevel.value;
    this.strengthTopLevel = message.strengthTopLevel.value;
    this.setProgress(message.mainCityLevel.value, message.currentExp.value, message.totalExp.value);
    if (mainCityRate !== this.mainCityRate) this.dispatchEventWith(MainCityInfoVo.MAINCITY_RATE_CHANGE);
    if (mainCityOutput !== this.mainCityOutput) this.dispatchEventWith(MainCityInfoVo.MAINCITY_OUTPUT_CHANGE);
  }

  /** Sets all three values before any event is sent, since bars show them together. */
  setProgress(level: number, currentExp: number, totalExp = this.totalExp): void {
    const before = this.level;
    const moved = currentExp !== this.currentExp || totalExp !== this.totalExp;
    this.level = level;
    this.currentExp = currentExp;
    this.totalExp = totalExp;
    if (moved) this.dispatchEventWith(MainCityInfoVo.MAINCITY_EXP_CHANGE);
    this.announceLevel(before);
  }

  /** Copies the values of another record without sending events. */
  clone(other: MainCityInfoVo): this {
    this.level = other.level;
    this.currentExp = other.currentExp;
    this.totalExp = other.totalExp;
    this.mainCityRate = other.mainCityRate;
    this.mainCityOutput = other.mainCityOutput;
    this.startTime = other.startTime;
    this.heroTopLevel = other.heroTopLevel;
    this.strengthTopLevel = other.strengthTopLevel;
    return this;
  }

  /** Forgets a level-up whose window hasn't opened yet, since the next player must not see it. */
  clear(): void {
    Timer.remove(this, this.askForPanel);
  }

  /** The values that a level-up improves, with their names. */
  getLevelUpOldStr(): string[] {
    return this.getLevelUpAddStr().map((value, i) => LanguageUtil.getLanguage(TEXTS_COMPARED[i], value));
  }

  /** The values that a level-up improves, as texts without names. */
  getLevelUpAddStr(): string[] {
    const rate = `${MoneyUtil.formatMoney(this.mainCityRate)}/${LanguageUtil.getLanguage(TEXT_HOUR)}`;
    return [`${this.level}`, rate, `${this.heroTopLevel}`, `${this.strengthTopLevel}`];
  }

  /** The values that a level-up improves, as numbers. */
  getLevelUpAddStrValue(): number[] {
    return [this.level, this.mainCityRate, this.heroTopLevel, this.strengthTopLevel];
  }

  private announceLevel(before: number): void {
    const { level } = this;
    if (level === before) return;
    if (before) {
      if (this.hasAskedForPanel) this.askForPanel();
      else Timer.add(FIRST_DELAY, 1, this, this.askForPanel);
      this.hasAskedForPanel = true;
      if (level > before) GameDispatcher.send(EventName.EVENT_CALL_SDK_ROLEINFO_REPORT, ChangeReportType.LEVEL_UP);
    }
    GameDispatcher.send(EventName.MAIN_CITY_UPGRADE_LEVEL, level);
  }

  private askForPanel(): void {
    GameDispatcher.send(EventName.OPEN_MAIN_CITY_UPGRADE_PANEL);
  }
}
