/*
 * Provides the two windows reached from buttons of the contest's main window: the ranking over the
 * whole contest and the awards for its places. Layout and drawing are left to the base panels,
 * which are given the manager or functions that read from it, the event that announces a new
 * ranking, and a row class. Both windows listen for the contest's info while they are active, and
 * close when it is over.
 */
import { EventName } from '#core/bus/EventName';
import { PrivateRankAwardTab } from '#social/chart/PrivateRankAwardTab';
import { RankAwardRow } from '#social/chart/RankAwardList';
import { RankRow } from '#social/chart/RankRow';
import { AWARDS_ROOM, ContestRankAwardPanel, ContestRankPanel } from '../contest/rankPages';
import { StrongestKingManager } from './StrongestKingManager';

const TITLE_AWARDS = 275;

const king = () => StrongestKingManager.getInstance();

class StrongestKingRankItem extends RankRow {}

/** The ranking of the players by their points in the whole contest. */
export class StrongestKingRankPanel extends ContestRankPanel {
  constructor() {
    super(king(), EventName.STRONGEST_KING_RANK_UPDATE, StrongestKingRankItem);
  }

  override active(): void {
    super.active();
    // Info also arrives while the contest is on, for instance when a stage changes, so the window
    // closes only if the contest is no longer open.
    this.listen(EventName.STRONGEST_KING_INFO_UPDATE, () => {
      if (!king().isActvityOpen) this.close();
    });
  }
}

class StrongestKingRankAwardItem extends RankAwardRow {}

export class StrongestKingRankAwardPanel extends ContestRankAwardPanel {
  constructor() {
    super(
      TITLE_AWARDS,
      new PrivateRankAwardTab(
        {
          event: EventName.STRONGEST_KING_RANK_UPDATE,
          Row: StrongestKingRankAwardItem,
          // Null means that no ranking has come yet; a player without a place has rank 0 instead.
          ownRank: () => king().myRankVo?.rank ?? null,
          privateAwards: () => king().getPrivateRankAwardConfigList(),
        },
        AWARDS_ROOM,
      ),
    );
  }

  override active(): void {
    super.active();
    this.listen(EventName.STRONGEST_KING_INFO_UPDATE, () => {
      if (!king().isActvityOpen) this.close();
    });
  }
}
