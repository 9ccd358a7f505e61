/*
 * Lets the player choose a kind of tile and a level, then sends a search or a sweep. Taps on a
 * card and calls of `showPanel` both lead to `setPointRes`, which sets the current card and passes
 * on to `refreshLevelProgress`, where the level is corrected, remembered and shown. `search` and
 * `sweep` read only that corrected level. The drawer slides by its pivot, and closing is announced
 * on the bus once it is out of sight.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { HSlider } from '#engine/ui/HSlider';
import { drawWhenWhole } from '#engine/ui/pictures';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { WarfareMapController } from '../control/WarfareMapController';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { type LevelWindow, monsterLimit, monsterWindow, whyTooStrong } from './monsterLevels';
import { SearchPointResItemView } from './SearchPointResItemView';

const TEXT_SWEEP_SEVERAL = 1000846;
const TEXT_SWEEP_UP_TO = 1000847;
const TEXT_SWEEP_NEEDS_VIP = 1000849;
const TEXT_SWEEP_UNBEATEN = 1000850;
const TEXT_NO_POWER = 3005;
const PARAM_SWEEP_VIP = 901;
const PARAM_SWEEP_COUNT = 902;
const HEIGHT = 380;
const SLIDE_TIME = 250;
const ALL_MONSTER_LEVELS = Array.from({ length: 20 }, (_, index) => index + 1);

const store = () => WarfareMapManager.getInstance();

/** The drawer in which the player looks for a tile by kind and level, and sweeps monsters that he has beaten. */
export class SearchPointResPanel extends StageView {
  gSheet: Group;
  gDrawer: Group;
  gCards: Group;
  gTxtTip: Label;
  gSlider: HSlider & { gTxtLevel: Label };
  gTxtLevels: Label;
  gBtnMinus: SimpleButton;
  gBtnPlus: SimpleButton;
  gBtnSearch: SimpleButton;
  gSweep: Group;
  gTxtSweep: Label;
  gBtnSweepOne: SimpleButton;
  gBtnSweepSeveral: SimpleButton;
  private cards: SearchPointResItemView[];
  /**
   * Unset until the first `showPanel`, which uses this to recognise the first opening. The getters
   * below read it without a check.
   */
  private card: SearchPointResItemView;
  private level: number;
  /** The level that was last chosen for each kind. */
  private levels: Map<number, number>;

  constructor() {
    super('skins.searchPointResPanel');
  }

  protected override configUI(): void {
    this.levels = new Map();
    // Keeps the order of `pointResArray`, since `showPanel` picks a card by an index from the
    // store.
    this.cards = store().pointResArray.map((kind) => this.gCards.addChild(new SearchPointResItemView(kind)));
    for (const card of this.cards) {
      card.addEventListener(SearchPointResItemView.SELECT_POINT_RES, () => this.setPointRes(card.resType));
    }
    // During a drag only the texts follow. The level is checked and stored at the end of the
    // change, so no warning appears on the way.
    this.gSlider.addEventListener(EngineEvent.CHANGE, () => this.showLevel(this.gSlider.pendingValue));
    this.gSlider.addEventListener(EngineEvent.CHANGE_END, () => this.refreshLevelProgress(this.gSlider.value));
    this.gSheet.addEventListener(EngineTouchEvent.TOUCH_TAP, this.slideOut, this);
    this.onTap(this.gBtnMinus, () => this.refreshLevelProgress(this.level - 1));
    this.onTap(this.gBtnPlus, () => this.refreshLevelProgress(this.level + 1));
    this.onTap(this.gBtnSearch, this.search);
    this.onTap(this.gBtnSweepOne, () => this.sweep(1));
    this.onTap(this.gBtnSweepSeveral, () => this.sweep(param(PARAM_SWEEP_COUNT)));
  }

  /** Opens the search below all windows, since it stays open while the windows of a found tile are shown. */
  showPanel({ type, lv }: { type?: number; lv?: number } = {}): void {
    LayerManager.popLayer.addChildAt(this, 0);
    // An index without a card falls back to the card chosen last, and on the first opening to the
    // first card.
    const card = this.cards[store().getSearchPointResIndex(type)] ?? this.card ?? this.cards[0];
    // Has to be worked out before `setPointRes` sets the card. Only a first opening on monsters
    // starts at the strongest one allowed; later ones use the remembered level, and a given `lv`
    // goes before both.
    const beginsWithMonsters = !this.card && card.resType === MapType.MONSTER;
    this.setPointRes(card.resType, lv ?? (beginsWithMonsters ? monsterLimit() : undefined));
    stopTweens(this.gDrawer.pivot);
    // A negative pivot draws the drawer lower, so it starts 380 below its place and rises as the
    // pivot goes to 0.
    this.gDrawer.pivot.y = -HEIGHT;
    drawWhenWhole(this, () => this.slide(0, () => this.guide()));
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gDrawer.pivot);
    store().clearPointResPositionArray();
  }

  setPointRes(type: number, level?: number): void {
    // Must come first, because the level window and the remembered level both depend on the
    // current card. An unknown type leaves the card as it was.
    this.card = this.cards.find(({ resType }) => resType === type) ?? this.card;
    // The silent setter is used because the event of `setSelectd` would call this method again.
    for (const card of this.cards) card.setSelectStates(card === this.card);
    this.gTxtTip.htmlText = this.card.getPointResData().desc;
    const beaten = store().monsterMaxLv;
    this.gSweep.visible = this.isMonster && beaten > 0;
    this.gTxtSweep.htmlText = LanguageUtil.getLanguage(TEXT_SWEEP_UP_TO, beaten);
    this.gBtnSweepSeveral.label = LanguageUtil.getLanguage(TEXT_SWEEP_SEVERAL, param(PARAM_SWEEP_COUNT));
    this.refreshLevelProgress(level);
  }

  private get isMonster(): boolean {
    return this.card.resType === MapType.MONSTER;
  }

  private get levelWindow(): LevelWindow {
    const { minlvl, maxlvl } = this.card.getPointResData();
    return this.isMonster ? monsterWindow() : { lowest: minlvl, highest: maxlvl };
  }

  /**
   * Brings a wished level into the window, then down to what the player may attack. Without a wish
   * it takes the level remembered for this kind, or 0, which becomes the lowest. In a window of 5
   * to 12, a wish of 14 becomes 12; if the monster limit is 7, a message follows and the level
   * ends at 7.
   */
  private refreshLevelProgress(wish = this.levels.get(this.card.resType) ?? 0): void {
    const { lowest, highest } = this.levelWindow;
    this.level = Math.max(lowest, Math.min(wish, highest));
    // The limit can lie below the window when the city has outgrown the beaten monsters. The
    // lowest level stays allowed then.
    const allowed = this.isMonster ? Math.max(monsterLimit(), lowest) : highest;
    if (this.level > allowed) {
      // The level to beat first is raised to the window's lowest, so that the message does not
      // name one that the slider cannot reach.
      Message.show(whyTooStrong(this.level, this.level, Math.max(store().monsterMaxLv + 1, lowest)));
      this.level = allowed;
    }
    // Stored after the correction, so that returning to this kind does not bring back the refused
    // wish.
    this.levels.set(this.card.resType, this.level);
    // The bar begins one below the lowest level, so that this level fills one step.
    this.gSlider.minimum = lowest - 1;
    this.gSlider.maximum = highest;
    this.gSlider.value = this.level;
    this.showLevel(this.level);
  }

  private showLevel(wish: number): void {
    // The slider can be dragged to one below the lowest level, which is shown as the lowest.
    const { lowest, highest } = this.levelWindow;
    const level = Math.max(wish, lowest);
    this.gSlider.gTxtLevel.text = level + LanguageUtil.getLanguage(TEXT_LEVEL_UNIT);
    this.gTxtLevels.htmlText = HtmlUtil.color(level, '#ffff94') + HtmlUtil.color(`/${highest}`, '#ffffff');
  }

  private search(): void {
    const { level } = this;
    // Monsters are searched for by a list of levels. With a top level of 12, a choice of 12 asks
    // for all from 1 to 20, while 11 asks only for the one that `falseManorLvl` returns.
    const monsters = level >= store().getManorMaxLvl() ? ALL_MONSTER_LEVELS : [store().falseManorLvl(level)];
    WarfareMapController.getInstance().searchPointRes(
      this.card.resType,
      this.isMonster ? monsters : [level],
      true,
      true,
    );
  }

  /**
   * The first condition that fails decides the message, and the request is sent only if none does.
   * Each fight of the sweep needs one point of power, so a count of 5 is refused at 4, and the
   * window for buying power opens.
   */
  private sweep(count: number): void {
    const { vipLevel, curPower } = RoleManager.getInstance().selfPlayerVo;
    const beaten = store().monsterMaxLv;
    if (vipLevel < param(PARAM_SWEEP_VIP)) Message.say(TEXT_SWEEP_NEEDS_VIP);
    else if (this.level > beaten) Message.say(TEXT_SWEEP_UNBEATEN, beaten);
    else if (curPower < count) {
      Message.say(TEXT_NO_POWER);
      this.appDispatcher(EventName.OPEN_POWER_BUY_VIEW);
    } else this.appDispatcher(EventName.REQUEST_SWEEP_BATTLE_COUNT, { lvl: this.level, count });
  }

  private slideOut(): void {
    // The event is sent only when the slide has ended, since `MapSearchController` answers it by
    // removing the panel at once.
    this.slide(HEIGHT, () => this.appDispatcher(EventName.CLOSE_SEARCH_POINT_RES_PANEL));
  }

  private slide(down: number, done: () => void): void {
    // Ends a slide that is still under way, so that two of them do not move the same pivot.
    stopTweens(this.gDrawer.pivot);
    tween(this.gDrawer.pivot).to({ y: -down }, SLIDE_TIME).call(done);
  }

  private guide(): void {
    const view = this.gBtnSearch;
    // In the tutorial the tap also slides the drawer out, unlike the button's own handler. The
    // search can follow at once, because sliding changes neither the card nor the level.
    const tap = () => {
      this.slideOut();
      this.search();
    };
    tutorial.pointAt({ stage: 'WARFARE_ATTACK_MONSTER', step: 4, view, tap });
  }
}
