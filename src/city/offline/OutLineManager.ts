import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { Manager } from '#core/state/Manager';
import type { M_PRODUCE_RES_OFFLINE, OutLineRewardMsgVo } from './messages';

/** The kinds of reward that are shown, in their order. */
const SHOWN: readonly number[] = [
  MoneyId.GENERALS_EXP,
  MoneyId.WOOD,
  MoneyId.STONES,
  MoneyId.FOOD,
  MoneyId.COPPER_COIN,
];

/** What the player has earned while he was away. */
export class OutLineManager extends Manager {
  /** In seconds. */
  outTime = 0;
  outLineRewardArr: readonly OutLineRewardMsgVo[] = [];
  outLineHeroExp = 0;
  outLineMainCityExp = 0;
  private isShown = false;

  /** The window is up, or waits for the city. */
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

  /** As the window lists them. Of the heroes' experience only its own field has the whole amount. */
  get gains(): { tid: number; count: number }[] {
    const rewards = SHOWN.flatMap((tid) => {
      const entries = this.outLineRewardArr.filter(({ type }) => type === tid);
      if (tid !== MoneyId.GENERALS_EXP) return entries.map(({ count }) => ({ tid, count }));
      return entries.length || this.outLineHeroExp > 0 ? [{ tid, count: this.outLineHeroExp }] : [];
    });
    return [{ tid: MoneyId.MAINCITY_EXP, count: this.outLineMainCityExp }, ...rewards];
  }
}
