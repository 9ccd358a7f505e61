/*
 * Fills three windows of the road from the state that GodHeroRoadManager holds: a star box, the
 * daily award and the ranking. The windows keep no copy of that state but ask the manager when
 * they are filled. Claims leave as events on the bus. The daily award's window closes right after
 * sending its request, without waiting for an answer, and redraws on UPDATE_GOD_HERO_ROAD_PANEL.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { RewardBoxView } from '#activity/shared/RewardBoxView';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { StageAwardState } from '../stage/awardRows';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import type { DayAwardConfigVo } from './records';
import { TEXT_CHAPTER } from './texts';

const TEXT_PERFECT = 994819;
const TEXT_DAILY = 994820;
const TEXT_STARS = 994828;
const TEXT_BOX = 1000550;
const TEXT_BOX_LOCKED = 1000447;

const { getLanguage } = LanguageUtil;
const manager = () => GodHeroRoadManager.getInstance();
const headingOf = (chapter: number) => `${getLanguage(TEXT_CHAPTER, chapter)} ${getLanguage(TEXT_DAILY)}`;

export class GodHeroRoadStarAwardPanel extends RewardBoxView {
  /**
   * Turns the box's progress into what RewardBoxView needs. `reached` is READY for whatever isn't
   * TAKEN, so it counts only once there are enough stars; below that, `state` stays undefined.
   * With a needStar of 20, a chapter with 18 stars gets the locked hint and no state, and one with
   * 20 gets READY until the box is taken.
   */
  showAward(award: DayAwardConfigVo): void {
    const isReached = manager().getAllStarFromChapter(award.chapter) >= award.needStar;
    const reached = manager().stateOf(award) === StageAwardState.TAKEN ? ClaimState.TAKEN : ClaimState.READY;
    this.open({
      title: 206,
      hint: getLanguage(isReached ? TEXT_BOX : TEXT_BOX_LOCKED, award.needStar),
      awards: award.awardList,
      state: isReached ? reached : undefined,
      claim: () => this.appDispatcher(EventName.REQUEST_GOD_HERO_ROAD_CHAPTER_AWARD, award.id),
    });
  }
}

export class GodHeroRoadDayAwardPanel extends PopPanel {
  gTxtCurrent: Label;
  gAwards: PropRow;
  gGroupNext: Group;
  gTxtNext: Label;
  gNextAwards: PropRow;
  gTxtFirst: Label;
  gBtnGet: SimpleButton;
  gImgTaken: Image;

  constructor() {
    super('skins.godHeroRoadDayAwardPanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(430);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnGet, () => {
      this.appDispatcher(EventName.REQUEST_GOD_HERO_ROAD_DAY_AWARD);
      this.close();
    });
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_GOD_HERO_ROAD_PANEL, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const road = manager();
    const perfect = road.getCurrentPerfectPass();
    // If no stage has the award's id, the first stage of chapter 1 fills the window instead.
    const stage = road.getInfoFromId(road.awardVo.id) ?? road.getAllInfoFromIndex(1)[0];
    // If no chapter follows, `next` is undefined: its group is hidden and its row gets an empty
    // list.
    const [next] = road.getAllInfoFromIndex(stage.chapter + 1);
    const note = perfect ? HtmlUtil.color(getLanguage(TEXT_PERFECT, perfect.name), ColorUtil.GREEN_STR) : '';
    this.gTxtCurrent.htmlText = headingOf(stage.chapter) + note;
    this.gAwards.show(stage.dailyAwardList);
    this.gTxtFirst.visible = !perfect;
    this.gBtnGet.visible = road.isHadDayAward();
    // Reads the button's visibility, so it has to come after the line that sets it. The picture
    // needs a perfect stage and a hidden button, so the two don't show together.
    this.gImgTaken.visible = !!perfect && !this.gBtnGet.visible;
    this.gGroupNext.visible = !!next;
    this.gTxtNext.text = headingOf(stage.chapter + 1);
    this.gNextAwards.show(next?.dailyAwardList ?? []);
  }
}

class GodHeroRoadRankItem extends RankRow {}

export class GodHeroRoadRankPanel extends RankWindow {
  constructor() {
    super(267, EventName.UPDATE_GOD_HERO_ROAD_RANK_INFO, GodHeroRoadRankItem);
  }

  protected ranking(): Ranking {
    const { rankList, rank, star } = manager();
    const entries = rankList?.map((row) => ({
      place: row.rank.value,
      name: row.playName,
      value: `${row.star}`,
      playerId: row.playId.toString(),
      headId: row.headId,
      headFrameId: row.headFrame.value,
      vipLevel: row.vipLvl.value,
      level: row.playLvl.value,
      camp: row.camp.value,
    }));
    // Stays undefined until the ranking has arrived. An empty ranking is still an array and so
    // truthy, which lets the hint through when nobody is ranked.
    const hint = entries && getLanguage(TEXT_NO_RANKING);
    return [entries ?? null, { heading: getLanguage(TEXT_STARS), ownPlace: rank, ownValue: `${star}`, hint }];
  }
}
