/*
 * Lets the player pick cards of one camp and one colour from the bag, fill the slots of a recipe
 * and compose them. The choice is kept as card ids by slot, and each change to it goes through
 * choose(), which redraws list, slots, effects and preview text together. A change in the bag
 * rebuilds the entries and then passes the surviving ids through choose() again. Composing sends a
 * request on the bus and empties the used slots when the result event comes. The score bar of the
 * camp runs beside this, with its own effect when the score changes.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { HeroCardComposeSelectGrid, HeroComposeCampItem, HeroComposeGrid } from './cells';
import { HeroCardComposeManager } from './HeroCardComposeManager';
import { colorIndexOf, type HeroCardComposeCfgVo, type HeroComposeGridVo } from './records';

const TEXT_TOO_FEW_CHOSEN = 994456;
const TEXT_TOO_FEW_OWNED = 994457;
const TEXT_FULL = 994458;
const BOX = 110039;
const SCORE_EFFECT = 1513;
/**
 * The place in this list plus 1 is the camp, and its length decides how many camp buttons there
 * are.
 */
const CAMP_EFFECTS = [9420, 9418, 9419, 9417];
const CENTRE = { x: 320, y: 410 };
/** The places of the slots, in an order that also looks even with three or four of them. */
const SLOT_PLACES = [
  [86, 270],
  [442, 270],
  [264, 498],
  [264, 206],
  [86, 422],
  [442, 422],
];

const manager = () => HeroCardComposeManager.getInstance();

/** The page that composes several cards of one camp and colour into a better card. */
export class HeroComposeTabView extends PopTabView {
  gImgBg: Image;
  gImgBar: Image;
  gImgBarBg: Image;
  gTxtScore: Label;
  gImgScore: Image;
  gImgBox: Image;
  gImgBoxDot: Image;
  gImgTaken: Image;
  gGroupCentre: Group;
  gTxtPreview: Label;
  gTxtEmpty: Label;
  gBtnOneKey: SimpleButton;
  gBtnCompose: SimpleButton;
  gList: LumScroller;
  private gBar: UIProgressBar;
  private gSlots: HeroCardComposeSelectGrid[];
  private gCamps: HeroComposeCampItem[];
  private gCampEffects: LoopingEffect[];
  private gScoreEffect: Effect | null;
  private gCamp: number;
  private gEntries: HeroComposeGridVo[];
  /** The ids of the chosen cards by slot; 0 for an empty slot. Indices of the list would change with the bag. */
  private gChosen: number[];

  constructor() {
    super('skins.heroComposeTabView');
  }

  protected override configUI(): void {
    // Set once, so the page comes back with the camp last shown, while active() clears the chosen
    // cards.
    this.gCamp = 1;
    this.gImgBg.loadByURL(UrlManager.getHeroComposeBg());
    this.gImgBox.loadByURL(iconUrlOf(BOX));
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgBarBg);
    Effect.preLoadEffect(SCORE_EFFECT);
    this.gSlots = SLOT_PLACES.map(([x, y]) => {
      const slot = this.addChild(new HeroCardComposeSelectGrid());
      slot.position.set(x, y);
      return slot;
    });
    this.gCamps = CAMP_EFFECTS.map((_, at) => {
      const button = this.addChild(new HeroComposeCampItem(at + 1));
      button.position.set(72 + 139 * at, 616);
      // A tap on the present camp is ignored, because updateInfo() would throw away the choice.
      this.onTap(button, () => button.camp !== this.gCamp && this.updateInfo(button.camp));
      return button;
    });
    this.gCampEffects = CAMP_EFFECTS.map(
      (id) => new LoopingEffect(id, (effect) => effect.showEffect(CENTRE.x, CENTRE.y, this)),
    );
    this.gList = this.addChild(new LumScroller(HeroComposeGrid, 600, 0));
    this.gList.anchors = { left: 20, top: 732, bottom: 84 };
    this.gList.setOrientation('rows', 5);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onCellTap, this);
    this.onTap(this.gBtnOneKey, this.chooseWithOneKey);
    this.onTap(this.gBtnCompose, this.compose);
    this.onTap(this.gGroupCentre, this.preview);
    this.onTap(this.gImgBox, this.onBoxTap);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateBag);
    this.listen(manager(), HeroCardComposeManager.UPDATE_SCORE, this.playScore);
    this.updateInfo(this.gCamp);
  }

  override deActive(): void {
    super.deActive();
    // The effects loop until they are switched off. choose() shows the right one again once a
    // recipe is filled.
    for (const effect of this.gCampEffects) effect.shown = false;
    this.stopScoreEffect();
  }

  private get selection(): HeroComposeGridVo[] {
    // Goes by slot and skips the empty ones: [12, 0, 15] gives the entries of cards 12 and 15. The
    // entries are those of gEntries themselves, not copies, which choose() needs to compare them.
    return this.gChosen.flatMap((id) => this.gEntries.find((entry) => entry.id === id) ?? []);
  }

  private recipeFor(entry: HeroComposeGridVo | undefined): HeroCardComposeCfgVo | null {
    return entry ? manager().getComposeCfgByCountryAndColor(this.gCamp, colorIndexOf(entry.propVo.color)) : null;
  }

  /** The recipe, if all its cards are chosen; else null. */
  private get filledRecipe(): HeroCardComposeCfgVo | null {
    // The first card stands for all, since cards of another colour are masked once one is chosen.
    // Without any card there is no recipe, and undefined doesn't equal a length of 0, so the
    // result is null.
    const { selection } = this;
    const recipe = this.recipeFor(selection[0]);
    return recipe?.needNum === selection.length ? recipe : null;
  }

  private updateInfo(camp: number): void {
    this.gCamp = camp;
    // Has to come before updateBag(), which goes through the chosen ids; before the first call
    // there is no array yet.
    this.gChosen = [];
    for (const button of this.gCamps) button.setSelect(button.camp === camp);
    this.showScore();
    this.updateBag();
    this.gList.scrollV = 0;
  }

  private updateBag(): void {
    // Cards whose colour has no recipe in this camp are left out, so each entry shown can go into
    // a slot. Sorting by colour and then id also decides which cards the one-key button takes
    // first.
    this.gEntries = BagManager.getInstance()
      .getHeroCardListByBeloginCamp(this.gCamp, manager().maxColor)
      .filter(({ color }) => manager().getComposeCfgByCountryAndColor(this.gCamp, colorIndexOf(color)))
      .sort((a, b) => a.color - b.color || a.id - b.id)
      .map((propVo) => ({ id: propVo.id, propVo, isSelect: false, isMasked: false }));
    this.gTxtEmpty.visible = !this.gEntries.length;
    // The entries are new objects, so the choice is carried over by id. If 15 has left the bag,
    // [12, 15, 18] becomes [12, 0, 18], and the other cards keep their slots.
    this.choose(this.gChosen.map((id) => (this.gEntries.some((entry) => entry.id === id) ? id : 0)));
  }

  /**
   * The ids may be fewer or more than the slots. A slot without an id finds no entry and is drawn
   * empty.
   */
  private choose(ids: number[]): void {
    this.gChosen = ids;
    const { selection, filledRecipe } = this;
    const [first] = selection;
    for (const entry of this.gEntries) {
      entry.isSelect = selection.includes(entry);
      // The first chosen card sets the colour, and all others are masked. With nothing chosen, no
      // entry is.
      entry.isMasked = !!first && entry.propVo.color !== first.propVo.color;
    }
    this.gList.updateData(this.gEntries);
    // A recipe for four cards leaves the first four slots visible. While no card is chosen, all
    // six are shown.
    const needed = this.recipeFor(first)?.needNum ?? this.gSlots.length;
    this.gSlots.forEach((slot, at) => {
      slot.visible = at < needed;
      slot.setData(selection.find(({ id }) => id === ids[at])?.propVo ?? null);
    });
    this.gCampEffects.forEach((effect, at) => {
      effect.shown = !!filledRecipe && at + 1 === this.gCamp;
    });
    this.gTxtPreview.visible = !!filledRecipe;
  }

  private onCellTap({ data: at }: EngineEvent): void {
    // The event carries the index in the list, which is the index in gEntries because choose()
    // hands over that very array.
    const entry = this.gEntries[at as number];
    if (entry.isMasked) return;
    // The card's place becomes 0 instead of being cut out, so that the cards after it don't move
    // to other slots.
    if (entry.isSelect) this.choose(this.gChosen.map((id) => (id === entry.id ? 0 : id)));
    else if (this.filledRecipe) Message.say(TEXT_FULL);
    else {
      // The 0 added at the end makes sure that a free place is found. If 20 is tapped with [12, 0,
      // 15] chosen, the ids are first [12, 0, 15, 0] and then [12, 20, 15, 0]. The first gap lies
      // within the visible slots, because a filled recipe was ruled out above.
      const ids = [...(this.selection.length ? this.gChosen : []), 0];
      ids[ids.indexOf(0)] = entry.id;
      this.choose(ids);
    }
  }

  private chooseWithOneKey(): void {
    const recipe = manager().getReadyRecipe(this.gCamp);
    const fitting = this.gEntries.filter(({ propVo }) => propVo.color === recipe?.color);
    // Replaces the earlier choice. Without a ready recipe nothing fits, so the choice is emptied
    // and the message explains why.
    this.choose(fitting.slice(0, recipe?.needNum).map(({ id }) => id));
    if (!recipe) Message.say(TEXT_TOO_FEW_OWNED);
  }

  private compose(): void {
    // The cards are noted at the time of sending. When the result comes, only their ids are set to
    // 0, so a card chosen in the meantime stays. If the page has left the stage by then, nothing
    // is redrawn.
    const { filledRecipe: recipe, selection: list } = this;
    if (!recipe) {
      Message.say(TEXT_TOO_FEW_CHOSEN);
      return;
    }
    // The server may take other copies of the chosen cards, so these can still be in the bag.
    attempt(EventName.REQ_SOUL_COMPOSE, { id: recipe.id, list })
      .until(EventName.HERO_CARD_COMPOSE_RESULT)
      .done(() => this.stage && this.choose(this.gChosen.map((id) => (list.some((its) => its.id === id) ? 0 : id))));
  }

  private preview(): void {
    const recipe = this.filledRecipe;
    if (!recipe) return;
    this.appDispatcher(EventName.OPEN_HERO_CARD_COMPOSE_PRE, {
      country: this.gCamp,
      color: colorIndexOf(recipe.color),
    });
  }

  private onBoxTap(): void {
    const { gCamp: camp } = this;
    // The list holds the scores of boxes waiting to be claimed, and a tap claims the first. If
    // none waits, the tap shows the tips of the camp's first box instead.
    const [score] = manager().getScoreVoByCamp(camp)?.awardList ?? [];
    const [first] = manager().getAwardCfgByCamp(camp)?.awardList ?? [];
    if (score !== undefined) this.appDispatcher(EventName.REQ_SOUL_COMPOSE_SCORE_AWARD, { camp, score });
    else if (first) GlobalTips.getInstance().showGoodsTipsById(first.tid);
  }

  private showScore(): void {
    // A camp without score data counts as having 0 points and no waiting box.
    const { score = 0, awardList = [] } = manager().getScoreVoByCamp(this.gCamp) ?? {};
    const goal = manager().getGoalByCamp(this.gCamp);
    this.gBar.setValue(score, goal);
    // With boxes at 100 and 300 and a score of 150, this reads "150/100" while the first box
    // waits, and "150/300" once it is claimed.
    this.gTxtScore.text = `${score}/${goal}`;
    this.gImgBoxDot.visible = awardList.length > 0;
    this.gImgTaken.visible = manager().checkHasGetAllAward(this.gCamp, score);
  }

  private playScore(): void {
    // A second score update may come while the effect still plays, so the old one is ended first.
    this.stopScoreEffect();
    this.gScoreEffect = Effect.createEffect(SCORE_EFFECT);
    this.gScoreEffect.showEffect(CENTRE.x, CENTRE.y, this, -1, () => {
      this.stopScoreEffect();
      const icon = { x: this.gImgScore.x + 20, y: this.gImgScore.y + 20 };
      // The bar and text are left alone until here: showScore() is handed to the motion towards
      // the score icon instead of being called at the event.
      MoveMotionUtil.trailingMotion(CENTRE, icon, this, this.showScore, this, 300);
    });
  }

  private stopScoreEffect(): void {
    // Can be called with no effect running, as deActive() and playScore() do. Dropping the
    // reference keeps a later call from resetting the same effect twice.
    this.gScoreEffect?.reset();
    this.gScoreEffect = null;
  }
}
