import { ChangeReportType } from '#boot/host/ChangeReportType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { M_MAIN_CITY_PANEL } from './messages';

/** What a level-up compares. */
const TEXTS_COMPARED = [1000524, 1000525, 1000526, 1000527];
const TEXT_HOUR = 41013;
/** Ticks for which the first level-up after a login waits. */
const FIRST_DELAY = 2;

/** How far the player's city has come. Its level is the player's own; the main building has another. */
export class MainCityInfoVo extends EventDispatcher {
  /** What has been gathered, or what is needed, has changed. */
  static readonly MAINCITY_EXP_CHANGE = 'MAINCITY_EXP_CHANGE';
  static readonly MAINCITY_OUTPUT_CHANGE = 'MAINCITY_OUTPUT_CHANGE';
  static readonly MAINCITY_RATE_CHANGE = 'MAINCITY_RATE_CHANGE';

  /** Gathered towards the next level, and what that takes. */
  currentExp = 0;
  totalExp = 0;
  mainCityRate = 0;
  mainCityOutput = 0;
  startTime = 0;
  /** How far heroes and their equipment can rise at this level. */
  heroTopLevel = 0;
  strengthTopLevel = 0;
  private level = 0;
  private hasAskedForPanel = false;

  /** 0 before the player's data has arrived; a change is announced on the global bus. */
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

  /** Nobody hears of one of these before all are stored, since bars draw them together. */
  setProgress(level: number, currentExp: number, totalExp = this.totalExp): void {
    const before = this.level;
    const moved = currentExp !== this.currentExp || totalExp !== this.totalExp;
    this.level = level;
    this.currentExp = currentExp;
    this.totalExp = totalExp;
    if (moved) this.dispatchEventWith(MainCityInfoVo.MAINCITY_EXP_CHANGE);
    this.announceLevel(before);
  }

  /** Takes the values of another record, and tells nobody. */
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

  /** A level-up that still waits for its window isn't the next player's. */
  clear(): void {
    Timer.remove(this, this.askForPanel);
  }

  /** What a level-up improves, each with its name. */
  getLevelUpOldStr(): string[] {
    return this.getLevelUpAddStr().map((value, i) => LanguageUtil.getLanguage(TEXTS_COMPARED[i], value));
  }

  /** The same without the names. */
  getLevelUpAddStr(): string[] {
    const rate = `${MoneyUtil.formatMoney(this.mainCityRate)}/${LanguageUtil.getLanguage(TEXT_HOUR)}`;
    return [`${this.level}`, rate, `${this.heroTopLevel}`, `${this.strengthTopLevel}`];
  }

  /** The same as numbers. */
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
