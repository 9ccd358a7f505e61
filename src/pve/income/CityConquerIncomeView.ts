/*
 * Shows the income gathered so far and lets the player claim it. The figures aren't kept here:
 * each refresh reads them from MapManager, which CityIncomeController fills before it sends
 * UPDATE_LOOP_AWARD_INFO. A timer redraws the clock between those messages and sets off the rising
 * picture while income still gathers. A claim first passes the checks for an empty income and for
 * the token limit, then goes to the controller, and the window closes without waiting for the
 * answer. What active takes, the timer and the pooled picture, deActive must give back.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { listParam } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { pointAt } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { PropManager } from '#items/prop/PropManager';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { isOpen } from '#maincity/hud/hudRules';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { EXPEDITION_TOKEN } from '../campaign/data/constants';
import { MapManager } from '../campaign/data/MapManager';
import { askDespiteTokens } from '../sweep/askDespiteTokens';
import { CityConquerIncomeItem } from './CityConquerIncomeItem';
import { CityExpMovieItem } from './CityExpMovieItem';
import { CityIncomeController } from './CityIncomeController';
import { ExperienceRows } from './ExperienceRows';
import { countOf, EXPERIENCE, experienceIn, fullTime, gatheredTime, lastPassedCity } from './incomeRules';

const TEXT_NO_RECORD = 1000223;
const TEXT_NOTHING = 9021;
const TEXT_CARD_BONUS = 1000841;
const TEXT_ACTIVATED = 65541;
const TEXT_GATHERING = 7212201;
const TEXT_FULL = 7212202;
const TEXT_NO_CITY = 7212203;
const PARAM_CARD_BONUS = 874;
const SECOND_IN_TICKS = 2;
/** Opens the window without the button for the details. */
const CLAIM_ONLY = 0;
/**
 * The default kind. Any kind other than CLAIM_ONLY leaves both buttons visible.
 */
const SELECT_GENERAL = 1;

const text = LanguageUtil.getLanguage;
const green = (words: string) => HtmlUtil.color(words, ColorUtil.GREEN_STR);

/** The window with the income of the conquered cities since the last claim. */
export class CityConquerIncomeView extends PopPanel {
  gImgBanner: Image;
  gSpring: Group;
  gTime: ImageFront;
  gTxtState: Label;
  gExperience: Group;
  gTxtNoExperience: Label;
  gNoItems: Group;
  gWeekCard: Group;
  gCardOffer: Group;
  gTxtCardBonus: Label;
  gBtnDetails: SimpleButton;
  gBtnGet: SimpleButton;
  private gRows: ExperienceRows;
  private gScroller: LumScroller;
  private gRising: CityExpMovieItem | null;

  constructor() {
    super('skins.cityConquerIncomeViewSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(72122);
  }

  protected override configUI(): void {
    this.gRows = new ExperienceRows(this.gExperience, { width: 264, iconSize: 44, valueX: 164, named: true });
    this.gScroller = this.addChild(new LumScroller(CityConquerIncomeItem, 550, 176, 0, 10));
    this.gScroller.position.set(19, 476);
    this.onTap(this.gBtnGet, this.onGetTouchTapHandler);
    this.onTap(this.gBtnDetails, () => CityIncomeController.getInstance().openCityIncomeDetailsView());
    // The window closes before the event goes out, so the welfare hall doesn't open on top of it.
    this.onTap(this.gWeekCard, () => {
      this.close();
      this.appDispatcher(EventName.OPEN_WELFARE_HALL, CampaignType.LUXURIOUS_WEEK_CARD);
    });
  }

  override open(kind = SELECT_GENERAL): void {
    this.gBtnDetails.visible = kind !== CLAIM_ONLY;
    // Without the button for the details, the claim button moves from 314 to 194.
    this.gBtnGet.x = kind === CLAIM_ONLY ? 194 : 314;
    super.open();
    this.updateView();
    this.guide();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_LOOP_AWARD_INFO, this.updateView);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.gImgBanner.loadByURL(UrlManager.getCityIncomeBg2Url());
    // The picture is borrowed from a pool shared by all its users, so it has to be returned in
    // deActive.
    this.gRising = this.gSpring.addChild(CityExpMovieItem.getCityExpMovieItem());
    Timer.add(SECOND_IN_TICKS, 0, this, this.tick);
  }

  override deActive(): void {
    super.deActive();
    // The timer is removed with the same owner and method with which it was added.
    Timer.remove(this, this.tick);
    this.gScroller.updateData([], true);
    this.gRising?.reset();
    // The reference is dropped because the picture now belongs to the pool again. Keeping it could
    // move a picture that another view has taken, or give it back twice.
    this.gRising = null;
  }

  /**
   * Draws everything anew from the manager. The part about the week card comes first because it
   * doesn't depend on the income and must also be right when there is no record yet. In that case
   * a message is shown and the rest stays as it was.
   */
  updateView(): void {
    this.showWeekCard();
    if (!MapManager.getInstance().getLoopAwardInfo()) {
      Message.say(TEXT_NO_RECORD);
      return;
    }
    const experience = experienceIn(this.awards);
    this.gRows.show(experience);
    this.gTxtNoExperience.visible = !experience.length;

    const colour = ({ tid }: ComPropNumVo) => PropManager.getInstance().getPropConfigData(tid)?.color ?? 0;
    // The filter makes a new array, so neither the sort here nor the splice below touches the list
    // in MapManager. Items with a higher colour come first, and an item without configuration
    // counts as colour 0.
    const items = this.awards.filter(({ tid }) => !EXPERIENCE.includes(tid)).sort((a, b) => colour(b) - colour(a));
    const rows: ComPropNumVo[][] = [];
    // Cuts the items into rows of four by taking them from the front until none are left: nine
    // items give rows of 4, 4 and 1.
    while (items.length) rows.push(items.splice(0, CityConquerIncomeItem.PLACES));
    this.gScroller.updateData(rows);
    this.gNoItems.visible = !rows.length;
    this.showTime();
  }

  /**
   * Runs for a tap on the button and for the step of the guide, so both go through the same
   * checks.
   */
  onGetTouchTapHandler(): void {
    if (!this.awards.length) {
      Message.say(TEXT_NOTHING);
      return;
    }
    const claim = () => {
      CityIncomeController.getInstance().sendLoopAwardGetCMD();
      this.close();
    };
    // With 100 tokens held, 20 in the income and a limit of 110, the sum of 120 is above the limit
    // and the player is asked first. With 10 in the income the sum is exactly 110 and the claim
    // goes out at once.
    const held = BagManager.getInstance().getPropCountByTid(EXPEDITION_TOKEN);
    const city = lastPassedCity();
    const limit = city?.expeditionMax ?? 0;
    // A city may have no limit, but before the first city is taken the limit is 0.
    const isLimited = !city || limit > 0;
    if (isLimited && held + countOf(this.awards, EXPEDITION_TOKEN) > limit) askDespiteTokens(held, limit, claim);
    else claim();
  }

  /**
   * Gives an empty list while there is no record, so callers can filter and count without a check.
   * Otherwise it is the manager's own list and mustn't be changed.
   */
  private get awards(): readonly ComPropNumVo[] {
    return MapManager.getInstance().getLoopAwardInfo()?.awardlist ?? [];
  }

  private tick(): void {
    if (!MapManager.getInstance().getLoopAwardInfo()) return;
    this.showTime();
    const seconds = gatheredTime();
    // A movie lasts one second, and the even seconds leave a pause of a second between two of
    // them. Nothing rises without a city or once the income is full.
    if (lastPassedCity() && seconds < fullTime() && seconds % 2 === 0) this.gRising?.playMovie();
  }

  private showTime(): void {
    const seconds = gatheredTime();
    // The picture font gets underscores in place of colons, so 04:48:00 is passed as 04_48_00.
    this.gTime.setText(TimeUtil.getTimeStrBySeconds5(seconds).replace(/:/g, '_'), 'green_style1');
    const state = seconds < fullTime() ? TEXT_GATHERING : TEXT_FULL;
    // A missing city takes precedence over both other states, even if the time is full.
    this.gTxtState.text = text(lastPassedCity() ? state : TEXT_NO_CITY, TimeUtil.getTimeStrBySeconds5(fullTime()));
  }

  private showWeekCard(): void {
    const isHeld = hudQuestions.holdsCard(CampaignType.LUXURIOUS_WEEK_CARD);
    // The answer has three values: null hides the whole part, false offers the card, and true
    // shows its bonuses.
    this.gWeekCard.visible = isHeld !== null && isOpen(SystemIconID.WELFARE_ICON);
    this.gCardOffer.visible = !isHeld;
    const pairs = listParam<number[]>(PARAM_CARD_BONUS);
    // The second number of each pair is in hundredths of a percent, so 2000 gives +20%. A missing
    // pair gives +0% instead of an error.
    const bonuses = [0, 1].map((at) => green(`+${Math.floor((pairs[at]?.[1] ?? 0) / 100)}%`));
    this.gTxtCardBonus.htmlText = isHeld ? text(TEXT_CARD_BONUS, green(text(TEXT_ACTIVATED)), ...bonuses) : '';
  }

  private guide(): void {
    pointAt(this.gBtnGet, [['CITY_CONQUER_INCOME', 4]], () => this.onGetTouchTapHandler());
  }
}
