/*
 * Connects the nation's data with the server and the rest of the client. Requests go out when an
 * event arrives on the bus or a panel calls one of the `send` methods; answers go to
 * `CountryManager` and its parts, which store them. Events and red dots follow only after the
 * storing, since their receivers read the stored data. Once the game starts, changes of the
 * player's camp, map position and levy values also trigger requests or recounts.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { Int64 } from '#core/wire/Int64';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapController } from '#warmap/control/WarfareMapController';
import { CampSystemManager } from './CampSystemManager';
import { CountryManager } from './CountryManager';
import { CountryPanelType } from './constants';
import * as wire from './messages';
import type { CountryHelpVo } from './records';

/**
 * These numbers are text ids for `Message.say`. This text also takes an item's name and its count.
 */
const TEXT_TASK_AWARD = 1000386;
const TEXT_NOTICE_SAVED = 68272;
const TEXT_GIFT_DELETED = 65951;
const TEXT_HELP_ASKED = 7604001;
const TEXT_HELPED = 7604002;
/** The text for each `VoteResult`. */
const VOTE_TEXTS = [65971, 65751, 65752, 65753, 65754, 65755];
/** The text for each `OrderState`. */
const ORDER_TEXTS = [5126, 5120, 5121, 5122, 5123, 5124, 5125];

/** Sends and receives the messages about the nation. */
export class CountryController extends Controller {
  private readonly country = CountryManager.getInstance();

  /**
   * Requests built with `attempt` name the message or event that proves their success; those sent
   * with `socket.request` wait for nothing here.
   */
  override listNotification(): void {
    const { socket, country } = this;
    this.addEventListener(EventName.GET_DATA, this.askForCities, this);
    this.addEventListener(EventName.UPDATE_NOTICE, ({ data: content }) =>
      attempt(wire.C_COUNTRY_NOTICE, { content })
        .until(wire.M_COUNTRY_NOTICE)
        .done(() => Message.say(TEXT_NOTICE_SAVED)),
    );
    // The proof of success is the player's own request turning up in the list. `CountryHelp`
    // changes its list before it sends this event, so `canAskHelp` already sees the new state. An
    // update caused by somebody else's request leaves it true, and the wait goes on.
    this.addEventListener(EventName.SEND_COUNTRY_HELP, ({ data }) =>
      attempt(wire.C_COUNTRY_HELP_ASK, data)
        .until(EventName.UPDATE_COUNTRY_HELP_LIST, () => !country.help.canAskHelp(data.helpId, data.helpType))
        .done(() => Message.say(TEXT_HELP_ASKED)),
    );
    // Nothing is requested here. Whether an election is open depends on the clock, so the views
    // and the red dot only have to look again.
    this.addEventListener(EventName.NEW_DAY, () => country.election.tellVote());
    this.addEventListener(EventName.SEND_VOTEINFO_REQ, () => socket.request(wire.C_VOTE_INFO));
    this.addEventListener(EventName.SEND_VOTE_REQ, ({ data: playerId }) =>
      attempt(wire.C_VOTE, { playerId }).until(wire.M_VOTE_RESULT),
    );
    this.addEventListener(EventName.ORDER_OFFICAL, ({ data }) =>
      attempt(wire.C_ORDER_OFFICIAL, { offId: data.id, playerName: data.name }).until(wire.M_ORDER_OFFICIAL),
    );
    // There is no answer of its own for a dismissal; the new list of officials serves as one.
    this.addEventListener(EventName.FIRE_OFFICAL, ({ data }) =>
      attempt(wire.C_FIRE_OFFICIAL, data).until(wire.M_OFFICIAL_LIST),
    );
    this.addEventListener(EventName.GET_HONOUR_RANK, ({ data: type }) =>
      socket.request(wire.C_COUNTRY_HONOR_RANK, { type }),
    );
    this.addEventListener(EventName.GET_COUNTRY_TASK_AWARD, ({ data: taskId }) =>
      attempt(wire.C_COUNTRY_TASK_AWARD, { taskId }).until(wire.M_COUNTRY_TASK_AWARD),
    );
    // The manager dispatches this event itself, so a listener on the bus wouldn't hear it.
    country.addEventListener(CountryManager.SHOW_ORDER_TIPS, this.showTips, this);
    // The number on the war button includes the wars for players' cities, which `CityWarManager`
    // keeps. It has to be counted again when that list changes.
    this.addEventListener(EventName.UPDATE_CITYWAR_LIST, () => country.checkRedTip(CountryPanelType.COUNTRY_WAR));
    WarfareManager.getInstance().addEventListener(EventName.MAP_LEVY_LIST_UPDATE, this.countLevies, this);
  }

  /**
   * Methods are registered together with the object they belong to, because they use `this`. The
   * arrow functions take out the one field that the manager's method expects.
   */
  override registerMsgHandler(): void {
    const { socket, country } = this;
    const donations = CampSystemManager.getInstance();
    socket.addMsgListener(wire.M_COUNTRY_NOTICE, ({ content }) => country.setContent(content));
    socket.addMsgListener(wire.M_MERGE_CAMP_INFO, country.parseMergeCampInfo, country);
    socket.addMsgListener(wire.M_COUNTRY_NUM, country.parseCountryNum, country);
    socket.addMsgListener(wire.M_COUNTRY_LOG_LIST, country.initCountryLogDataArray, country);
    socket.addMsgListener(wire.M_COUNTRY_LOG_ADD, country.updateCountryLogDataArray, country);
    socket.addMsgListener(wire.M_COUNTRY_HELP_LIST, ({ list }) => country.setHelpListMsgVo(list));
    socket.addMsgListener(wire.M_COUNTRY_HELP_UPDATE, country.updateHelpListMsgVo, country);
    socket.addMsgListener(wire.M_COUNTRY_DONATE_INFO, donations.parseDonateInfo, donations);
    socket.addMsgListener(wire.M_OFFICIAL_LIST, country.offices.parseOfficeList, country.offices);
    socket.addMsgListener(wire.M_ORDER_OFFICIAL, country.parseOrderInfo, country);
    socket.addMsgListener(wire.M_COUNTRY_OFFICE_TIMES_INFO, country.offices.parseOfficeTimes, country.offices);
    socket.addMsgListener(wire.M_COUNTRY_OFFICE_CALL_BACK_UPDATE, country.offices.parseOfficeCallBack, country.offices);
    socket.addMsgListener(wire.M_VOTE_INFO, country.recVoteInfoData, country);
    // Each result has a text, also a refusal. The election then records a vote only if the code is
    // `VoteResult.DONE`.
    socket.addMsgListener(wire.M_VOTE_RESULT, (result) => {
      Message.say(VOTE_TEXTS[result.msgCode]);
      country.recVoteResultData(result);
    });
    socket.addMsgListener(wire.M_COUNTRY_CITY_INFO, country.parseCountryCityInfo, country);
    socket.addMsgListener(wire.M_COUNTRY_TASK_LIST, country.tasks.parseCountryTaskList, country.tasks);
    socket.addMsgListener(wire.M_COUNTRY_TASK_AWARD, this.onTaskAward, this);
    this.hearBuilding();
    this.hearGifts();
    this.hearHonour();
  }

  /**
   * The listeners sit on the player object that exists at this moment, so it has to be there
   * already. The direct call at the end covers a camp that is already known, for which no change
   * would be reported.
   */
  override gameStartCallBack(): void {
    const player = RoleManager.selfPlayerVo;
    player.addEventListener(SelfPlayerVo.CAMP_VALUE_UPDATE, this.askForNation, this);
    player.addEventListener(SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.askForCities, this);
    player.addEventListener(SelfPlayerVo.UPDATE_LEVYCOIN, this.countLevies, this);
    player.addEventListener(SelfPlayerVo.SHENGWANG_CHANGE, this.countLevies, this);
    this.askForNation();
  }

  /** Helps another player. With "0", 0 and 0, it helps everybody at once. */
  sendCountryHelpCMD(userId: string, helpId: number, helpType: number): void {
    // A `helpId` of 0 selects the requests of all other players; otherwise all three values have
    // to match one request.
    const isMeant = (request: CountryHelpVo) =>
      helpId
        ? request.userId === userId && request.helpId === helpId && request.helpType === helpType
        : request.userId !== RoleManager.selfPlayerVo.userId;
    // This is a function because the list has to be read again when an answer arrives, to compare
    // it with the state before.
    const meant = () => this.country.getCountryHelpList().filter(isMeant);
    // Taken before sending, since the answer changes the list. If three requests were meant and a
    // new list has only two of them, 2 < 3 shows that the help has arrived.
    const before = meant();
    attempt(wire.C_COUNTRY_HELP, { userId, helpId, helpType })
      // `M_COUNTRY_HELP_UPDATE` also comes when another player asks for help. Then it has his id.
      .until(wire.M_COUNTRY_HELP_UPDATE, ({ userId: asker }) => before.some((at) => at.userId === asker.toString()))
      // The list also comes when its window opens. Whoever was helped is missing in it.
      .until(wire.M_COUNTRY_HELP_LIST, () => meant().length < before.length)
      .done(() => Message.say(TEXT_HELPED));
  }

  sendCountryHelpListCMD(): void {
    this.socket.request(wire.C_COUNTRY_HELP_LIST);
  }

  /**
   * Ids are strings on the client and become `Int64` again for the message.
   */
  sendGiftGetCMD(ids: readonly string[]): void {
    attempt(wire.C_COUNTRY_GIFT_GET, { idList: ids.map(Int64.of) }).until(wire.M_COUNTRY_GIFT_GET);
  }

  sendGiftDelectCMD(ids: readonly string[]): void {
    attempt(wire.C_COUNTRY_GIFT_DELETE, { idList: ids.map(Int64.of) })
      .until(wire.M_COUNTRY_GIFT_DELETE)
      .done(() => Message.say(TEXT_GIFT_DELETED));
  }

  sendGetHonorStepAwardCmd(id: number): void {
    attempt(wire.C_COUNTRY_HONOR_STEP_AWARD, { id }).until(wire.M_COUNTRY_HONOR_STEP_AWARD_UPDATE);
  }

  sendOfficeCallBackCMD(callId: string): void {
    this.socket.request(wire.C_COUNTRY_OFFICE_CALL_BACK, { callId });
  }

  openAbdicationView(): void {
    PopPanelManager.creatPanel('country.OfficalAbdicationPanel', true);
  }

  /**
   * Without a nation there is nothing to ask for. When the player joins one, `CAMP_VALUE_UPDATE`
   * leads here again.
   */
  private askForNation(): void {
    if (!RoleManager.selfPlayerVo.campid) return;
    this.socket.request(wire.C_COUNTRY_INFO);
    this.countLevies();
    this.askForCities();
  }

  /** The cities are sorted by area. The areas are in the map's file, so that has to be loaded first. */
  private askForCities(): void {
    // Loading takes time, and `selfPlayerVo` may be another object by the end of it. The
    // comparison drops the request in that case, so a load begun for one player doesn't ask on
    // behalf of the next.
    const player = RoleManager.selfPlayerVo;
    void WarfareMapController.getInstance()
      .file.loadMapXX()
      .then(() => player === RoleManager.selfPlayerVo && this.socket.request(wire.C_COUNTRY_CITY_INFO));
  }

  /**
   * Called for its side effect: with the default argument, `hasCityCanBeLevied` recounts the
   * cities and updates their red dot. The result isn't needed.
   */
  private countLevies(): void {
    this.country.hasCityCanBeLevied();
  }

  private showTips(): void {
    Message.say(ORDER_TEXTS[this.country.getState()]);
  }

  /**
   * Storing the claim also yields the items received, and each gets its own message. An item
   * without a configuration is passed over, as it has no name to show.
   */
  private onTaskAward(claim: wire.M_COUNTRY_TASK_AWARD): void {
    for (const { tid, count } of this.country.parseCountryTaskAwardState(claim)) {
      const item = PropManager.getInstance().getPropConfigData(tid);
      if (item) Message.say(TEXT_TASK_AWARD, item.colorName, count);
    }
  }

  private hearBuilding(): void {
    const { socket, country } = this;
    // Must run after the update of the building info, because the red dot is computed from the
    // level and the free builds left in it.
    const changed = () => {
      this.dispatcherEvent(EventName.UPDATE_COUNTRY_BUILD_INFO);
      country.checkRedTip(CountryPanelType.COUNTRY_BUILD);
    };
    socket.addMsgListener(wire.M_COUNTRY_BUILD_INFO, (info) => {
      country.getCountryBuildInfoVo().updateMsg22070(info);
      changed();
    });
    socket.addMsgListener(wire.M_COUNTRY_LEVEL_UPDATE, (info) => {
      country.getCountryBuildInfoVo().updateMsg22080(info);
      changed();
    });
  }

  private hearGifts(): void {
    const { socket, country } = this;
    const { giftVo } = country;
    // Wraps a handler so that the gifts are changed first, then the event is sent and the red dot
    // counted. In another order, both would still show the old gifts. All four gift messages share
    // this.
    const thenTell =
      <Heard>(apply: (message: Heard) => void) =>
      (message: Heard) => {
        apply(message);
        this.dispatcherEvent(EventName.UPDATE_COUNTRY_GIFT);
        country.checkRedTip(CountryPanelType.COUNTRY_GIFT);
      };
    const onList = thenTell((gifts: wire.M_COUNTRY_GIFT_LIST) => giftVo.setData(gifts));
    const onAdded = thenTell(({ list }: wire.M_COUNTRY_GIFT_ADD) => giftVo.updateGiftList(list));
    const onDeleted = thenTell(({ idList }: wire.M_COUNTRY_GIFT_DELETE) => giftVo.updateDelectList(idList));
    const onOpened = thenTell(({ list, receiveCount }: wire.M_COUNTRY_GIFT_GET) =>
      giftVo.updateGiftReceiveList(list, receiveCount.value),
    );
    socket.addMsgListener(wire.M_COUNTRY_GIFT_LIST, onList);
    socket.addMsgListener(wire.M_COUNTRY_GIFT_ADD, onAdded);
    socket.addMsgListener(wire.M_COUNTRY_GIFT_DELETE, onDeleted);
    socket.addMsgListener(wire.M_COUNTRY_GIFT_GET, onOpened);
  }

  private hearHonour(): void {
    const { socket, country } = this;
    // Shared by the full list of award states and its updates. The ranking below doesn't need it:
    // it leaves the award states alone, and `parseHonourRank` dispatches its own event.
    const changed = () => {
      country.checkHonourRedTips();
      this.dispatcherEvent(EventName.UPDATA_HONOUR_STEP_AWARD);
    };
    socket.addMsgListener(wire.M_COUNTRY_HONOR_RANK, country.honour.parseHonourRank, country.honour);
    socket.addMsgListener(wire.M_COUNTRY_HONOR_STEP_AWARD, (steps) => {
      country.honour.gHonourReachGloryStates.parseDataBy27077(steps);
      changed();
    });
    socket.addMsgListener(wire.M_COUNTRY_HONOR_STEP_AWARD_UPDATE, (steps) => {
      country.honour.gHonourReachGloryStates.parseDataBy27078(steps);
      changed();
    });
  }
}
