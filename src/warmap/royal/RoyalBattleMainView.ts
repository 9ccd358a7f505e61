/*
 * Shows the running battle and lets the player pick a city to attack or defend. Opening the view
 * draws what RoyalBattleManager already holds, then asks for the city list and for each city, and
 * the replies come back as manager events that redraw one part each. A tap on a city passes
 * several checks before the tile is fetched and the army panel opens. The view closes itself when
 * the battle ends, whether its own countdown or a server update tells it first.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../army/WarfareManager';
import { withTile } from '../store/withTile';
import { showActivityTime } from './activityTime';
import { JoinBattleItemView } from './JoinBattleItemView';
import type { RoyalBattleCityVo } from './RoyalBattleCityVo';
import { RoyalBattleManager } from './RoyalBattleManager';
import { TEXT_NOT_RUNNING, TEXT_OWN_CITY_FIRST } from './texts';

const { getLanguage } = LanguageUtil;
const TITLE = 7610001;
const TEXT_FIGHTING = 66080;
const TEXT_TOO_LATE = 65733;
const TEXT_NEXT_FIGHT = 7610002;
/**
 * Being constant, the list also yields the type Camp, from which the names of the numbered skin
 * parts are built.
 */
const CAMPS = [1, 2, 3] as const;
/** The places of the cities, from city 1. */
const PLACES = [
  [179, 212],
  [350, 750],
  [8, 750],
  [179, 510],
] as const;

type Camp = (typeof CAMPS)[number];
/**
 * The skin parts that are reached by a computed name. Arrows are optional, because a camp needn't
 * have one to each city.
 */
type CampParts = Record<`gScore_${Camp}`, Label> &
  Record<`gImgFlag${Camp}`, Image> &
  Record<`gGroupOwn${Camp}`, Group> &
  Partial<Record<`gImgArrow${number}`, Image>>;

/** The field of the royal battle: its clocks, the camps' scores, and the four cities to send an army to. */
export class RoyalBattleMainView extends PopPanel {
  gImgBg: Image;
  gGroupCities: Group;
  gTxtActivityTime: Label;
  gTxtNextTime: Label;
  gTxtFighting: Label;
  gBtnReachAward: SimpleButton;
  gBtnLobby: SimpleButton;
  private readonly gManager = RoyalBattleManager.getInstance();
  private readonly gItemList: JoinBattleItemView[];
  /**
   * Whether the last activity update found the battle running. Without it, a battle that has ended
   * couldn't be told from one that hasn't begun.
   */
  private wasRunning = false;

  constructor() {
    super('skins.royalBattleMainView', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
    this.gImgBg.loadByURL(UrlManager.getRoyalBattleMainBg());
    this.gItemList = PLACES.map(([x, y], at) => {
      const item = this.gGroupCities.addChild(new JoinBattleItemView());
      // The position in PLACES plus one is the city's id, the same key as in royalBattleList.
      item.campId = at + 1;
      item.position.set(x, y);
      // The city is read at the tap, as the items are filled later by showCities. It may still be
      // null then.
      this.onTap(item, () => this.onItemTouchHandler(item.royalBattleVo));
      return item;
    });
    this.onTap(this.gBtnReachAward, () => this.appDispatcher(EventName.OPEN_ROYAL_REACH_AWARD_PANEL));
    this.onTap(this.gBtnLobby, () => this.appDispatcher(EventName.OPEN_ROYAL_BATTLE_PANEL));
  }

  override active(): void {
    super.active();
    const royal = this.gManager;
    this.listen(EventName.WAR_ACTIVITY_UPDATE, this.onActivityUpdateHandler);
    this.listen(EventName.UPDATE_ROYAL_AWARD_VIEW, this.showDots);
    this.listen(royal, EventName.UPDATE_ROYAL_CITY_CAMP_SCORES, this.showScores);
    this.listen(royal, EventName.UPDATE_ROYAL_CITY_BATTLE_TIME, this.addNextBattleTimer);
    this.listen(royal, EventName.UPDATE_ROYAL_CITY_CAMP_DATA, this.showCities);
    // Must be reset before the handler runs. If it were still true from an earlier opening, a view
    // opened between battles would close at once.
    this.wasRunning = false;
    this.onActivityUpdateHandler();
    this.showScores();
    this.showDots();
    // The requests go out last, when the listeners for their answers are in place.
    this.appDispatcher(EventName.REQUEST_ROYAL_LIST);
    for (let id = 1; id <= PLACES.length; id++) this.appDispatcher(EventName.REQUEST_ROYAL_CITY_DATA, id);
  }

  /**
   * The same object under a type that knows the numbered parts, so that computed names can be
   * checked.
   */
  private get parts(): CampParts {
    return this as this & CampParts;
  }

  private onActivityUpdateHandler(): void {
    const isRunning = this.gManager.isStartRoyalBattle();
    // The server may report the battle's end before the countdown has run out.
    if (this.wasRunning && !isRunning) {
      // Returns at once, so no clocks are started on a view that is closing.
      this.end();
      return;
    }
    this.wasRunning = isRunning;
    showActivityTime(this.gTxtActivityTime, () => this.end());
    this.addNextBattleTimer();
    this.showCities();
  }

  private end(): void {
    Message.say(TEXT_EVENT_OVER);
    this.close();
  }

  /**
   * Shows either the countdown to the next fight or a notice. It runs again at each new battle
   * time and each activity update, so it must cope with a countdown already under way.
   */
  private addNextBattleTimer(): void {
    const { gManager: royal, gTxtNextTime, gTxtFighting } = this;
    const isRunning = royal.isStartRoyalBattle();
    const showNotice = () => {
      gTxtNextTime.text = '';
      gTxtFighting.text = getLanguage(isRunning ? TEXT_FIGHTING : TEXT_NOT_RUNNING);
      // Between battles this line is hidden, since the line above says the same.
      gTxtFighting.visible = isRunning || !!royal.activityVo?.isReady;
    };
    // An earlier countdown would otherwise go on writing to the label, even after the notice has
    // emptied it.
    stopCountDown(gTxtNextTime);
    gTxtFighting.visible = false;
    // Before the server has sent a time, nextBattleTime is 0 and so is leftTime, which leads to
    // the notice as well.
    if (royal.activityVo?.isReady || royal.leftTime <= 0) showNotice();
    else {
      const write = (seconds: number) => getLanguage(TEXT_NEXT_FIGHT, TimeUtil.getTimeStrBySeconds(seconds));
      countDown(gTxtNextTime, royal.nextBattleTime, write, showNotice);
    }
  }

  private showScores(): void {
    // The rank message gives all known cities the same scores, so the first city can speak for
    // all. With no city yet, the camps show 0.
    const scores = [...this.gManager.royalBattleList.values()][0]?.campScores ?? [];
    // Merged servers have flags of their own.
    const flag = GameManager.getInstance().isMergeServer
      ? (camp: Camp) => `campIcon4_json.merge_cityFlag_${camp}_png`
      : (camp: Camp) => `flagIcon1_json.warFlag_${camp}_png`;
    for (const camp of CAMPS) {
      this.parts[`gImgFlag${camp}`].source = flag(camp);
      this.parts[`gScore_${camp}`].text = `${scores.find(({ campId }) => campId.value === camp)?.score ?? 0}`;
    }
  }

  private showCities(): void {
    this.gItemList.forEach((item, at) => {
      const city = this.gManager.royalBattleList.get(at + 1);
      // A city stays hidden until the manager has a record of it.
      item.visible = !!city;
      if (city) item.updateView(city);
    });
    this.updateMyCampFlag();
  }

  private updateMyCampFlag(): void {
    const { gManager: royal, parts } = this;
    const { campid } = RoleManager.selfPlayerVo;
    // Marks the player's own camp and hides the mark of the other two.
    for (const camp of CAMPS) parts[`gGroupOwn${camp}`].visible = camp === campid;
    for (let city = 1; city <= PLACES.length; city++) {
      // The tens are the camp and the units the city, so gImgArrow23 leads from camp 2 to city 3.
      // Pairs without an arrow in the skin are passed over. Arrows of other camps aren't touched.
      const arrow = parts[`gImgArrow${10 * campid + city}`];
      if (arrow) arrow.source = royal.getImgCampArrowUrl(campid, city, royal.myCampCityIsOccupied);
    }
  }

  private showDots(): void {
    this.gBtnReachAward.marked = this.gManager.getPersonOrCountryAwardBubbleState();
    this.gBtnLobby.marked = this.gManager.getDayAwardsBubbleState();
  }

  private onItemTouchHandler(city: RoyalBattleCityVo | null): void {
    if (!city) return;
    const { myCampCityIsOccupied, isFightTimeNotEnough } = this.gManager;
    // The camp's own city is exempt, or a camp that lost it could never win it back. If camp 2
    // doesn't hold city 2, its players may go to city 2 but not to city 3.
    if (city.id !== RoleManager.selfPlayerVo.campid && !myCampCityIsOccupied) {
      Message.say(TEXT_OWN_CITY_FIRST);
    } else if (isFightTimeNotEnough) Message.say(TEXT_TOO_LATE);
    else this.openMapEmbattlePanel(city);
  }

  private openMapEmbattlePanel({ posX: x, posY: y }: RoyalBattleCityVo): void {
    // The time check before this is false when no battle is running, so that case is caught here.
    if (!this.gManager.isStartRoyalBattle()) {
      Message.say(TEXT_NOT_RUNNING);
      return;
    }
    withTile({ x, y }, (tile) => {
      // The tile arrives through a callback, and by then the player may have closed this view or
      // opened another over it.
      if (!this.isOnTop) return;
      // The target is set before the event, so it is in place when the embattle panel opens.
      WarfareManager.getInstance().targetMapVo = tile;
      this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL);
    });
  }
}
