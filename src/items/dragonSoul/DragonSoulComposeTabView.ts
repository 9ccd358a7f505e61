/*
 * Runs the page on which souls are chosen and composed. The chosen ids are kept in the manager's
 * `selectDragonSoulList`, not in the page. `updatePlaces` turns that list into cells, config,
 * result, chance and costs, so it has to run after each change of the list. `compose` judges by
 * the config found there and sends an event; the answer comes back as DRAGON_SOUL_COMPOSE_COMPLETE
 * and leads to `updatePlaces` again.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { Group } from '#engine/layout/Group';
import { cityLevel } from '#maincity/level/cityLevel';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import type { ComposeProgress } from './ComposeProgress';
import type { DragonSoulComposeConfigVo } from './configs';
import { DragonSoulManager } from './DragonSoulManager';

const TEXT_RATE = 56009;
const TEXT_FEW_IN_BAG = 14602;
const TEXT_FEW_CHOSEN = 14603;
const TEXT_SHORT = 14604;
const TEXT_LEVEL = 14605;
const TEXT_MOST = 14607;
const TEXT_LEAST = 14608;
const EFFECT_LIGHT = 5003;
/**
 * The middle of the ring of places, for a page of DESIGN_HEIGHT.
 */
const MIDDLE = { x: 320, y: 420 };
const DESIGN_HEIGHT = 1060;
const RADIUS = 190;
const PLACES = 5;
const HALF_CELL = 56;
/** The place of the word before the costs. */
const COST_X = { one: 190, several: 44 };

/**
 * Called without its object from here on, so it mustn't rely on `this`.
 */
const { getLanguage } = LanguageUtil;
const manager = () => DragonSoulManager.getInstance();
/** Composes two to five souls of a colour. With luck, they become one soul of the next colour. */
export class DragonSoulComposeTabView extends PopTabView {
  gImgBg: Image;
  gGroupLight: Group;
  gGroupPlaces: Group;
  gImgNoResult: Image;
  gResult: PropGrid;
  gTxtRate: Label;
  gGroupCost: Group;
  gTxtCost: Label;
  gCosts: CostRow;
  gProgress: ComposeProgress;
  gTxtAutoCount: Label;
  gBtnMinus: SimpleButton;
  gBtnPlus: SimpleButton;
  gBtnOneKey: SimpleButton;
  gBtnCompose: SimpleButton;
  gBtnSkills: SimpleButton;
  private readonly cells: PropGrid[];
  private readonly light: LoopingEffect;
  private autoCount: number;
  private config: DragonSoulComposeConfigVo | null;

  constructor() {
    super('skins.dragonSoulComposeTabView');
    // The page covers the window's close button, so it mustn't take touches itself.
    this.touchArea = false;
    this.gImgBg.loadByURL(UrlManager.getDragonSoulComposeBg());
    // The places stand 72 degrees apart, starting at the top and going clockwise.
    this.cells = Array.from({ length: PLACES }, (_, at) => this.makePlace((2 * Math.PI * at) / PLACES));
    this.light = new LoopingEffect(EFFECT_LIGHT, (effect) => effect.showEffect(0, 0, this.gGroupLight));
    // The minimum passes both bounds, so `autoCount` has a value before a button can change it.
    this.setAutoCount(manager().minSelectCount);
    this.onTap(this.gBtnMinus, () => this.setAutoCount(this.autoCount - 1));
    this.onTap(this.gBtnPlus, () => this.setAutoCount(this.autoCount + 1));
    this.onTap(this.gBtnOneKey, this.chooseForHim);
    this.onTap(this.gBtnCompose, this.compose);
    this.onTap(this.gBtnSkills, () => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_SKILL_VIEW_PANEL));
    this.onTap(this.gProgress, () => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_COMPOSE_AWARD_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(EventName.DRAGON_SOUL_COMPOSE_AWARD_GET, () => this.gProgress.updateView());
    this.listen(EventName.SELECT_DRAGON_SOUL_COMPLETE, this.updatePlaces);
    this.listen(EventName.DRAGON_SOUL_COMPOSE_COMPLETE, ({ data }) => {
      // On a page taller than the design the middle lies lower by half the difference: a height of
      // 1160 gives 420 + 50 = 470.
      if (!data.success) this.gProgress.collect({ x: MIDDLE.x, y: MIDDLE.y + (this.height - DESIGN_HEIGHT) / 2 });
      // Needed after a success and a failure alike, as souls that were used up have to leave their
      // places.
      this.updatePlaces();
    });
    // Each visit begins with empty places. This must come before `updatePlaces`, which would
    // otherwise show the last choice.
    manager().selectDragonSoulList = [];
    this.light.shown = true;
    this.gProgress.updateView();
    this.updatePlaces();
  }

  override deActive(): void {
    super.deActive();
    this.light.shown = false;
  }

  private makePlace(angle: number): PropGrid {
    const place = this.gGroupPlaces.addChild(new Group());
    // The sine and cosine give the middle of the place, and HALF_CELL leads to its corner. The
    // first place gets (264, 174), the second (445, 305).
    place.position.set(
      Math.round(MIDDLE.x + RADIUS * Math.sin(angle)) - HALF_CELL,
      Math.round(MIDDLE.y - RADIUS * Math.cos(angle)) - HALF_CELL,
    );
    place.addChild(new Image('dragonSoul_json.place_png'));
    // The place takes the touch and not the grid in it, so an empty place can be tapped too.
    Object.assign(place, { touchEnabled: true, touchArea: true, touchChildren: false });
    this.onTap(place, () => PopPanelManager.creatPanel('dragonSoul.DragonSoulSelectSoulPanel', true));
    return place.addChild(new PropGrid());
  }

  private updatePlaces(): void {
    // Ids whose soul is no longer in the bag drop out here, though they stay in the manager's
    // list.
    const souls = manager().selectDragonSoulList.flatMap((id) => BagManager.getInstance().getPropById(id) ?? []);
    // The colour of the first soul stands for all, so the list must hold souls of one colour. The
    // number of souls takes part in choosing the config.
    const config = souls.length ? manager().getComposeCfg(souls[0].color, souls.length) : null;
    this.config = config;
    // With two souls, the first two cells are shown and the other three are hidden and given
    // undefined.
    this.cells.forEach((cell, at) => {
      cell.visible = at < souls.length;
      cell.setDataByPropVo(souls[at]);
    });
    for (const part of [this.gResult, this.gTxtRate, this.gGroupCost]) part.visible = !!config;
    this.gImgNoResult.visible = !config;
    // Without a config the button stays enabled, so that a tap can tell the player that too few
    // souls are chosen.
    this.gBtnCompose.enabled = cityLevel() >= (config?.needLvl ?? 0);
    if (!config) return;
    this.gResult.setData(config.getSoul);
    // A rate of 2500 reaches the text as 25.
    this.gTxtRate.text = getLanguage(TEXT_RATE, config.successRate / 100);
    this.gCosts.show(config.cost);
    this.gTxtCost.x = config.cost.length > 1 ? COST_X.several : COST_X.one;
  }

  private setAutoCount(count: number): void {
    // A count out of bounds brings a message and leaves the old one in force.
    if (count < manager().minSelectCount) Message.say(TEXT_LEAST);
    else if (count > manager().maxSelectCount) Message.say(TEXT_MOST);
    else this.autoCount = count;
    this.gTxtAutoCount.text = `${this.autoCount}`;
  }

  private chooseForHim(): void {
    const souls = manager().getOneKeyDragonSoul(this.autoCount);
    // Too few souls bring the message, but those found are still placed if they reach the minimum.
    // With 5 wanted, 3 found and a minimum of 2, the message comes and three places are filled.
    if (souls.length < this.autoCount) Message.say(TEXT_FEW_IN_BAG);
    if (souls.length < manager().minSelectCount) return;
    manager().selectDragonSoulList = souls.map(({ id }) => id);
    this.updatePlaces();
  }

  /**
   * The event carries no ids, so its receiver has to find the choice in the manager.
   */
  private compose(): void {
    const { config } = this;
    if (!config) Message.say(TEXT_FEW_CHOSEN);
    else if (this.gCosts.short) Message.say(TEXT_SHORT);
    else if (cityLevel() < config.needLvl) Message.say(TEXT_LEVEL, config.needLvl);
    else this.appDispatcher(EventName.SEND_DRAGON_SOUL_COMPOSE);
  }
}
