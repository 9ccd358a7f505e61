import { LanguageUtil } from '#core/text/LanguageUtil';
import {
  type AwardedRanking,
  PAGE_HEIGHT,
  type PrivateRankAwardTab,
  rankCaption,
} from '#social/chart/PrivateRankAwardTab';
import { type RankAward, RankAwardList } from '#social/chart/RankAwardList';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import type { PageTabs } from '#ui/window/PageTabs';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';

const PAGE_TEXTS = [33438, 32305];
const TEXT_CAMP_RANK = 33442;
const TEXT_NO_OFFICE = 14103;
/** For each tab its caption, and the type of its awards. */
const OFFICE_TEXTS = [33439, 65777, 65778, 65779, 33440, 33441];
const AWARD_TYPES = [1, 2, 3, 4, 5, 0];
/** This office and all lower ones share a tab. */
const LESSER_OFFICES = 5;
/** The height of the tabs for the offices and of the line with the player's own office. */
const OFFICE_ROOM = 106;

const { getLanguage } = LanguageUtil;

/** The tab with the awards for the player's own office. */
export const ownAwardTab = (): number => Math.min(LESSER_OFFICES, CountryManager.getInstance().getMyOffId());

/** A contest with a ranking of the players and one of the nations. */
interface RankedContest extends AwardedRanking {
  /** 0 if the nation isn't ranked. */
  campRank(): number;
  campAwards(type: number): readonly RankAward[];
  ownAwardType(): number;
}

class OfficeAwards extends RankAwardList {
  constructor(
    private readonly contest: RankedContest,
    private readonly awardType: number,
  ) {
    super();
    this.height = PAGE_HEIGHT - OFFICE_ROOM;
  }

  override active(): void {
    super.active();
    const { contest } = this;
    const rank = contest.campRank();
    this.showRows(contest.campAwards(this.awardType), contest.Row);
    this.showOwn(rankCaption(rank, TEXT_CAMP_RANK), rank, contest.campAwards(contest.ownAwardType()));
  }
}

/** The page with the awards for a nation's rank. They depend on the player's office. */
export class CampRankAwardTab extends BaseContainer {
  gTabs: PageTabs;
  gTxtMyOff: Label;

  constructor(contest: RankedContest) {
    super('skins.strongestKingdomCampRankAwardTab');
    this.gTabs.setPages(
      AWARD_TYPES.map((type, i) => ({ textId: OFFICE_TEXTS[i], make: () => new OfficeAwards(contest, type) })),
    );
  }

  override active(): void {
    super.active();
    this.gTxtMyOff.text = CountryManager.getInstance().getSelfOfficeConfigVo()?.offName ?? getLanguage(TEXT_NO_OFFICE);
    this.gTabs.setIndex(AWARD_TYPES.indexOf(ownAwardTab()));
  }
}

/** The window with the awards of both rankings of a contest, each on a tab. */
export abstract class ContestAwardWindow extends PopPanel {
  gTabs: PageTabs;

  constructor(
    titleId: number,
    contest: RankedContest,
    pages: readonly [typeof PrivateRankAwardTab, typeof CampRankAwardTab],
  ) {
    super('skins.strongestKingdomRankAwardPanel', Frame.DIALOG);
    this.setSubImgTitle(titleId);
    this.gTabs.setPages(pages.map((Tab, i) => ({ textId: PAGE_TEXTS[i], make: () => new Tab(contest) })));
  }

  override active(): void {
    super.active();
    this.gTabs.setIndex(0);
  }
}
