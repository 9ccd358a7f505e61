/*
 * Draws one city of the nation's list and turns taps into events or a jump to the map. `drawRow`
 * writes the city's facts and then picks the buttons by owner, state and master. The tap handlers
 * look into `data` only when they run, so they act on the city that the row holds at that moment.
 * Taking, leaving or repairing a city isn't carried out here; the row only asks for it.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { hasSent } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { MapState } from '#warmap/tile/MapConst';
import type { CountryCityVo } from '../nation/CountryCityVo';
import type { AmountBar } from './AmountBar';
import { emblemOf, isOwnedCapital, showCityPicture } from './cityLooks';
import { RebuildType } from './cityRecords';
import { spread } from './spread';

const TEXT_NO_MASTER = 32523;
const TEXT_TAKE = 32538;
const TEXT_LEAVE = 32539;

export interface ListedCity {
  readonly city: CountryCityVo;
  /** True if the player's nation holds the city. Only then some of the row's buttons are available. */
  readonly isOwn: boolean;
}

/** The row of a city in the nation's list. */
export class CountryCityItem extends BaseItemRenderer<ListedCity> {
  gGroupCity: Group;
  gImgCity: Image;
  gImgCamp: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtPos: Label;
  gTxtMaster: Label;
  gTxtFight: Label;
  gTroops: AmountBar;
  gDefence: AmountBar;
  gBtnRepair: SimpleButton;
  gBtnLevy: SimpleButton;
  gBtnRunFor: SimpleButton;
  gBtnMaster: SimpleButton;
  gBtnGoTo: SimpleButton;

  constructor() {
    super('skins.countryCityItem');
  }

  /**
   * Renames the city's coordinates to the field names that the events expect.
   */
  private get place(): { posX: number; posY: number } {
    return { posX: this.data.city.cityX, posY: this.data.city.cityY };
  }

  private get isMaster(): boolean {
    return this.data.city.masterId === RoleManager.selfPlayerVo.userId;
  }

  protected override configUI(): void {
    this.onTap(this.gGroupCity, this.showDetails);
    this.onTap(this.gBtnLevy, () => this.appDispatcher(EventName.OPEN_LEVY_PANEL, this.place));
    this.onTap(this.gBtnRunFor, () => this.applyOnMap(RebuildType.RUN_FOR));
    this.onTap(this.gBtnRepair, () => this.applyOnMap(RebuildType.REPAIR));
    // One button with two meanings. `refreshControlButton` picks its text and picture by the same
    // `isMaster`, so both places have to change together.
    this.onTap(this.gBtnMaster, () => (this.isMaster ? this.leave() : this.applyOnMap(RebuildType.REBUILD)));
    this.onTap(this.gBtnGoTo, this.goTo);
  }

  protected override drawRow(listed: ListedCity): void {
    this.refreshCityInfo(listed.city);
    this.refreshControlButton(listed);
  }

  private refreshCityInfo(city: CountryCityVo): void {
    const { cityX, cityY, campId } = city;
    showCityPicture(this.gImgCity, city.cityType, city.cityLV, campId);
    this.gImgCamp.source = emblemOf(campId);
    this.gTxtName.text = city.cityName;
    // An owned capital shows the level that the nation has built up; other cities, and a capital
    // without an owner, show their `cityLV`.
    this.gTxtLevel.text = `Lv.${isOwnedCapital(cityX, cityY, campId) ? city.capitalLevel : city.cityLV}`;
    this.gTxtPos.text = StringUtil.getPosStr(cityX, cityY);
    this.gTxtMaster.text = city.cityHost || LanguageUtil.getLanguage(TEXT_NO_MASTER);
    this.gTxtFight.text = `${city.soldierFight}`;
    this.gTroops.show(city.defenseSoldierNum, city.maxDefenseSoldierNum);
    this.gDefence.show(city.countryWarDefense, city.maxCountryWarDefense);
  }

  private refreshControlButton({ city, isOwn }: ListedCity): void {
    // Splits the nation's own cities in two: those open for applications show the button for
    // applying, and the settled ones may show repair or master instead. An own city open for
    // applications thus has levy and apply, while a foreign city has only the button that leads to
    // it.
    const isSettled = isOwn && city.cityState !== MapState.RUN_FOR;
    this.gBtnGoTo.visible = !isOwn;
    this.gBtnLevy.visible = isOwn;
    // The mark tells that a levy can be collected; foreign cities aren't even asked about.
    this.gBtnLevy.marked = isOwn && WarfareManager.getInstance().checkCityCanBeLevied(city.cityX, city.cityY);
    this.gBtnRunFor.visible = isOwn && !isSettled;
    // Repair needs a master in office and troops below their full number.
    this.gBtnRepair.visible = isSettled && city.hasMaster > 0 && !city.isSoldierNumFull;
    // Offered if the post is vacant, to take it, or if the player holds it, to leave it. Under
    // another master the button is hidden.
    this.gBtnMaster.visible = isSettled && (!city.hasMaster || this.isMaster);
    this.gBtnMaster.textId = this.isMaster ? TEXT_LEAVE : TEXT_TAKE;
    this.gBtnMaster.source = `skin_button_json.skin_button_${this.isMaster ? 40 : 39}_png`;
    spread([this.gBtnRepair, this.gBtnLevy, this.gBtnRunFor, this.gBtnMaster, this.gBtnGoTo], 'verticalCenter', 60);
  }

  private showDetails(): void {
    const { posX, posY } = this.place;
    this.appDispatcher(EventName.REQUEST_CITY_DETAIL, { posX, posY, hideControl: true });
  }

  /**
   * `CountryCityController` keeps this application while the map opens and shows the window for it
   * afterwards.
   */
  private applyOnMap(type: number): void {
    this.appDispatcher(EventName.GO_TO_RUN_FOR, { ...this.place, type });
  }

  private leave(): void {
    const { place } = this;
    // The windows close only if `hasSent` returns true; otherwise the list stays open for another
    // try.
    if (hasSent(() => this.appDispatcher(EventName.REQUEST_MAP_CITY_EVACUATE, place))) PopPanelManager.closeAll();
  }

  private goTo(): void {
    // Read before the windows close, so that the jump doesn't depend on the row's data afterwards.
    const { posX, posY } = this.place;
    PopPanelManager.closeAll();
    HandlerUtil.doHandler(HandlerType.OPEN_WORLDWAR, [posX, posY]);
  }
}
