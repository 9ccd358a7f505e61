/*
 * Lists the chapters with their progress and locks, and the star awards of a single chapter. A row
 * in either window can lead to its chapter through goToChapter, which closes both windows and
 * opens the map. The chapter rows open the award window by event. Claims also go out as events,
 * and the award list is rebuilt when the manager reports the change. Nothing is stored here but
 * the chapter on show.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { STAGE_AWARD_CODES } from '../stage/awardRows';
import { StageAwardItem } from '../stage/StageAwardWindow';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import { CHAPTER_STARS, type GodHeroRoadChapterVo } from './records';
import { TEXT_CHAPTER, TEXT_CHAPTER_LOCKED } from './texts';

const TEXT_GOAL = 994824;
const TEXT_NEEDS_CHAPTER = 994826;
const TEXT_NEEDS_STARS = 994827;
const TITLE_CHAPTERS = 429;
const LOCKED_TINT = 0x777777;

const { getLanguage } = LanguageUtil;
const manager = () => GodHeroRoadManager.getInstance();

/**
 * Checks the lock itself, because the award window can be opened for a locked chapter and its rows
 * lead here too. Both windows are told to close, as the call may come from either.
 */
function goToChapter(chapter: number): void {
  if (!manager().isUnLockChapter(chapter)) {
    Message.say(TEXT_CHAPTER_LOCKED);
    return;
  }
  GameDispatcher.send(EventName.CLOSE_STAR_AWARD_PANEL);
  GameDispatcher.send(EventName.CLOSE_GOD_HERO_ROAD_CONDITION_PANEL);
  GameDispatcher.send(EventName.OPEN_GOD_HERO_ROAD_MAIN_PANEL, chapter);
}

class GodHeroRoadConditionItem extends BaseItemRenderer<GodHeroRoadChapterVo> {
  gImgChapter: Image;
  gTxtTitle: Label;
  gGroupStar: Group;
  gTxtStars: Label;
  gImgBar: Image;
  gImgGroove: Image;
  gGroupLock: Group;
  gTxtNeeds: Label;
  gTxtPassed: Label;
  gBtnGo: SimpleButton;
  gBtnBoxes: SimpleButton;
  private gBar: UIProgressBar;

  constructor() {
    super('skins.godHeroRoadConditionItemSkin');
  }

  protected override configUI(): void {
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgGroove);
    // The chapter is read from `data` at the tap, so one handler set up here serves whichever row
    // is shown later.
    this.onTap(this.gBtnGo, () => goToChapter(this.data.id));
    this.onTap(this.gBtnBoxes, () => this.appDispatcher(EventName.OPEN_STAR_AWARD_PANEL, this.data.id));
  }

  protected override drawRow(chapter: GodHeroRoadChapterVo): void {
    const { id, name, background_image, need_chapter, need_star } = chapter;
    const stars = manager().getAllStarFromChapter(id);
    const isOpen = manager().isUnLockChapter(id);
    // A perfect chapter shows only gTxtPassed. Otherwise either the stars or the lock is visible,
    // so exactly one of the three shows at a time.
    const isPerfect = stars === CHAPTER_STARS;
    this.gImgChapter.source = `god_hero_road_json.${background_image}_png`;
    this.gImgChapter.tint = isOpen ? 0xffffff : LOCKED_TINT;
    this.gTxtTitle.text = `${getLanguage(TEXT_CHAPTER, id)} ${name}`;
    this.gTxtStars.text = `(${stars}/${CHAPTER_STARS})`;
    this.gBar.setValue(stars, CHAPTER_STARS);
    this.gTxtPassed.visible = isPerfect;
    this.gGroupStar.visible = !isPerfect && isOpen;
    this.gGroupLock.visible = !isPerfect && !isOpen;
    this.gBtnGo.enabled = isOpen;
    // A condition that doesn't apply gives 0, which the filter removes. With need_chapter 2 and
    // need_star [[2, 20]] there are two lines, and the second text gets both 2 and 20 as its
    // values.
    this.gTxtNeeds.text = [
      need_chapter && getLanguage(TEXT_NEEDS_CHAPTER, need_chapter),
      need_star.length && getLanguage(TEXT_NEEDS_STARS, ...need_star[0]),
    ]
      .filter(Boolean)
      .join('\n');
  }
}

export class GodHeroRoadConditionPanel extends PopPanel {
  gGroupList: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.godHeroRoadConditionPanelSkin', Frame.DIALOG);
    this.setSubImgTitle(TITLE_CHAPTERS);
  }

  protected override configUI(): void {
    const { width, height } = this.gGroupList;
    this.gList = this.gGroupList.addChild(new LumScroller(GodHeroRoadConditionItem, width, height, 0, 8));
    this.fitTo(this.gList);
  }

  override active(): void {
    super.active();
    // Filled on each activation and not in configUI, so that stars won since the last time are
    // counted.
    this.gList.updateData(manager().getChapterVoList(), true);
  }
}

class GodHeroRoadChapterAwardItem extends StageAwardItem {}

export class GodHeroRoadChapterAwardPanel extends PopPanel {
  gGroupList: Group;
  private gList: LumScroller;
  private gChapter: number;

  constructor() {
    super('skins.godHeroRoadChapterAwardPanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(206);
  }

  protected override configUI(): void {
    const { width, height } = this.gGroupList;
    this.gList = this.gGroupList.addChild(new LumScroller(GodHeroRoadChapterAwardItem, width, height, 0, 6));
  }

  override active(): void {
    super.active();
    // The handler looks up gChapter when the event comes, so it rebuilds the chapter that is on
    // show by then.
    this.listen(EventName.UPDATE_CHAPTER_AWARD_GET_VIEW, () => this.setData(this.gChapter));
  }

  /**
   * Has to be called after the panel is created, since until then the panel has no chapter. It
   * builds all the rows again, and so serves for the first filling and for updates.
   */
  setData(chapter: number): void {
    const stars = manager().getAllStarFromChapter(chapter);
    // The figure is the chapter's total in every row, and only the colour depends on the award:
    // with 12 stars, the row that needs 10 is green and the one that needs 20 isn't.
    const progress = (need: number) =>
      HtmlUtil.color(`(${stars}/${CHAPTER_STARS})`, stars >= need ? ColorUtil.GREEN_STR : '#e0e088');
    this.gChapter = chapter;
    this.gList.dataProvider = manager()
      .getAllAwardVoFromIndex(chapter)
      .map(
        (award): Claim => ({
          title: getLanguage(TEXT_GOAL, award.needStar, progress(award.needStar)),
          awards: award.awardList,
          state: claimStateOf(manager().stateOf(award), STAGE_AWARD_CODES),
          // The row isn't changed here. It stays claimable until the server's answer has marked
          // the award as taken.
          claim: () => this.appDispatcher(EventName.REQUEST_GOD_HERO_ROAD_CHAPTER_AWARD, award.id),
          go: () => goToChapter(chapter),
        }),
      );
  }
}
