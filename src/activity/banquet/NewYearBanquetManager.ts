import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { M_AA_NEWYEAR_LOTTERY_CFG, M_AA_NEWYEAR_LOTTERY_INFO, NewYearBanquetAwardCfg } from './messages';

const CARDS = 36;

export type NewYearBanquetAwardVo = Pick<Readonly<NewYearBanquetAwardCfg>, 'id' | 'floor' | 'tid' | 'num'>;

interface MyBanquetInfo {
  /** From 1. */
  readonly floor: number;
  readonly freeNum: number;
  /** The award chosen for this floor; 0 for none. */
  readonly id: number;
  /** The award that is marked in the window, but not confirmed yet. */
  selectId: number;
  /** For each floor (`type`) the chosen award that has been found there (`value`). */
  readonly hadSelectList: readonly { readonly type: number; readonly value: number }[];
  readonly posList: readonly number[];
}

export interface CardStateVo {
  /** From 1. */
  readonly pos: number;
  /** One of `CardSide`. */
  readonly state: number;
}
export const CardSide = { COVERED: 0, TURNED: 1 } as const;

/** The player turns cards on a floor until the chosen award is found, which opens the next floor. */
export class NewYearBanquetManager extends Manager {
  private totalNum = CARDS;
  private costNum = 1;
  private awards: readonly NewYearBanquetAwardVo[] = [];
  private myInfo: MyBanquetInfo | null = null;
  private cards: readonly CardStateVo[] = [];
  /** False from a tap on a card until the server has answered. */
  private canTouch = true;

  getTotalNum(): number {
    return this.totalNum;
  }

  getCostNum(): number {
    return this.costNum;
  }

  getMaxFloor(): number {
    return Math.max(0, ...this.awards.map(({ floor }) => floor));
  }

  /** Null until the server has sent it. */
  getMyInfo(): MyBanquetInfo | null {
    return this.myInfo;
  }

  getCardList(): readonly CardStateVo[] {
    return this.cards;
  }

  isCanTouch(): boolean {
    return this.canTouch;
  }

  setIsTouch(canTouch: boolean): void {
    this.canTouch = canTouch;
  }

  getVoById(id: number): NewYearBanquetAwardVo | undefined {
    return this.awards.find((award) => award.id === id);
  }

  getAwardListByFloor(floor: number): readonly NewYearBanquetAwardVo[] {
    return this.awards.filter((award) => award.floor === floor);
  }

  getAwardInfoByFloorAndTid(floor: number, tid: number): NewYearBanquetAwardVo | undefined {
    return this.getAwardListByFloor(floor).find((award) => award.tid === tid);
  }

  /** The chosen award that has been found on a floor; 0 for none. */
  foundOn(floor: number): number {
    return this.myInfo?.hadSelectList.find(({ type }) => type === floor)?.value ?? 0;
  }

  /** Every card of the floor has been turned. */
  isCurrentFloorFinish(): boolean {
    return this.cards.every(({ state }) => state !== CardSide.COVERED);
  }

  /** Whether a free card is left that can still be turned, on this floor or the next. */
  isHaveFree(): boolean {
    const { freeNum = 0, floor = 0 } = this.myInfo ?? {};
    return freeNum > 0 && !(floor === this.getMaxFloor() && this.isCurrentFloorFinish());
  }

  onLotteryConfigHandler({ maxGridNum, itemNum, awardList }: M_AA_NEWYEAR_LOTTERY_CFG): void {
    this.totalNum = maxGridNum;
    this.costNum = itemNum;
    this.awards = awardList.map(({ id, floor, tid, num }) => ({ id, floor, tid, num }));
  }

  onLotteryInfoHandler({ floor, freeNum, id, selectList, posList }: M_AA_NEWYEAR_LOTTERY_INFO): void {
    const turned = posList.map(({ value }) => value);
    const marked = this.myInfo?.floor === floor.value ? this.myInfo.selectId : 0;
    this.myInfo = {
      floor: floor.value,
      freeNum: freeNum.value,
      id,
      selectId: marked,
      hadSelectList: selectList.map(({ type, value }) => ({ type, value })),
      posList: turned,
    };
    this.cards = Array.from({ length: this.totalNum }, (_, at) => {
      return { pos: at + 1, state: turned.includes(at + 1) ? CardSide.TURNED : CardSide.COVERED };
    });
    this.canTouch = true;
    GameDispatcher.send(EventName.UPDATE_NEW_YEAR_BANQUET);
    GameDispatcher.send(EventName.UPDATE_NEW_YEAR_BANQUET_BUBBLE);
  }

  /** Also called when the server refuses the draw, so that the card can be tried again. */
  onLotteryDoHandler(): void {
    this.canTouch = true;
  }
}
