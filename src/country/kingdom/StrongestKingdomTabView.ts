/*
 * Shows the nations on a podium and, below the shared board of stages, the goals and the ranking
 * of the selected stage. All data comes from the manager: the page draws what is stored there,
 * asks the controller for newer data and redraws on the manager's events. While it is active, a
 * timer also keeps asking for the nations' places. The events for a stage or a score redraw the
 * board alone, and the event for the places redraws the podium alone.
 */
import { StageBoard } from '#activity/contest/StageBoard';
import { StageIcon } from '#activity/contest/StageStrip';
import { EventName } from '#core/bus/EventName';
import { NATION_COLOURS } from '#core/color/nationColours';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';
import { StrongestKingdomMyTargetTab, StrongestKingdomStageRankTab, StrongestKingdomTargetTab } from './kingdomTabs';
import { hasAward, type StrongestKingdomCampRankVo } from './records';
import { StrongestKingdomController } from './StrongestKingdomController';
import { StrongestKingdomManager } from './StrongestKingdomManager';

const TAB_TEXTS = [994420, 994421, 33435];
/** The text for each `clientCamp`, which count from 1. */
const NAME_TEXTS = [991100, 991101, 991102];
/** One minute. The timer runs every half second. */
const CAMP_RANK_EVERY = 121;
/** The places of the three nations by their rank. The first one stands in the middle, and higher than the others. */
const PODIUM = [
  [230, 0],
  [60, 20],
  [400, 20],
];

const { getLanguage } = LanguageUtil;
/**
 * A function and not a constant, so the instance is fetched at use and not while the modules are
 * still loading. The same holds for `controller`.
 */
const kingdom = () => StrongestKingdomManager.getInstance();
const controller = () => StrongestKingdomController.getInstance();

class StrongestKingdomStageIcon extends StageIcon {}

class CampPlace extends BaseContainer {
  gImgFlag: Image;
  gPlace: RankPlace;
  gTxtCampName: Label;
  gTxtCampScore: Label;
  gImgMyCountry: Image;

  constructor() {
    super('skins.kingdomCampPlace');
  }

  show({ rank, camp, clientCamp, score }: StrongestKingdomCampRankVo): void {
    const { isMergeServer } = GameManager.getInstance();
    this.gImgFlag.source = `nationWar_json.nationWar_flag_${camp}_png`;
    this.gPlace.place = rank;
    // On a merged server the name comes from the country manager by `camp`. Otherwise it is a
    // fixed text, so a `clientCamp` of 2 takes index 1, the text 991101.
    this.gTxtCampName.text = isMergeServer
      ? CountryManager.getInstance().getCampName(camp)
      : getLanguage(NAME_TEXTS[clientCamp - 1]);
    // The colours are indexed by `clientCamp` itself, without the subtraction that the names need.
    this.gTxtCampName.textColor = NATION_COLOURS[clientCamp];
    this.gTxtCampScore.text = `${score}`;
    this.gImgMyCountry.visible = camp === RoleManager.selfPlayerVo.campid;
  }
}

/** The page of the contest: the nations' places, the stages, and the goals and the ranking of the chosen stage. */
export class StrongestKingdomTabView extends BaseContainer {
  gImgBg: Image;
  gGroupCamps: Group;
  gStages: StageBoard;
  gTxtActivityTime: Label;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  private gPlaces: CampPlace[];

  constructor() {
    super('skins.strongestKingdomTabView');
    this.touchArea = false;
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getStrongestKingdomBg());
    // `Object.assign` returns the new place after setting its position, so `gPlaces` has the order
    // of the podium and index 0 is the middle.
    this.gPlaces = PODIUM.map(([x, y]) => Object.assign(this.gGroupCamps.addChild(new CampPlace()), { x, y }));
    // The order is shared with `TAB_TEXTS` and with the page numbers in `isMarked`.
    const tabs = [StrongestKingdomMyTargetTab, StrongestKingdomTargetTab, StrongestKingdomStageRankTab];
    this.gStages.build({
      contest: kingdom,
      Icon: StrongestKingdomStageIcon,
      pages: tabs.map((Tab, i) => ({ textId: TAB_TEXTS[i], make: () => new Tab(...StageBoard.PAGE) })),
      // Page 0 checks the player's own goals and page 1 those of the nation. Page 2, the ranking,
      // has no goals, so `hasAward` gets undefined, as it does for both others if the stage is
      // unknown.
      isMarked(page) {
        const { own, camp } = kingdom().getStageInfoVo(kingdom().selectStage) ?? {};
        return hasAward([own, camp][page]);
      },
    });
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_STRONGEST_KINGDOM_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_STRONGEST_KINGDOM_RANK_AWARD_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(EventName.STRONGEST_KINGDOM_INFO_UPDATE, this.redraw);
    this.listen(EventName.STRONGEST_KINGDOM_CAMP_RANK_UPDATE, this.showCamps);
    this.listen(EventName.STRONGEST_KINGDOM_SELECT_STAGE, this.showStages);
    this.listenPerFrame(EventName.STRONGEST_KINGDOM_PRIVATE_UPDATE, this.showStages);
    this.listenPerFrame(EventName.STRONGEST_KINGDOM_CAMP_UPDATE, this.showStages);
    // Draws the stored state at once. The request below brings a newer one, whose event calls
    // `redraw` again.
    this.redraw();
    this.gStages.gTabs.setIndex(0);
    controller().sendStrongestKingdomInfoCmd();
    Timer.add(CAMP_RANK_EVERY, 0, this, this.askForCamps);
  }

  override deActive(): void {
    super.deActive();
    // Has to name the same owner and method as `Timer.add`. Without it, the requests would go on
    // after the page is gone.
    Timer.remove(this, this.askForCamps);
  }

  private askForCamps(): void {
    controller().sendStrongestKingdomCampRankUpdateCmd();
  }

  private redraw(): void {
    // Outside the contest the page keeps what it last drew.
    if (!kingdom().isActvityOpen) return;
    this.showCamps();
    this.gStages.redraw(this.gTxtActivityTime);
  }

  private showCamps(): void {
    // Rank 1 goes to index 0, in the middle. A rank beyond the three places is skipped, and a
    // place whose rank isn't in the list keeps its old content.
    for (const camp of kingdom().campRankList) this.gPlaces[camp.rank - 1]?.show(camp);
  }

  private showStages(): void {
    this.gStages.showStages();
  }
}
