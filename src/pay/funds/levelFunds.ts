/*
 * Keeps the rows, claim states and purchase state of the two level funds and sets their red dots
 * in the hall. Each subclass turns its own messages into common rows and passes the states to
 * `takeStates`, which shows rewards, tells the views and updates the dot. Configuration and states
 * are stored apart and joined in `dataList`, so neither has to come first. The purchase state must
 * be set before `takeStates` runs, because the dot depends on it.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { ClaimState, claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { getLocalData, saveLocalData } from '#core/util/localData';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { RoleManager } from '#player/role/RoleManager';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import type {
  FundStateMsgVo,
  M_ACTIVITY_GROW_INVEST_CFG,
  M_ACTIVITY_GROW_INVEST_INFO,
  M_BUILDING_FUND_CFG,
  M_BUILDING_FUND_INFO,
} from './messages';

export interface LevelFundVo {
  readonly id: number;
  /** The level of the main city. */
  readonly level: number;
  readonly rewardList: readonly ComPropNumVo[];
  readonly state: ClaimState;
}

/** Both funds use the same rows. */
type LevelUpFundVo = LevelFundVo;
type BuildingFundVo = LevelFundVo;

/**
 * The states in the order of the server's codes, which start at 1.
 */
const CODES = [ClaimState.LOCKED, ClaimState.READY, ClaimState.TAKEN] as const;

/**
 * The day by the device's time zone. `clientTime` is in seconds and `Date` wants milliseconds;
 * months count from 0, hence the + 1. The text is only compared with others made here, so it needs
 * no padding.
 */
function todayText(): string {
  const date = new Date(GameManager.getInstance().clientTime * 1000);
  return `${date.getFullYear()}/${date.getMonth() + 1}/${date.getDate()}`;
}

/** The base for funds that give awards at certain levels of the main city. */
export abstract class LevelFundManager extends Manager {
  /** An award has been claimed. Carries the row's id. */
  static readonly UPDATE = 'UPDATE';
  static readonly UPDATE_VIEW = 'UPDATA_VIEW';

  /** The configured rows; `dataList` adds their states. */
  protected rows: readonly LevelFundVo[] = [];
  /** Kept apart from the rows, since the two arrive in either order. */
  private readonly states = new Map<number, ClaimState>();
  /**
   * The fund's entry in the hall, whose red dot this manager sets.
   */
  protected abstract readonly entry: number;
  protected abstract readonly storagePrefix: string;

  abstract get isBought(): boolean;

  /**
   * Builds new row objects on each read, so callers may sort the result. A row whose state hasn't
   * arrived counts as locked.
   */
  get dataList(): LevelFundVo[] {
    return this.rows.map((row) => ({ ...row, state: this.states.get(row.id) ?? ClaimState.LOCKED }));
  }

  /** True until the player has opened the page today. */
  get gIsFirst(): boolean {
    return !this.daysSeen.includes(todayText());
  }

  /**
   * Includes the user id, so players who share a device each get their own reminder.
   */
  private get storageKey(): string {
    return this.storagePrefix + RoleManager.selfPlayerVo.userId;
  }

  private get daysSeen(): string[] {
    const days = getLocalData<string[]>(this.storageKey);
    // Nothing stored yet, or something other than a list, counts as no days seen.
    return Array.isArray(days) ? days : [];
  }

  IsFirstOpen(): void {
    if (!this.gIsFirst) return;
    // Only the reminder is cleared here. Once the fund is bought, the dot counts awards to claim
    // and must survive the opening of the page.
    if (!this.isBought) CampaignHallManager.getInstance().setHallIconRedVisible(this.entry, 0, false);
    // Saved last, since `gIsFirst` turns false as soon as today is in the list.
    saveLocalData(this.storageKey, [...this.daysSeen, todayText()]);
  }

  /** Shows a red dot once a day while the fund hasn't been bought. */
  remind(): void {
    if (!this.isBought)
      CampaignHallManager.getInstance().setHallIconRedVisible(this.entry, Number(this.gIsFirst), false);
  }

  protected takeStates(stateList: readonly FundStateMsgVo[], announces = true): void {
    const claimed: number[] = [];
    for (const {
      id: { value: id },
      state: { value: code },
    } of stateList) {
      const state = claimStateOf(code, CODES);
      const row = this.rows.find((row) => row.id === id);
      // Only a change from ready to taken is a claim. The first message after login finds no
      // earlier states, so awards taken long ago don't open the reward window. This must be read
      // before the new state is stored below.
      if (row && this.states.get(id) === ClaimState.READY && state === ClaimState.TAKEN) {
        rewardQuestions.show(row.rewardList, null, null, false);
        claimed.push(id);
      }
      this.states.set(id, state);
    }
    // Sent after the loop, so listeners find all the new states in `dataList`. Two claimed rows
    // give two `UPDATE` events; none gives a single `UPDATE_VIEW`.
    if (announces) for (const id of claimed) this.dispatchEventWith(LevelFundManager.UPDATE, false, id);
    if (announces && !claimed.length) this.dispatchEventWith(LevelFundManager.UPDATE_VIEW);
    this.hadLevelReward(stateList);
  }

  private hadLevelReward(stateList: readonly FundStateMsgVo[]): void {
    const waiting = stateList.filter(({ state }) => state.value === ClaimState.READY);
    // A bought fund shows how many awards wait, while an unbought one shows at most 1, as the
    // daily reminder.
    if (this.isBought) CampaignHallManager.getInstance().setHallIconRedVisible(this.entry, waiting.length);
    else this.remind();
  }
}

export class LevelUpFundManager extends LevelFundManager {
  /** In gold; −1 until the server has sent it. */
  joinCost = -1;
  /**
   * What the player has paid; null until the first state message, which tells "not known yet" from
   * "not bought".
   */
  payCost: number | null = null;
  protected readonly entry = CampaignType.LEVEL_UP_FUND;
  protected readonly storagePrefix = 'level_up_fund_red_bubble_';

  get isBought(): boolean {
    // Both null and 0 count as not bought.
    return !!this.payCost;
  }

  parseConfigData({ cost, rewardList }: M_ACTIVITY_GROW_INVEST_CFG): void {
    this.joinCost = cost;
    this.rows = rewardList.map(
      ({ id, level, rewardList }): LevelUpFundVo => ({
        id: id.value,
        level: level.value,
        rewardList,
        state: ClaimState.LOCKED,
      }),
    );
  }

  parseStateData({ cost, stateList }: M_ACTIVITY_GROW_INVEST_INFO): void {
    const before = this.payCost;
    this.payCost = cost;
    this.takeStates(stateList);
    // Detects the purchase by the paid sum reaching the price: with a price of 1000, going from 0
    // to 1000 sends the event. The first message never does, as `before` is null, nor does one
    // that comes before the price, as no sum from 0 up is below −1.
    if (before !== null && before < this.joinCost && cost >= this.joinCost)
      GameDispatcher.send(EventName.BUY_LEVEL_UP_FUND_SUCCESS);
  }
}

export class BuildingFundManager extends LevelFundManager {
  /**
   * The last `payStatus`; null until the first state message.
   */
  payState: number | null = null;
  protected readonly entry = CampaignType.BUILDING_FUND;
  protected readonly storagePrefix = 'building_fund_red_bubble_';

  get isBought(): boolean {
    return this.payState === 1;
  }

  parseConfigData({ rewardList }: M_BUILDING_FUND_CFG): void {
    this.rows = rewardList.map(
      ({ id, mainCityLevel, rewardList }): BuildingFundVo => ({
        id: id.value,
        level: mainCityLevel.value,
        rewardList,
        state: ClaimState.LOCKED,
      }),
    );
  }

  parseStateData({ payStatus, stateList }: M_BUILDING_FUND_INFO): void {
    // Needs a known 0 before the 1. A player who logs in with the fund already bought goes from
    // null to 1 and gets no purchase message.
    const isJustBought = this.payState === 0 && payStatus.value === 1;
    this.payState = payStatus.value;
    // On a purchase the update events are held back, since the success event below makes the view
    // redraw; rewards and the dot are still handled.
    this.takeStates(stateList, !isJustBought);
    if (isJustBought) GameDispatcher.send(EventName.BUY_BUILDING_FUND_SUCCESS);
  }
}
