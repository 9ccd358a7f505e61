/*
 * Keeps the latest state of the cycle as the server sent it, and derives from it whether the icon
 * shows, whether it has a bubble and what the player still has to reach. `updateInfo` replaces the
 * state as a whole, then refreshes icon and bubble, and last tells the windows. It also serves as
 * the table for the cards, with a lock that is independent of the server's data.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listParam, param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import { BY_CITY, type CycleCondition, CycleStatus, FamousParam, type M_GET_FAMOUS_HERO_INFO } from './messages';

const ICON = SystemIconID.GET_FAMOUS_HERO;

/** One of the cycle's cards. */
export interface GetFamousHeroCardInfoVo {
  readonly index: number;
  /** 0 until the card has been revealed. */
  readonly showHeroId: number;
  readonly heroList: readonly number[];
}

/** Heroes are offered in cycles. Each cycle has a few cards, of which the player takes one. */
export class GetFamousHeroManager extends Manager {
  /** 0 until the server has sent it. */
  cycle = 0;
  status: number = CycleStatus.RUNNING;
  private cards: readonly GetFamousHeroCardInfoVo[] = [];
  private isTurning = false;

  get isOpen(): boolean {
    return this.cycle > 0 && this.status === CycleStatus.RUNNING;
  }

  /**
   * Also true for an empty list, so `isBubble` asks for `isOpen` first.
   */
  get isAllLottery(): boolean {
    return this.cards.every(({ showHeroId }) => showHeroId);
  }

  /**
   * Cycles count from 1 and the list from 0. Before the first message the index is -1, which gives
   * the fallback [0, 0] and a goal of 0.
   */
  get condition(): CycleCondition {
    return listParam<CycleCondition>(FamousParam.CONDITIONS)[this.cycle - 1] ?? [0, 0];
  }

  /** The number that the condition asks for: passed cities, or the main city's level. */
  get goal(): number {
    const [kind, value] = this.condition;
    // A city stands for its place in the order, which `canGet` compares with the number of passed
    // cities. An unknown city gives 0, which counts as reached.
    return kind === BY_CITY ? (MapManager.getInstance().getCityData(value)?.sort ?? 0) : value;
  }

  get canGet(): boolean {
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    const reached = this.condition[0] === BY_CITY ? MapManager.getInstance().getAllPassCityCount() : mainCityLevel;
    return reached >= this.goal;
  }

  /**
   * There is something to do while a card is covered, or once the condition for taking one is met.
   */
  get isBubble(): boolean {
    return this.isOpen && (!this.isAllLottery || this.canGet);
  }

  /** How many heroes haven't been revealed yet, in all cycles. */
  get heroesLeft(): number {
    const [cycles, cards, heroes] = [FamousParam.CYCLES, FamousParam.CARDS, FamousParam.HEROES].map(param);
    const revealed = this.cards.filter(({ showHeroId }) => showHeroId).length;
    // With 5 cycles of 3 cards and 3 heroes each, cycle 1 starts at (15 - 0) * 3 = 45. With its
    // three cards revealed, (15 - 3) * 3 = 36 are left.
    return (cycles * cards - ((this.cycle - 1) * cards + revealed)) * heroes;
  }

  getCardList(): readonly GetFamousHeroCardInfoVo[] {
    return this.cards;
  }

  getHeroIdList(index: number): readonly number[] {
    return this.cards.find((card) => card.index === index)?.heroList ?? [];
  }

  isCanTouch(): boolean {
    return !this.isTurning;
  }

  setIsTouch(isOpen: boolean): void {
    this.isTurning = !isOpen;
  }

  updateInfo({ cycle, status, cardList }: M_GET_FAMOUS_HERO_INFO): void {
    this.cycle = cycle.value;
    this.status = status.value;
    // The window fills its places in list order, so the cards are sorted by index. `map` makes a
    // new array, which leaves the message's own list as it was.
    this.cards = cardList
      .map(({ index, showHeroId, heroList }) => ({ index: index.value, showHeroId, heroList }))
      .sort((a, b) => a.index - b.index);
    this.conditionChanged();
    // After the last cycle the windows are told to close instead of to refresh.
    const isFinished = this.cycle === param(FamousParam.CYCLES) && this.status === CycleStatus.OVER;
    GameDispatcher.send(isFinished ? EventName.GET_FAMOUS_HERO_FINISH : EventName.GET_FAMOUS_HERO_INFO_UPDATE);
  }

  /**
   * The icon comes first, as the bubble belongs on it.
   */
  conditionChanged(): void {
    SystemOpenManager.getInstance().updateSystemIcon();
    this.checkBubble();
  }

  checkBubble(): void {
    if (this.isBubble) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: ICON });
    else GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, ICON);
  }
}
