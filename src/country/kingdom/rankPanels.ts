import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { RankBoard } from '#social/chart/RankBoard';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ContestAwardWindow, ownAwardTab } from '../contest/rankAwardPages';
import { showRanking } from './kingdomTabs';
import { StrongestKingdomManager } from './StrongestKingdomManager';

const TITLES = { RANK: 267, AWARDS: 7609202 };

const kingdom = () => StrongestKingdomManager.getInstance();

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

export class StrongestKingdomRankAwardPanel extends ContestAwardWindow {
  constructor() {
    super(TITLES.AWARDS, {
      event: EventName.STRONGEST_KINGDOM_RANK_UPDATE,
      ownRank: () => kingdom().ranking?.own.place ?? 0,
      campRank: () => kingdom().myCampRankVo?.rank ?? 0,
      privateAwards: () => kingdom().getPrivateRankAwardConfigList(),
      campAwards: (type) => kingdom().getCountryRankAwardConfigList(type),
      ownAwardType: ownAwardTab,
    });
  }
}
