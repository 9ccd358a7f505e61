import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { Manager } from '#core/state/Manager';
import type { M_PRODUCE_RES_OFFLINE, OutLineRewardMsgVo } from './messages';

/** The kinds of rewards that are shown, in this order. */
const SHOWN: readonly number[] = [
  MoneyId.GENERALS_EXP,
  MoneyId.WOOD,
  MoneyId.STONES,
  MoneyId.FOOD,
  MoneyId.COPPER_COIN,
];

/** What the city has earned while the player was offline. */
export class OutLineManager extends Manager {
  /** How long the player was offline, in seconds. */
  outTime = 0;
  outLineRewardArr: readonly OutLineRewardMsgVo[] = [];
  outLineHeroExp = 0;
  outLineMainCityExp = 0;
  private isShown = false;

  /** True if the window is open or waits for the city to be shown. */
  get outLinePanelIsShow(): boolean {
    return this.isShown;
  }

  set outLinePanelIsShow(value: boolean) {
    if (value === this.isShown) return;
    this.isShown = value;
    GameDispatcher.send(EventName.OUTLINE_PANEL_CHANGE_SHOW, value);
  }

  setData({ rewardList, outLineTime, outLineHeroExp, outLineMainCityExp }: M_PRODUCE_RES_OFFLINE): void {
    this.outTime = outLineTime;
    this.outLineRewardArr = rewardList;
    this.outLineHeroExp = Number(outLineHeroExp.toString());
    this.outLineMainCityExp = Number(outLineMainCityExp.toString());
  }

  /**
   * The rewards as the window lists them. The heroes' experience is taken from `outLineHeroExp`, as the list has only a
   * part of it.
   */
  get gains(): { tid: number; count: number }[] {
    const rewards = SHOWN.flatMap((tid) => {
      const entries = this.outLineRewardArr.filter(({ type }) => type === tid);
      if (tid !== MoneyId.GENERALS_EXP) return entries.map(({ count }) => ({ tid, count }));
      return entries.length || this.outLineHeroExp > 0 ? [{ tid, count: this.outLineHeroExp }] : [];
    });
    return [{ tid: MoneyId.MAINCITY_EXP, count: this.outLineMainCityExp }, ...rewards];
  }
}
