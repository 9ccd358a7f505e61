/*
 * Shows one map city and offers the actions that its holder, its camp and the kind of server
 * permit. `showPanel` opens the window and hands the tile to `refresh`, which stores it in
 * `gCityVo`; the getters and the city's tap handlers read that field, so it must be set before
 * they run. Later updates of the same tile go through `refresh` again, while levy updates redraw
 * only the awards. Actions mostly leave as events, and a refused one ends in a message.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareController } from '#warmap/army/WarfareController';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import type { MapCheckVo } from '#warmap/tile/MapCheckVo';
import { MapAreaType, MapState } from '#warmap/tile/MapConst';
import { CountryManager } from '../nation/CountryManager';
import type { AmountBar } from './AmountBar';
import { emblemOf, isOwnedCapital, showCityPicture } from './cityLooks';
import { RebuildType } from './cityRecords';
import { whyNotBuild, whyNotGiveUp } from './cityRights';
import type { FamousCityCfgVo, ImperialGuardsVo } from './configs';
import { ImperialGuardHeadView } from './ImperialGuardHeadView';
import { priceOf } from './PriceLine';
import { spread } from './spread';
import { TEXT_REBUILD } from './texts';

const TITLE = 7609002;
const TEXT_NOT_OURS = 32506;
const TEXT_TERM = 32507;
const TEXT_TERM_PATTERN = 1000563;
const TEXT_TERM_OVER = 32516;
const TEXT_LEAVE = 32508;
const TEXT_NO_MASTER = 32510;
const TEXT_RUN_FOR = 32519;
const TEXT_CHAT = 32415;
const TEXT_UNASSAILABLE = 32462;
const TEXT_ASK_GIVE_UP = 30495;
const TEXT_RULES = 7609005;
const NOBODY = '0';
const GUARD_PITCH = 120;
/** So many buffs have a line each. If there are more, two share a line. */
const BUFF_LINES = 3;

const { getLanguage } = LanguageUtil;

/**
 * With five buffs, the even indexes 0, 2 and 4 each take a slice of up to two, which gives three
 * lines, the last with a single buff. The odd indexes return an empty array, which `flatMap`
 * drops. Three buffs or fewer come back unchanged.
 */
const linesOf = (buffs: readonly string[]): readonly string[] =>
  buffs.length > BUFF_LINES ? buffs.flatMap((_, i) => (i % 2 ? [] : buffs.slice(i, i + 2).join('　'))) : buffs;

/** The window of a nation's city: its defenders, its income, and what the player can do there. */
export class MapCityDetailPanel extends PopPanel {
  gImgCity: Image;
  gImgCamp: Image;
  gImgFirst: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtValue: Label;
  gGroupValue: Group;
  gTxtBuffs: Label;
  gGroupDetail: Group;
  gTxtFight: Label;
  gTroops: AmountBar;
  gDefence: AmountBar;
  gGroupGuards: Group;
  gGuardPlace: Group;
  gAwards: PropRow;
  gGroupControl: Group;
  gTxtControl: Label;
  gBtnControl: SimpleButton;
  gBtnGiveUp: SimpleButton;
  gBtnBuild: SimpleButton;
  gBtnRepair: SimpleButton;
  gBtnRank: SimpleButton;
  gBtnRule: SimpleButton;
  /**
   * The tile on show. An update replaces the whole object, so code that runs later should read
   * this field again or keep its own copy of the position.
   */
  private gCityVo: MapCheckVo;
  /**
   * Heads are kept from one refresh to the next: `showGuards` adds the missing ones and hides the
   * surplus.
   */
  private gImperialGuardsList: ImperialGuardHeadView[];

  constructor() {
    super('skins.mapCityDetailPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  private get place(): { posX: number; posY: number } {
    return { posX: this.gCityVo.posX, posY: this.gCityVo.posY };
  }

  private get isCapital(): boolean {
    return WarfareManager.getInstance().isCapital(this.gCityVo.posX, this.gCityVo.posY);
  }

  /**
   * Not null only on a merged server, and only where the position has a famous city's
   * configuration. The rest of the class therefore uses `famous !== null` as its test for a famous
   * city and doesn't ask about the server again.
   */
  private get famous(): FamousCityCfgVo | null {
    const { posX, posY } = this.gCityVo;
    return GameManager.getInstance().isMergeServer
      ? WarfareManager.getInstance().getFamouseCityCfgVo(posX, posY)
      : null;
  }

  /**
   * The check for a camp above 0 matters when the player's own `campid` is 0: without it, a city
   * that no camp holds would count as ours.
   */
  private get isOurs(): boolean {
    return this.gCityVo.campId > 0 && this.gCityVo.campId === RoleManager.selfPlayerVo.campid;
  }

  protected override configUI(): void {
    this.gImperialGuardsList = [];
    this.onTap(this.gBtnControl, this.onControlTap);
    this.onTap(this.gBtnGiveUp, this.onGiveUpTap);
    this.onTap(this.gBtnBuild, this.onBuildTap);
    this.onTap(this.gBtnRepair, () => this.apply(RebuildType.REPAIR));
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_COUNTRY_WAR_FIRST_RANK, this.place));
    this.onTap(this.gBtnRule, () => RulesPanel.getInstance().show(getLanguage(TEXT_RULES)));
  }

  /**
   * Hiding the control group also makes the window 120 lower, 760 instead of 880. The levy data is
   * requested after the first drawing, so the awards may change once `MAP_LEVY_LIST_UPDATE`
   * arrives.
   */
  showPanel(city: MapCheckVo, hideControl = false): void {
    this.gGroupControl.visible = !hideControl;
    this.setSize(588, hideControl ? 760 : 880);
    this.open();
    this.refresh(city);
    this.appDispatcher(EventName.MAP_PART_LEVY_LIST_SEND, [{ x: city.posX, y: city.posY }]);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.FAMOUS_CITY_BUILD_PANEL_CLOSE, this.askAgain);
    this.listen(EventName.CAPITAL_BUILD_PANEL_CLOSE, this.askAgain);
    // Success may be reported for a city other than the one on show, so the position decides
    // whether this window closes.
    for (const given of [EventName.FAMOUS_CITY_GIVE_UP_SUCCESS, EventName.COUNTRY_CITY_GIVE_UP_SUCCESS] as const) {
      this.listen(given, ({ data: { x, y } }) => {
        if (x === this.gCityVo.posX && y === this.gCityVo.posY) this.close();
      });
    }
    this.listen(EventName.MAP_CHECK_VO_UPDATE, ({ data }) => {
      if (data.posX === this.gCityVo.posX && data.posY === this.gCityVo.posY) this.refresh(data);
    });
    // Unlike the events above, this one is listened for on the manager itself.
    this.listen(WarfareManager.getInstance(), EventName.MAP_LEVY_LIST_UPDATE, this.refreshAwardItemList);
  }

  /**
   * Asks for the tile again when a build window closes, since building may have changed it.
   * Nothing is redrawn here: that happens when `MAP_CHECK_VO_UPDATE` arrives for this position.
   */
  private askAgain(): void {
    this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX: this.gCityVo.posX, targetY: this.gCityVo.posY });
  }

  /**
   * The tile is stored first because the three steps after it take no argument and read it through
   * `gCityVo` and the getters.
   */
  private refresh(city: MapCheckVo): void {
    this.gCityVo = city;
    this.refreshBasicInfo();
    this.refreshControlButton();
    this.refreshAwardItemList();
  }

  private refreshBasicInfo(): void {
    const { gCityVo: city, famous } = this;
    const { posX, posY, campId } = city;
    // A position without a record among the nation's cities counts as level 0 for both kinds of
    // city.
    const { capitalLevel = 0, famousCityLevel = 0 } = CountryManager.getInstance().cities.at(posX, posY) ?? {};
    const hasGuards = isOwnedCapital(posX, posY, campId);
    showCityPicture(this.gImgCity, city.type, city.level, campId);
    this.gImgCamp.source = emblemOf(campId);
    this.gImgFirst.visible = !city.firstName;
    this.gTxtName.text = `${city.mapName} (${posX},${posY})`;
    // A level is shown for a famous city, or for a capital that a camp holds. If a city is both,
    // the famous level is the one written below.
    this.gTxtLevel.visible = famous !== null || (this.isCapital && campId > 0);
    this.gTxtLevel.text = `Lv.${famous ? famousCityLevel : capitalLevel}`;
    this.gGroupValue.visible = famous !== null;
    this.gTxtValue.text = `${famous?.points ?? ''}`;
    this.gTxtBuffs.htmlText = linesOf(city.buffDescArray).join('\n');
    // `hasGuards` switches between the two groups, so exactly one of them is visible.
    this.gGroupDetail.visible = !hasGuards;
    this.gGroupGuards.visible = hasGuards;
    this.gTxtFight.text = `${city.totalFight}`;
    this.gTroops.show(city.teamLeftHp, city.totalHp);
    this.gDefence.show(city.countryWarCityDefense, city.maxCountryWarCityDefense);
    if (hasGuards)
      this.showGuards(WarfareManager.getInstance().getCapitalLvlUpCfgVo(capitalLevel)?.imperialGuards ?? []);
  }

  /**
   * Centres the heads in their place, 120 apart, or closer if the place is too narrow. With a
   * width of 500 and five guards the pitch is 100, and the offsets run from -200 over 0 to 200.
   * With no guards the pitch goes unused and the heads are hidden.
   */
  private showGuards(guards: readonly ImperialGuardsVo[]): void {
    const heads = this.gImperialGuardsList;
    const pitch = Math.min(GUARD_PITCH, this.gGuardPlace.width / guards.length);
    for (const [i, guard] of guards.entries()) {
      heads[i] ??= this.gGuardPlace.addChild(new ImperialGuardHeadView());
      heads[i].horizontalCenter = (i - (guards.length - 1) / 2) * pitch;
      heads[i].show(guard);
    }
    // An earlier refresh may have needed more heads. Those beyond the current count are hidden and
    // stay in the list for reuse.
    for (const [i, head] of heads.entries()) head.visible = i < guards.length;
  }

  /**
   * Chooses the buttons by the city's camp, its holder and its area. Giving up and building apply
   * to famous cities and, on a server that isn't merged, to cities in a `CITY_HUANG` area: there
   * the capital can be built but not given up, and the other cities can be given up but not built.
   */
  private refreshControlButton(): void {
    const { gCityVo: city, isOurs, isCapital } = this;
    const isHeld = city.userId !== NOBODY;
    const map = WarfareMapManager.getInstance();
    const area = map.getMapAreaConfById(map.getMapAreaIdByGridPos(city.posX, city.posY));
    const isInner = !GameManager.getInstance().isMergeServer && area?.type === MapAreaType.CITY_HUANG;
    // A city of another camp keeps this button while a player holds it, because a tap then opens a
    // chat with him. A capital of another camp doesn't.
    this.gBtnControl.visible = isOurs || (isHeld && !isCapital);
    this.gBtnGiveUp.visible = isOurs && (this.famous !== null || (isInner && !isCapital));
    this.gBtnBuild.visible = isOurs && (this.famous !== null || (isInner && isCapital));
    this.gBtnRepair.visible = isOurs && isHeld && !city.isHpFull;
    const buttons = [this.gBtnControl, this.gBtnGiveUp, this.gBtnBuild, this.gBtnRepair];
    spread(buttons, 'horizontalCenter', buttons.every(({ visible }) => visible) ? 138 : 169);

    // A countdown left from an earlier refresh would write over the fixed texts below and could
    // close the window when it ends, so it is stopped before any text is chosen.
    stopCountDown(this.gTxtControl);
    if (!this.gBtnControl.visible) {
      const isUnassailable = isOwnedCapital(city.posX, city.posY, city.campId);
      this.gTxtControl.text = getLanguage(isUnassailable ? TEXT_UNASSAILABLE : TEXT_NOT_OURS);
    } else if (isHeld) {
      // The label has to agree with the branch that `onControlTap` takes for the same `userId`:
      // leaving for the player himself, a chat for someone else.
      this.gBtnControl.textId = city.userId === RoleManager.selfPlayerVo.userId ? TEXT_LEAVE : TEXT_CHAT;
      this.startTimer(city.captureLimitTime);
    } else {
      this.gBtnControl.textId = city.mapState === MapState.RUN_FOR ? TEXT_RUN_FOR : TEXT_REBUILD;
      this.gTxtControl.text = getLanguage(TEXT_NO_MASTER);
    }
  }

  /**
   * Shows the time left until `end` and closes the window when it runs out. `isAhead` is fixed at
   * the start: if the term had already ended by then, the callback does nothing, so the window
   * stays open and no message appears.
   */
  private startTimer(end: number): void {
    const isAhead = end > GameManager.getInstance().clientTime;
    const write = (left: number) =>
      getLanguage(TEXT_TERM, TimeUtil.getTimeStrBySeconds(left, getLanguage(TEXT_TERM_PATTERN), true));
    countDown(this.gTxtControl, end, write, () => {
      if (!isAhead) return;
      this.close();
      Message.say(TEXT_TERM_OVER);
    });
  }

  /**
   * Levy data from the manager takes precedence, and the tile's own `outputAwards` serve only
   * while there is none. An empty `awards` list still counts as data, since `??` replaces only
   * null and undefined.
   */
  private refreshAwardItemList(): void {
    const { posX, posY, outputAwards } = this.gCityVo;
    this.gAwards.swap(priceOf(WarfareManager.getInstance().getLevyData(posX, posY)?.awards ?? outputAwards));
  }

  /**
   * The order of the checks matters: a city without a holder has the id '0', which would otherwise
   * reach the last branch and open a chat with nobody.
   */
  private onControlTap(): void {
    const { userId, mapState } = this.gCityVo;
    if (userId === NOBODY) {
      this.apply(mapState === MapState.RUN_FOR ? RebuildType.RUN_FOR : RebuildType.REBUILD);
      return;
    }
    if (userId === RoleManager.selfPlayerVo.userId) {
      this.closeIfSent(() => this.appDispatcher(EventName.REQUEST_MAP_CITY_EVACUATE, this.place));
      return;
    }
    this.close();
    this.appDispatcher(EventName.PLAYER_PRIVATE_CHAT, userId);
  }

  /**
   * Closes this window before the other one opens. `type` tells that window whether the player
   * applies, rebuilds or repairs.
   */
  private apply(type: number): void {
    this.close();
    this.appDispatcher(EventName.OPEN_RUN_FOR_PANEL, { ...this.place, type });
  }

  /**
   * The position is taken at the tap, so a confirmation that comes later still concerns the city
   * that was asked about, even if the window shows another tile by then. The rights are checked
   * before the question, so a player who may not give up the city isn't asked.
   */
  private onGiveUpTap(): void {
    const { place } = this;
    const reason = whyNotGiveUp();
    const giveUp = () => {
      if (GameManager.getInstance().isMergeServer)
        WarfareController.getInstance().sendFamousCityGiveUp(place.posX, place.posY);
      else this.appDispatcher(EventName.SEND_COUNTRY_CITY_GIVE_UP, place);
    };
    if (reason) Message.show(reason);
    else AlertII.ask(getLanguage(TEXT_ASK_GIVE_UP), giveUp);
  }

  /**
   * Whether the city is a capital decides both the level that the player needs and the window that
   * opens.
   */
  private onBuildTap(): void {
    const reason = whyNotBuild(this.isCapital);
    if (reason) Message.show(reason);
    else if (this.isCapital) this.appDispatcher(EventName.OPEN_CAPITAL_BUILD_PANEL, this.gCityVo);
    else this.appDispatcher(EventName.OPEN_FAMOUS_CITY_BUILD_PANEL, this.gCityVo);
  }
}
