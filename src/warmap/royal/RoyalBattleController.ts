/*
 * Links the royal battle's screens to the server in both directions. Events raised by the views
 * become socket requests. Messages that come back are written into the shared RoyalBattleManager,
 * followed as a rule by an event from which the views redraw. Buying and claiming go through
 * attempt, which ties a command to the message that confirms it, so a reward popup waits for the
 * server's answer.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import {
  C_CAPITAL_TREASURY_BUY,
  C_ROYAL_COUNTRY_AWARD_TAKE,
  C_ROYAL_DATA,
  C_ROYAL_DAY_AWARD,
  C_ROYAL_KING,
  C_ROYAL_LIST,
  C_ROYAL_PERSON_AWARD_TAKE,
  M_CAPITAL_TREASURY_INFO,
  M_CAPITAL_TREASURY_UPDATE,
  M_ROYAL_AWARD_LIST,
  M_ROYAL_CAMP_RANK_LIST,
  M_ROYAL_COUNTRY_AWARD,
  M_ROYAL_COUNTRY_AWARD_TAKE,
  M_ROYAL_DATA,
  M_ROYAL_KING,
  M_ROYAL_LIST,
  M_ROYAL_NEXT_BATTLE_TIME,
  M_ROYAL_PERSON_AWARD,
  M_ROYAL_PERSON_AWARD_TAKE,
  M_ROYAL_RANK,
  M_ROYAL_UP_CITY_INFO,
} from './messages';
import { RoyalBattleManager } from './RoyalBattleManager';
import { RoyalStoreVo } from './RoyalStoreVo';

/** Sends the commands of the royal battle, and handles the server's messages about it. */
export class RoyalBattleController extends Controller {
  private readonly royal = RoyalBattleManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_ROYAL_LIST, () => socket.request(C_ROYAL_LIST));
    this.addEventListener(EventName.REQUEST_ROYAL_KING_DATA, () => socket.request(C_ROYAL_KING));
    // The event's data is the bare city id, which is wrapped into the message body here.
    this.addEventListener(EventName.REQUEST_ROYAL_CITY_DATA, ({ data: id }) => socket.request(C_ROYAL_DATA, { id }));
    this.addEventListener(EventName.ROYAL_STORE_BUY, ({ data }) => this.buy(data.index, data.num));
    this.addEventListener(EventName.ROYAL_DAY_AWARD_GET, ({ data: id }) => this.claimDayAward(id));
    // No popup is attached to this attempt or the next one. The listeners for the two take
    // messages in hearAwards show the reward.
    this.addEventListener(EventName.REQUEST_ROYAL_COUNTY_AWARD, ({ data }) =>
      attempt(C_ROYAL_COUNTRY_AWARD_TAKE, data).until(M_ROYAL_COUNTRY_AWARD_TAKE),
    );
    this.addEventListener(EventName.REQUEST_ROYAL_PERSON_AWARD, ({ data }) =>
      attempt(C_ROYAL_PERSON_AWARD_TAKE, data).until(M_ROYAL_PERSON_AWARD_TAKE),
    );
  }

  override registerMsgHandler(): void {
    this.hearStore();
    this.hearBattle();
    this.hearAwards();
  }

  /**
   * Sends a purchase and shows the goods once a stock update proves that it went through. An index
   * that isn't in the stored list sends nothing.
   */
  private buy(index: number, num: number): void {
    const goods = this.royal.royalStoreList.find((other) => other.index === index);
    if (!goods) return;
    // The stock is copied before sending, because the update refills this same record, and a later
    // comparison with it could compare the new count with itself. With 5 left and 2 bought, an
    // update that says 3 passes as 3 < 5, and the popup shows 2 pieces of tid.
    const { tid, leftCount } = goods;
    attempt(C_CAPITAL_TREASURY_BUY, { index, num })
      .until(M_CAPITAL_TREASURY_UPDATE, ({ list }) =>
        list.some((now) => now.index === index && now.leftCount < leftCount),
      )
      .done(() => GetRewardTipsPanel.show([{ tid, count: num }]));
  }

  private claimDayAward(id: number): void {
    // Looked up afresh at each call, since setDayAwards puts new objects in place of both awards.
    // One kept from before the claim would still say that it isn't taken.
    const award = () => [this.royal.kingDayAward, this.royal.normalDayAward].find((other) => other?.id === id);
    attempt(C_ROYAL_DAY_AWARD, { id })
      .until(M_ROYAL_AWARD_LIST, () => !!award()?.isTaken)
      .done(() => GetRewardTipsPanel.show(award()?.awards ?? []));
  }

  private hearStore(): void {
    const { socket, royal } = this;
    socket.addMsgListener(M_CAPITAL_TREASURY_INFO, ({ list }) => {
      // A full list makes new records, whereas the update below refills existing ones, so that
      // rows listening to a record hear of the change.
      royal.royalStoreList = list.map((goods) => new RoyalStoreVo().setData(goods));
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_STORE);
    });
    socket.addMsgListener(M_CAPITAL_TREASURY_UPDATE, ({ list }) => {
      // Goods that aren't in the list are skipped. No store event is needed, as setData dispatches
      // one from the record itself.
      for (const goods of list) royal.royalStoreList.find(({ index }) => index === goods.index)?.setData(goods);
    });
  }

  private hearBattle(): void {
    const { socket, royal } = this;
    socket.addMsgListener(M_ROYAL_LIST, ({ list }) => {
      for (const city of list) royal.cityOf(city.id).setListData(city);
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_CITY_CAMP_DATA);
      // The main view draws the cities from the first event and the scores from the second, so
      // both are sent.
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_CITY_CAMP_SCORES);
    });
    socket.addMsgListener(M_ROYAL_CAMP_RANK_LIST, ({ list }) => {
      // The scores belong to the camps and not to one city, so each known city gets the same list.
      for (const city of royal.royalBattleList.values()) city.campScores = list;
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_CITY_CAMP_SCORES);
    });
    socket.addMsgListener(M_ROYAL_DATA, (city) => royal.cityOf(city.id).setData(city));
    socket.addMsgListener(M_ROYAL_UP_CITY_INFO, (city) => {
      royal.cityOf(city.id).updateCampData(city);
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_CITY_CAMP_DATA);
    });
    socket.addMsgListener(M_ROYAL_NEXT_BATTLE_TIME, ({ leftTime }) => {
      // The remaining time becomes a moment on the client's clock. At clientTime 1000 a leftTime
      // of 90 gives 1090, and at 1030 the manager's leftTime reads 60.
      royal.nextBattleTime = GameManager.getInstance().clientTime + leftTime;
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_CITY_BATTLE_TIME);
    });
    socket.addMsgListener(M_ROYAL_RANK, ({ list, myRank, myKills, myAwardNum }) => {
      // The ranks and the player's own figures are stored together before the event, so a redraw
      // never mixes old and new ones.
      Object.assign(royal, { royalRanks: list, myRank, myKills, myAwardNum });
      royal.dispatchEventWith(EventName.UPDATE_ROYAL_RANKS);
    });
  }

  private hearAwards(): void {
    const { socket, royal } = this;
    // These methods are passed unbound, so the manager goes along as the object to call them on.
    socket.addMsgListener(M_ROYAL_KING, royal.setKing, royal);
    socket.addMsgListener(M_ROYAL_AWARD_LIST, royal.setDayAwards, royal);
    socket.addMsgListener(M_ROYAL_COUNTRY_AWARD, royal.onCountryAwardMsgHandler, royal);
    socket.addMsgListener(M_ROYAL_PERSON_AWARD, royal.onPersonAwardMsgHandler, royal);
    socket.addMsgListener(M_ROYAL_COUNTRY_AWARD_TAKE, (taken) => {
      // The manager returns false for an award it doesn't know, and then no popup appears.
      if (royal.onCountryAwardTakeMsgHandler(taken)) GetRewardTipsPanel.show(taken.awardList);
    });
    socket.addMsgListener(M_ROYAL_PERSON_AWARD_TAKE, (taken) => {
      if (royal.onPersonAwardTakeMsgHandler(taken)) GetRewardTipsPanel.show(taken.awardList);
    });
  }
}
