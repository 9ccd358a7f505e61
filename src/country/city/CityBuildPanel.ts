/*
 * Lets the player add a build to a city, for gold or for free, and shows the level, progress and
 * price. The base class stores only the tapped city, in `gVo`; the rest is derived afresh from the
 * managers through `works`, whose figures come from the subclasses, as do the request and the
 * events. `showPanel` has to set `gVo` before `works` is read. After that, news about the nation,
 * the build counts or the player's gold redraws the window, and so does the end of the countdown.
 */
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import type { MapCheckVo } from '#warmap/tile/MapCheckVo';
import type { CountryCityVo } from '../nation/CountryCityVo';
import { CountryManager } from '../nation/CountryManager';
import type { AmountBar } from './AmountBar';
import { showCityPicture } from './cityLooks';
import {
  C_CAPITAL_BUILD,
  C_FAMOUS_CITY_BUILD,
  type CityResultMsg,
  M_CAPITAL_BUILD,
  M_FAMOUS_CITY_BUILD,
} from './messages';
import type { PriceLine } from './PriceLine';

const TITLES = { FAMOUS: 321, CAPITAL: 7609003 };
const TEXT_AT_TOP = 30486;
const TEXT_NEXT_FREE = 30490;
const TEXT_BUILT = 30491;
const TEXT_FREE = 30515;
const TEXT_BUILD = 65833;
const PARAM_CAPITAL_GOLD = 7609001;

/**
 * Called without `LanguageUtil` as its `this`, so the method mustn't rely on one.
 */
const { getLanguage } = LanguageUtil;
/**
 * An error code of 0 is no refusal. Success is recognised by the `built` event that `build` waits
 * for, not by this message.
 */
const isRefusal = ({ errorCode }: CityResultMsg) => errorCode > 0;

/** The state of a city's construction, and what the next build takes. */
interface Works {
  readonly level: number;
  readonly progress: number;
  readonly row: { readonly needProgress: number; readonly perProgress: number } | null;
  readonly isAtTop: boolean;
  /** 0 if a build is free. */
  readonly gold: number;
  readonly nextFreeTime: number;
}

/** The base for windows in which the members of a nation build up one of its cities together. */
abstract class CityBuildPanel extends PopPanel {
  gImgCity: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtChange: Label;
  gTxtFreeTime: Label;
  gProgress: AmountBar;
  gPrice: PriceLine;
  gBtnBuild: SimpleButton;
  protected gVo: MapCheckVo;

  constructor(title: number) {
    super('skins.famousCityBuildPanel', Frame.DIALOG);
    this.setSubImgTitle(title);
  }

  protected abstract worksOf(city: CountryCityVo | null): Works;
  protected abstract ask(): Attempt;
  protected abstract get events(): {
    readonly built: 'FAMOUS_CITY_BUILD_SUCCESS' | 'CAPITAL_BUILD_SUCCESS';
    readonly closed: Signal;
  };

  private get works(): Works {
    // Looked up by position at each reading, so the window follows the current record. For a null
    // city, the subclasses fall back to level 0 and progress 0.
    return this.worksOf(CountryManager.getInstance().cities.at(this.gVo.posX, this.gVo.posY));
  }

  protected override configUI(): void {
    this.onTap(this.gBtnBuild, this.build);
  }

  showPanel(city: MapCheckVo): void {
    // Comes before `open`, because the event handlers reach `gVo` through `works`.
    this.gVo = city;
    this.open();
    showCityPicture(this.gImgCity, city.type, city.level, city.campId);
    this.gTxtName.text = city.mapName;
    this.updateView();
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(EventName.UPDATA_COUNTRY_VIEW, this.updateView);
    this.listenPerFrame(EventName.CITY_BUILD_COUNTS_UPDATE, this.updateView);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.JIN_BI_CHANGE, this.updateView);
  }

  override deActive(): void {
    super.deActive();
    GameDispatcher.send(this.events.closed);
  }

  private updateView(): void {
    const { level, progress, row, isAtTop, gold, nextFreeTime } = this.works;
    this.gTxtLevel.text = `Lv.${level}`;
    this.gTxtChange.text = isAtTop ? getLanguage(TEXT_AT_TOP) : `Lv.${level}  →  Lv.${level + 1}`;
    // At the top there is nothing left to count, so 1 of 1 fills the bar and the empty words hide
    // the numbers.
    if (isAtTop) this.gProgress.show(1, 1, '');
    else this.gProgress.show(progress, row?.needProgress ?? 0);
    this.gPrice.visible = gold > 0 && !isAtTop;
    this.gPrice.show([{ tid: MoneyId.GOLD_COIN, count: gold }]);
    this.gBtnBuild.textId = gold || isAtTop ? TEXT_BUILD : TEXT_FREE;
    this.gBtnBuild.enabled = !isAtTop;
    this.gBtnBuild.isFree = !gold;
    // This method runs again with each update, so the earlier countdown ends first; otherwise it
    // would go on even when the label is now to be hidden.
    stopCountDown(this.gTxtFreeTime);
    this.gTxtFreeTime.visible = nextFreeTime > GameManager.getInstance().clientTime;
    const write = (left: number) => getLanguage(TEXT_NEXT_FREE, TimeUtil.getTimeStrBySeconds(left));
    // When the time is up, the whole view is drawn again, because the price and the button's text
    // may change along with the label.
    if (this.gTxtFreeTime.visible) countDown(this.gTxtFreeTime, nextFreeTime, write, () => this.updateView());
  }

  private build(): void {
    // Read again at the tap, so that the payment check uses the price that holds now and not the
    // one last drawn.
    const { isAtTop, gold, row } = this.works;
    // Copied now, because `showPanel` may put another city into `gVo` before the answer arrives.
    const { posX, posY } = this.gVo;
    if (isAtTop) Message.say(TEXT_AT_TOP);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: gold }])) {
      // Only a success at this position counts. The progress that is announced comes from the row
      // that was valid at the tap, even if the build has raised the level since.
      this.ask()
        .until(this.events.built, ({ data: { x, y } }) => x === posX && y === posY)
        .done(() => Message.say(TEXT_BUILT, row?.perProgress ?? 0));
    }
  }
}

export class FamousCityBuildPanel extends CityBuildPanel {
  constructor() {
    super(TITLES.FAMOUS);
  }

  protected get events() {
    return { built: EventName.FAMOUS_CITY_BUILD_SUCCESS, closed: EventName.FAMOUS_CITY_BUILD_PANEL_CLOSE };
  }

  protected worksOf(city: CountryCityVo | null): Works {
    const warfare = WarfareManager.getInstance();
    const { famousCityLevel: level = 0, famousCityExp: progress = 0 } = city ?? {};
    const row = warfare.getFamousCityLvlUpCfgVo(level);
    const isFree = warfare.famousFreeCount > 0;
    // Each build already bought makes the next one dearer: a `priceBegin` of 100 and a `priceAdd`
    // of 50 give 200 after two purchases. A missing row also yields 0, which would pass for a free
    // build if `isAtTop` didn't lock the button in that case.
    const gold = row && !isFree ? row.priceBegin + row.priceAdd * warfare.famousBuyCount : 0;
    return {
      level,
      progress,
      row,
      gold,
      // Without a row for the level, nobody knows the price.
      isAtTop: level >= warfare.maxFamousCityLvlUpLv || (!row && !isFree),
      nextFreeTime: warfare.famousNextFreeTime,
    };
  }

  protected ask(): Attempt {
    return attempt(C_FAMOUS_CITY_BUILD, { posX: this.gVo.posX, posY: this.gVo.posY }).unless(
      M_FAMOUS_CITY_BUILD,
      isRefusal,
    );
  }
}

export class CapitalBuildPanel extends CityBuildPanel {
  constructor() {
    super(TITLES.CAPITAL);
  }

  protected get events() {
    return { built: EventName.CAPITAL_BUILD_SUCCESS, closed: EventName.CAPITAL_BUILD_PANEL_CLOSE };
  }

  protected worksOf(city: CountryCityVo | null): Works {
    const warfare = WarfareManager.getInstance();
    const { capitalLevel: level = 0, capitalExp: progress = 0 } = city ?? {};
    // The price grows by the same step each time: with a parameter of 20, the builds cost 20, 40
    // and 60. Free builds are used up first.
    const gold = warfare.capitalFreeCount > 0 ? 0 : param(PARAM_CAPITAL_GOLD) * (warfare.capitalBuyCount + 1);
    // A capital is at its top when no row exists for the next level, whereas famous cities are
    // measured against a fixed highest level.
    const isAtTop = !warfare.getCapitalLvlUpCfgVo(level + 1);
    // A time of 0 is never later than the clock, so the capital's window shows no countdown.
    return { level, progress, gold, isAtTop, row: warfare.getCapitalLvlUpCfgVo(level), nextFreeTime: 0 };
  }

  protected ask(): Attempt {
    return attempt(C_CAPITAL_BUILD, { posX: this.gVo.posX, posY: this.gVo.posY }).unless(M_CAPITAL_BUILD, isRefusal);
  }
}
