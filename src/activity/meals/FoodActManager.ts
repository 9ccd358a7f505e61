import { CampaignType } from '#core/const/CampaignType';
import { TimezoneDate } from '#core/date/TimezoneDate';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { FoodActCfgVo, type FoodRow } from './FoodActCfgVo';
import type { M_FOOD_ACT, M_FOOD_DO } from './messages';

/** The day's three meals. */
export class FoodActManager extends Manager {
  static readonly UPDATE_INFO = 'UPDATE_INFO';
  static readonly UPDATE_TYPE = 'UPDATE_TYPE';
  static readonly UPDATE_AWARD = 'UPDATE_AWARD';

  readonly cfg = this.kept(new Map<number, FoodActCfgVo>());
  nextTime = 0;
  lastTime = 0;
  /** By how much a talent makes meals larger, in ten-thousandths. */
  talentAddRatio = 0;
  /**
   * The meal that is being served. Between two meals it is the next one; before the first and after the last it is 0.
   */
  type = 0;
  /** True until the day's first meal begins. */
  isNextDay = false;
  private readonly taken = new Map<number, boolean>();

  /** The hour by the server's clock. */
  get hour(): number {
    const date = new TimezoneDate();
    date.setTime(GameManager.getInstance().clientTime * 1000);
    return date.getHours();
  }

  parseCfg(table: Readonly<Record<string, FoodRow>>): void {
    this.cfg.clear();
    for (const [id, row] of Object.entries(table)) this.cfg.set(Number(id), new FoodActCfgVo(Number(id), row));
  }

  parseInfo({ isAward1, isAward2, isAward3, nextTime, lastTime }: M_FOOD_ACT): void {
    for (const [i, flag] of [isAward1, isAward2, isAward3].entries()) this.taken.set(i + 1, flag.value === 1);
    this.nextTime = nextTime;
    this.lastTime = lastTime;
    this.dispatchEventWith(FoodActManager.UPDATE_INFO);
    this.removeTimer();
    this.startTimer();
  }

  updateAwardInfo({ foodId, is_award }: M_FOOD_DO): void {
    this.taken.set(foodId.value, is_award.value === 1);
    this.dispatchEventWith(FoodActManager.UPDATE_AWARD, false, is_award.value);
  }

  getCfgVoByType(id: number): FoodActCfgVo | null {
    return this.cfg.get(id) ?? null;
  }

  getAwardState(id: number): boolean {
    return this.taken.get(id) ?? false;
  }

  startTimer(): void {
    Timer.add(2, 0, this, this.tick);
  }

  removeTimer(): void {
    Timer.remove(this, this.tick);
  }

  private tick(): void {
    const { hour } = this;
    const meals = [...this.cfg.values()];
    const served = meals.filter((meal) => meal.isServedAt(hour));
    const waits = served.some(({ id }) => !this.getAwardState(id));
    this.isNextDay = meals.every(({ time }) => hour < time[0]);
    this.type = this.isNextDay ? 0 : (meals.find((meal) => !meal.isOverAt(hour))?.id ?? 0);
    // An open hall moves on when the player has eaten, and stays on this page when a meal ends uneaten.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.FOOD_ACT, Number(waits), served.length > 0);
    this.dispatchEventWith(FoodActManager.UPDATE_TYPE);
  }
}
