/*
 * Keeps the state of the divination: the award table from the configuration, and the player's
 * record, the gift and the winners from the server. Each update stores the new value first and
 * then sends its event, so listeners can read the getters at once. The bubble in the hall is
 * separate and must be refreshed by the caller.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { JoinAward, type M_DIVINE_GIFT_INFO, type M_DIVINE_INFO, type M_DIVINE_WINNERS } from './messages';
import { DivineAwardVo, type DivineGiftInfoVo, DivineInfoVo, type DivineWinnerVo } from './records';

/** A lottery: each divination gives a ticket, and one winning number is drawn for all servers. */
export class DivineManager extends Manager {
  private readonly awards = new ConfigTable(DivineAwardVo);
  private info: DivineInfoVo | null = null;
  private gift: DivineGiftInfoVo | null = null;
  /**
   * Null means that no list has arrived yet, which differs from an empty list.
   */
  private winners: readonly DivineWinnerVo[] | null = null;

  get awardList(): readonly DivineAwardVo[] {
    return this.awards.all();
  }

  get infoVo(): DivineInfoVo | null {
    return this.info;
  }

  get giftInfoVo(): DivineGiftInfoVo | null {
    return this.gift;
  }

  get winnerList(): readonly DivineWinnerVo[] | null {
    return this.winners;
  }

  parseAwardConfig(config: Readonly<Record<string, Partial<DivineAwardVo>>>): void {
    this.awards.parse(config);
  }

  /**
   * Builds a new record each time, so a reference kept from before no longer follows the state.
   */
  updateInfo(message: M_DIVINE_INFO): void {
    this.info = new DivineInfoVo().setData(message);
    GameDispatcher.send(EventName.DIVINE_INFO_UPDATE);
  }

  updateGiftInfo({ awardList, buyTime, limitNum }: M_DIVINE_GIFT_INFO): void {
    this.gift = { awardList, buyTime: buyTime.value, limitNum: limitNum.value };
    GameDispatcher.send(EventName.DIVINE_GIFT_INFO_UPDATE);
  }

  /**
   * Replaces the count with the given total rather than adding to it; the awards and the limit
   * stay. Before the gift's data has come, there is nothing to update and no event is sent.
   */
  setGiftsBought(buyTime: number): void {
    if (!this.gift) return;
    this.gift = { ...this.gift, buyTime };
    GameDispatcher.send(EventName.DIVINE_GIFT_INFO_UPDATE);
  }

  updateWinners({ winnerList }: M_DIVINE_WINNERS): void {
    this.winners = winnerList;
    GameDispatcher.send(EventName.DIVINE_WINNERS_UPDATE);
  }

  /**
   * False as well while the player's record is missing.
   */
  hasJoinAward(): boolean {
    return this.info?.state === JoinAward.READY;
  }

  /**
   * The hall icon takes a number, so the answer becomes 1 or 0.
   */
  updateJoinAwardBubble(): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.DIVINE, Number(this.hasJoinAward()));
  }
}
