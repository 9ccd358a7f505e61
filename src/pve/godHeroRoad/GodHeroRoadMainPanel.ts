/*
 * Shows a chapter as a row of places joined by paths, and lets the player select a stage and enter
 * it. Opening, the arrow buttons and update events all end in updateView, which redraws everything
 * from the manager and then selects a stage. The chapter and the selected stage are the only state
 * of its own that decides what is drawn. Nodes are made once and reused for other chapters.
 * Entering a stage only sends an event, and the controller opens the battle window.
 */
import { GodEquipmentPrayManager } from '#activity/prayer/GodEquipmentPrayManager';
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { TEXT_LOCKED, TEXT_NO_FIRST_PASSES } from '../conquer/texts';
import { GodHeroRoadController } from './GodHeroRoadController';
import { GodHeroRoadInfoItem, lightStars } from './GodHeroRoadInfoItem';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import { GodHeroRoadStarAwardMiniView } from './GodHeroRoadStarAwardMiniView';
import { NODE_PLACES } from './places';
import { type GodHeroRoadInfoVo, STAGE_STARS } from './records';
import { TEXT_CHAPTER, TEXT_PERFECT } from './texts';

const TEXT_LEFT = 994642;
const TITLE = 7621001;
const HELP = 7621;
/** The point of a node that lies on its place on the map. */
const NODE_FOOT = { x: 65, y: 90 };
/**
 * Offsets from a node's foot. For a place at 200, 300 the node lies at 135, 210 and the arrow at
 * 180, 164, from where it bobs down to 176 and back.
 */
const ARROW = { dx: -20, dy: -136, bob: 12, time: 450 };

const { getLanguage } = LanguageUtil;
const manager = () => GodHeroRoadManager.getInstance();

/** The map of one chapter, with the details of the stage that is selected. */
export class GodHeroRoadMainPanel extends PopPanel {
  gImgBg: Image;
  gImgTxtBg: Image;
  gGroupPaths: Group;
  gGroupNodes: Group;
  gGroupBoxes: Group;
  gImgArrow: Image;
  gTxtChapter: Label;
  gTxtLeft: Label;
  gTxtStage: Label;
  gTxtFight: Label;
  gGroupStars: Group;
  gGroupConditions: Group;
  gGroupAward: Group;
  gAwards: PropRow;
  gImgReceived: Image;
  gTxtPassed: Label;
  gBtnFight: SimpleButton;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnSearch: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnRank: SimpleButton;
  gBtnBook: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnPray: SimpleButton;
  gBtnHelp: SimpleButton;
  private gBoxes: GodHeroRoadStarAwardMiniView;
  /**
   * One node for each place, made when a stage there is first open. It can have holes, and hidden
   * nodes may still hold a stage of another chapter.
   */
  private gNodes: GodHeroRoadInfoItem[];
  private gChapter: number;
  /**
   * Undefined after a change of chapter, which leaves the choice to updateView. Stages are
   * compared by identity, so this must be the row itself and not a copy.
   */
  private gSelected?: GodHeroRoadInfoVo;

  constructor() {
    super('skins.godHeroRoadMainPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgTxtBg.loadByURL(UrlManager.getGodHeroRoadTxtBg());
    this.gBoxes = this.gGroupBoxes.addChild(new GodHeroRoadStarAwardMiniView());
    this.gNodes = [];
    for (const [at, place] of NODE_PLACES.entries()) {
      // The first place has no path. The path that ends at place `at` is therefore child `at - 1`,
      // and updateView relies on this order.
      if (at) this.gGroupPaths.addChild(pathBetween(NODE_PLACES[at - 1], place));
    }
    this.onTap(this.gBtnFight, this.enterStage);
    this.onTap(this.gBtnLeft, () => this.showChapter(this.gChapter - 1));
    this.onTap(this.gBtnRight, () => this.showChapter(this.gChapter + 1));
    this.onTap(this.gBtnSearch, () => PopPanelManager.creatPanel('GodHeroRoadConditionPanel', true));
    this.onTap(this.gBtnAward, () => PopPanelManager.creatPanel('GodHeroRoadDayAwardPanel', true));
    this.onTap(this.gBtnRank, () => GodHeroRoadController.getInstance().openRank());
    this.onTap(this.gBtnBook, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_SHOW_ALL_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_SHOP_PANEL));
    this.onTap(this.gBtnPray, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_PRAY_MAIN_VIEW));
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override open(chapter: number): void {
    // The chapter is set before the window opens, so that a redraw during opening would already
    // find it.
    this.gChapter = chapter;
    super.open();
    this.showChapter(chapter);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_GOD_HERO_ROAD_PANEL, this.updateView);
    this.listen(EventName.UPDATE_CHAPTER_AWARD_GET_VIEW, this.updateView);
    this.listen(EventName.UPDATE_GOD_EQUIP_PRAY_VIEW, this.markPray);
  }

  /**
   * The arrow's tween loops without end, so it has to be stopped when the window goes.
   */
  override deActive(): void {
    super.deActive();
    stopTweens(this.gImgArrow);
  }

  /**
   * Dropping the selection makes updateView pick a stage of the new chapter. The number isn't
   * checked here: updateArrowBubble hides the buttons that would lead out of range.
   */
  private showChapter(chapter: number): void {
    this.gChapter = chapter;
    this.gSelected = undefined;
    this.updateView();
  }

  private updateView(): void {
    const road = manager();
    const { gChapter, gNodes } = this;
    const chapter = road.getChapterVoFromIndex(gChapter);
    const stages = road.getAllInfoFromIndex(gChapter);
    if (chapter) this.gImgBg.loadByURL(UrlManager.getGodHeroRoadMainBg(chapter.background_image));
    this.gTxtChapter.text = `${getLanguage(TEXT_CHAPTER, gChapter)} ${chapter?.name ?? ''}`;
    this.gTxtLeft.htmlText = getLanguage(TEXT_LEFT, road.leftCount);
    this.gBoxes.show(gChapter);
    // Goes through the places and not the stages, so that nodes and paths left over from a longer
    // chapter are hidden. A place without a stage counts as closed.
    for (const at of NODE_PLACES.keys()) {
      const isOpen = !!stages[at] && road.isStageOpen(stages[at]);
      if (isOpen) gNodes[at] ??= this.addNode(at);
      if (gNodes[at]) gNodes[at].visible = isOpen;
      // Runs on every update, since a reused node may hold another chapter's stage and the stars
      // may have changed.
      if (isOpen) gNodes[at].setData(stages[at]);
      if (at) this.gGroupPaths.children[at - 1].visible = isOpen;
    }
    // `filter` skips the holes in gNodes, so each node here exists, is visible and has its current
    // stage.
    const shown = gNodes.filter(({ visible }) => visible);
    const lacking = shown.filter(({ vo }) => road.starsOf(vo.id).length < STAGE_STARS);
    // Keeps the player's selection while it is still on the map. Otherwise it takes the last open
    // stage that lacks a star, or the last open one if none does. With 3, 2, 3 and 0 stars on four
    // open stages, the fourth is selected.
    const selected = shown.find(({ vo }) => vo === this.gSelected) ?? lacking.pop() ?? shown.pop();
    this.gImgArrow.visible = !!selected;
    if (selected) this.selectItem(selected);
    this.updateArrowBubble();
    this.gBtnAward.marked = road.isHadDayAward();
    this.markPray();
  }

  private addNode(at: number): GodHeroRoadInfoItem {
    const node = this.gGroupNodes.addChild(new GodHeroRoadInfoItem());
    node.position.set(NODE_PLACES[at].x - NODE_FOOT.x, NODE_PLACES[at].y - NODE_FOOT.y);
    // The first tap selects a stage and a second tap on it enters. The node's `vo` is read at the
    // tap, because the node is reused for other chapters.
    this.onTap(node, () => (node.vo === this.gSelected ? this.enterStage() : this.selectItem(node)));
    return node;
  }

  private markPray(): void {
    this.gBtnPray.marked = GodEquipmentPrayManager.getInstance().isGodEquipShowBubble();
  }

  /**
   * An arrow is marked if an award is ready in any chapter on its side, not just the next one.
   * Chapters past the last unlocked are left out, as the arrows can't lead there. In chapter 2 of
   * 4, an award waiting in chapter 1 marks only the left arrow.
   */
  private updateArrowBubble(): void {
    const last = manager().getUnlockChapter();
    const waiting = manager()
      .getChapterVoList()
      .filter(({ id }) => id <= last && manager().isCanGetFromChapter(id));
    this.gBtnLeft.visible = this.gChapter > 1;
    this.gBtnRight.visible = this.gChapter < last;
    this.gBtnLeft.marked = waiting.some(({ id }) => id < this.gChapter);
    this.gBtnRight.marked = waiting.some(({ id }) => id > this.gChapter);
  }

  /**
   * Also runs on each redraw for a stage that was selected before, so it has to undo whatever an
   * earlier call left behind.
   */
  private selectItem({ vo, x, y }: GodHeroRoadInfoItem): void {
    const { gImgArrow } = this;
    const stars = manager().starsOf(vo.id);
    const top = y + NODE_FOOT.y + ARROW.dy;
    this.gSelected = vo;
    // Without this, each call would add another endless tween to the same arrow, and the old ones
    // would pull it back to the former node.
    stopTweens(gImgArrow);
    gImgArrow.position.set(x + NODE_FOOT.x + ARROW.dx, top);
    tween(gImgArrow, { loop: true })
      .to({ y: top + ARROW.bob }, ARROW.time)
      .to({ y: top }, ARROW.time);
    this.gTxtStage.text = vo.name;
    this.gTxtFight.text = `${vo.recomend_fighting}`;
    // conditionsOf gives three texts, so the group needs at least three labels, in the order of
    // the stars.
    for (const [at, words] of manager().conditionsOf(vo).entries())
      (this.gGroupConditions.children[at] as Label).text = words;
    lightStars(this.gGroupStars, (star) => stars.includes(star));
    this.gAwards.show(vo.firstAward);
    // One star is enough for the stamp, as the first award comes with the first win. With all the
    // stars, the whole award group gives way to gTxtPassed.
    this.gImgReceived.visible = stars.length > 0;
    // The cells are faded, since the stamp couldn't be seen on bright ones.
    this.gAwards.alpha = stars.length ? 0.3 : 1;
    this.gTxtPassed.visible = stars.length === STAGE_STARS;
    this.gGroupAward.visible = !this.gTxtPassed.visible;
  }

  /**
   * The order of the checks decides which message is shown. The daily limit holds back only stages
   * without a star: with leftCount 0, a stage with one star can still be entered for the others.
   * No selection counts as locked.
   */
  private enterStage(): void {
    const stage = this.gSelected;
    const starCount = stage ? manager().starsOf(stage.id).length : 0;
    if (!stage || !manager().isStageOpen(stage)) Message.say(TEXT_LOCKED);
    else if (!starCount && manager().leftCount <= 0) Message.say(TEXT_NO_FIRST_PASSES);
    else if (starCount === STAGE_STARS) Message.say(TEXT_PERFECT);
    else this.appDispatcher(EventName.OPEN_GOD_HERO_ROAD_BATTLE_VIEW, stage.id);
  }
}

/**
 * Stretches and turns one picture into a line. From 0, 0 to 30, 40 it is 50 long and turned by
 * about 53 degrees. The pivot is in the middle of the left edge, so the turn keeps the line's
 * start on `from`.
 */
function pathBetween(from: { x: number; y: number }, to: { x: number; y: number }): Image {
  const path = new Image('god_hero_road_json.road_path_png');
  path.width = Math.hypot(to.x - from.x, to.y - from.y);
  path.height = 16;
  path.pivot.set(0, path.height / 2);
  path.position.set(from.x, from.y);
  path.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
  return path;
}
