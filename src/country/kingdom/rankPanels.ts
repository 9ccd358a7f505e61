import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { RankBoard } from '#social/chart/RankBoard';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { PageTabs } from '../contest/PageTabs';
import { RankAwardList } from '../contest/RankAwardList';
import { CountryManager } from '../nation/CountryManager';
import { showRanking } from './kingdomTabs';
import { StrongestKingdomManager } from './StrongestKingdomManager';

const TITLES = { RANK: 267, AWARDS: 7609202 };
const PAGE_TEXTS = [7609206, 7609207];
const TEXT_OWN_RANK = 64002;
const TEXT_CAMP_RANK = 33442;
const TEXT_NO_OFFICE = 14103;
const TEXT_UNRANKED = 65774;
/** By tab: its label, and the type of its awards. */
const OFFICE_TEXTS = [33439, 65777, 65778, 65779, 33440, 33441];
const AWARD_TYPES = [1, 2, 3, 4, 5, 0];
/** All offices from this one on share their awards. */
const LESSER_OFFICES = 5;
const PAGE_HEIGHT = 706;
/** What the row of offices and the line of the player's own take from a page. */
const OFFICE_ROOM = 106;

const { getLanguage } = LanguageUtil;
const kingdom = () => StrongestKingdomManager.getInstance();
const captionOf = (textId: number, rank: number) =>
  getLanguage(textId, HtmlUtil.color(rank || getLanguage(TEXT_UNRANKED), '#f0f0f1'));
const ownAwardType = () => Math.min(LESSER_OFFICES, CountryManager.getInstance().getMyOffId());

/** The players, by their points of the whole contest. */
export class StrongestKingdomRankPanel extends PopPanel {
  gBoard: RankBoard;

  constructor() {
    super('skins.thousandFloorsTowerRankPanel', Frame.DIALOG);
    this.setSize(588, 849);
    this.setSubImgTitle(TITLES.RANK);
  }

  override active(): void {
    super.active();
    showRanking(this.gBoard, null);
    this.listen(GameDispatcher.getInstance(), EventName.STRONGEST_KINGDOM_RANK_UPDATE, () =>
      showRanking(this.gBoard, kingdom().ranking),
    );
  }
}

export class StrongestKingdomPrivateRankAwardTab extends RankAwardList {
  override active(): void {
    super.active();
    this.height = PAGE_HEIGHT;
    this.showRows(kingdom().getPrivateRankAwardConfigList());
    this.listen(GameDispatcher.getInstance(), EventName.STRONGEST_KINGDOM_RANK_UPDATE, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const rank = kingdom().ranking?.own.place ?? 0;
    this.showOwn(captionOf(TEXT_OWN_RANK, rank), rank, kingdom().getPrivateRankAwardConfigList());
  }
}

class OfficeAwards extends RankAwardList {
  constructor(private readonly awardType: number) {
    super();
  }

  override active(): void {
    super.active();
    const rank = kingdom().myCampRankVo?.rank ?? 0;
    this.height = PAGE_HEIGHT - OFFICE_ROOM;
    this.showRows(kingdom().getCountryRankAwardConfigList(this.awardType));
    this.showOwn(captionOf(TEXT_CAMP_RANK, rank), rank, kingdom().getCountryRankAwardConfigList(ownAwardType()));
  }
}

/** What the nation's rank wins for each office. */
export class StrongestKingdomCampRankAwardTab extends BaseContainer {
  gTabs: PageTabs;
  gTxtMyOff: Label;

  constructor() {
    super('skins.strongestKingdomCampRankAwardTab');
  }

  protected override configUI(): void {
    this.gTabs.setPages(
      AWARD_TYPES.map((type, i) => ({ textId: OFFICE_TEXTS[i], make: () => new OfficeAwards(type) })),
    );
  }

  override active(): void {
    super.active();
    this.gTxtMyOff.text = CountryManager.getInstance().getSelfOfficeConfigVo()?.offName ?? getLanguage(TEXT_NO_OFFICE);
    this.gTabs.setIndex(AWARD_TYPES.indexOf(ownAwardType()));
  }
}

export class StrongestKingdomRankAwardPanel extends PopPanel {
  gTabs: PageTabs;

  constructor() {
    super('skins.strongestKingdomRankAwardPanel', Frame.DIALOG);
    this.setSize(588, 849);
    this.setSubImgTitle(TITLES.AWARDS);
  }

  protected override configUI(): void {
    const pages = [StrongestKingdomPrivateRankAwardTab, StrongestKingdomCampRankAwardTab];
    this.gTabs.setPages(pages.map((Tab, i) => ({ textId: PAGE_TEXTS[i], make: () => new Tab() })));
  }

  override active(): void {
    super.active();
    this.gTabs.setIndex(0);
  }
}
