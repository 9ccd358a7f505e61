/*
 * Lets the player choose between a rally, short or long, and a raid on one city, and turns the
 * tapped button into an order. Opening the panel stores the tile, goes back to the short rally and
 * asks for the march time, which arrives later by event and fills both time labels. The prices are
 * redrawn whenever the bag, the player's values or the office's free wars change. A tap checks the
 * price, stores the order through `handOver` and opens the formation window; no tokens are taken
 * here.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { CountryManager } from '#country/nation/CountryManager';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapConst } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { CITYWAR_FIGHT_TYPE, CityWarCost, CityWarParameter, RallyLength } from './warRules';
import { handOver } from './warViews';

const TEXT_NO_TOKENS = 32920;
const TEXT_FREE_WARS = 1000379;
const TEXT_LEVEL = 51000;
const TOKEN = MoneyId.ATTACK_CITY_TOKEN;
const PLATE_MARGIN = 48;

const radio = (isOn: boolean) => (isOn ? 'skin_button_json.skin_button_30_png' : 'skin_button_json.skin_button_31_png');
const tokensHeld = () => BagManager.getInstance().getPropCountByTid(TOKEN);
/**
 * `parameter` is the number of a system parameter, not the price itself. While the office still
 * grants free wars, the icon is hidden and the label tells how many are left. Otherwise it shows
 * tokens held against tokens needed: with 2 held, a price of 3 gives a red 2/3 and a price of 1 a
 * green 2/1.
 */
function showCost(icon: Image, label: Label, parameter: number): void {
  const free = CountryManager.getInstance().offices.freeWarsLeft;
  const [held, needed] = [tokensHeld(), param(parameter)];
  // Without an entry for the token the label shows the numbers alone.
  const name = PropManager.getInstance().getPropConfigData(TOKEN)?.colorName ?? '';
  icon.visible = !free;
  icon.source = iconUrlOf(TOKEN);
  label.htmlText = free
    ? LanguageUtil.getLanguage(TEXT_FREE_WARS, free)
    : `${name} ${HtmlUtil.color(`${held}/${needed}`, held >= needed ? ColorUtil.GREEN_STR : ColorUtil.RED_STR)}`;
}

/** The choice between a rally and a raid on another player's city. */
export class CityWarSelectView extends PopPanel {
  gImgCity: Image;
  gImgPlate: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtPos: Label;
  gFive: Group;
  gImgFive: Image;
  gTen: Group;
  gImgTen: Image;
  gTxtMassTime: Label;
  gImgMassCost: Image;
  gTxtMassCost: Label;
  gBtnMass: SimpleButton;
  gTxtRaidTime: Label;
  gImgRaidCost: Image;
  gTxtRaidCost: Label;
  gBtnRaid: SimpleButton;
  private city: MapVo;
  /**
   * Decides both the price of the rally and the length that the order carries, so the two can't
   * disagree.
   */
  private isLongRally = false;

  constructor() {
    super('skins.cityWarSelectViewSkin', { ...Frame.DIALOG_RISING, showCloseArea: false });
    this.setSubImgTitle(203);
  }

  protected override configUI(): void {
    this.onTap(this.gFive, () => this.chooseLength(false));
    this.onTap(this.gTen, () => this.chooseLength(true));
    this.onTap(this.gBtnRaid, () => this.attack(CITYWAR_FIGHT_TYPE.RAID, CityWarParameter.RAID_COST));
    // Price and length are read at the tap, not when the handler is set up, so the latest choice
    // counts.
    this.onTap(this.gBtnMass, () =>
      this.attack(CITYWAR_FIGHT_TYPE.MASS, this.rallyCost, this.isLongRally ? RallyLength.LONG : RallyLength.SHORT),
    );
  }

  override open(city: MapVo): void {
    // Must be set before the panel opens, because `active` and `showCity` read it.
    this.city = city;
    super.open();
    this.showCity();
    // Clears the time of the city shown before, until the answer to the request below comes in.
    this.showMarchTime('');
    this.chooseLength(false);
    this.appDispatcher(EventName.REQUEST_TARGET_QUEUE_TIME, { targetX: city.posX, targetY: city.posY });
  }

  override active(): void {
    super.active();
    // The key as it was on opening. An update of the tile that changes it closes the panel, since
    // the choice was made for another foe; other updates leave the panel open.
    const { foeKey } = this.city;
    this.listen(this.city, MapVo.MAP_VO_UPDATE, () => this.city.foeKey === foeKey || this.close());
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showCosts);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.POWER_UPDATE, this.showCosts);
    this.listen(EventName.UPDATA_OFFICE_USE_TIMES_INFO, this.showCosts);
    this.listen(EventName.TARGET_QUEUE_TIME_UPDATE, ({ data }) =>
      this.showMarchTime(TimeUtil.getTimeStrBySeconds2(data.time)),
    );
  }

  private get rallyCost(): number {
    return this.isLongRally ? CityWarParameter.LONG_RALLY_COST : CityWarParameter.SHORT_RALLY_COST;
  }

  private showCity(): void {
    const { type, level, camp, mainCitySkin, unionName, userColorName, posX, posY } = this.city;
    this.gImgCity.source = MapConst.getTilePicture(type, level, camp, mainCitySkin)?.source ?? null;
    // The label reads markup, so the union's name is escaped. Without a union the brackets are
    // left out too.
    this.gTxtName.htmlText = `${unionName ? `[${escapeMarkup(unionName)}]` : ''}${userColorName}`;
    // The plate is fitted to the measured name, so this has to come after the text is set.
    this.gImgPlate.width = this.gTxtName.width + PLATE_MARGIN;
    this.gTxtLevel.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    this.gTxtPos.text = StringUtil.getPosStr(posX, posY);
  }

  private showMarchTime(time: string): void {
    this.gTxtMassTime.text = time;
    this.gTxtRaidTime.text = time;
  }

  /**
   * The two pictures work as a pair of radio buttons. The costs are redrawn because `rallyCost`
   * follows the flag set here.
   */
  private chooseLength(isLong: boolean): void {
    this.isLongRally = isLong;
    this.gImgFive.source = radio(!isLong);
    this.gImgTen.source = radio(isLong);
    this.showCosts();
  }

  private showCosts(): void {
    showCost(this.gImgMassCost, this.gTxtMassCost, this.rallyCost);
    showCost(this.gImgRaidCost, this.gTxtRaidCost, CityWarParameter.RAID_COST);
  }

  /**
   * A raid leaves `jjTimeType` at 0, while a rally passes one of the `RallyLength` values.
   */
  private attack(fightType: number, costParameter: number, jjTimeType = 0): void {
    // A free war goes before tokens: while one is left, the tokens held aren't even compared with
    // the price.
    const isFree = CountryManager.getInstance().offices.freeWarsLeft > 0;
    const costNum = param(costParameter);
    if (!isFree && tokensHeld() < costNum) {
      Message.say(TEXT_NO_TOKENS);
      return;
    }
    // An order by right of office names no item and no amount, so those fields keep the defaults
    // of `CityWarParam`.
    const cost = isFree
      ? { costType: CityWarCost.OFFICE }
      : { costType: CityWarCost.TOKENS, costPropsId: TOKEN, costNum };
    // The order has to be stored before the formation window is asked for, as the event itself
    // carries no data.
    handOver(this.city, { fightType, jjTimeType, ...cost });
    this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL);
  }
}
