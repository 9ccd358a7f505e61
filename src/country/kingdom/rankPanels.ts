/*
 * Supplies the contest's two ranking windows: the players' ranking, and the awards for players and
 * nations. Both only configure shared windows with the contest's manager, its row classes and the
 * event that announces a new ranking. The award window receives functions instead of values, so it
 * reads the manager's state at the time of each call.
 */
import { ContestRankPanel } from '#activity/contest/rankPages';
import { EventName } from '#core/bus/EventName';
import { PrivateRankAwardTab } from '#social/chart/PrivateRankAwardTab';
import { RankAwardRow } from '#social/chart/RankAwardList';
import { RankRow } from '#social/chart/RankRow';
import { CampRankAwardTab, ContestAwardWindow, ownAwardTab } from '../contest/ContestAwardWindow';
import { StrongestKingdomManager } from './StrongestKingdomManager';

const TITLE_AWARDS = 7609202;

const kingdom = () => StrongestKingdomManager.getInstance();

class StrongestKingdomRankItem extends RankRow {}

/** The ranking of the players by their points in the whole contest. */
export class StrongestKingdomRankPanel extends ContestRankPanel {
  constructor() {
    super(kingdom(), EventName.STRONGEST_KINGDOM_RANK_UPDATE, StrongestKingdomRankItem);
  }
}

class StrongestKingdomRankAwardItem extends RankAwardRow {}

class StrongestKingdomPrivateRankAwardTab extends PrivateRankAwardTab {}

class StrongestKingdomCampRankAwardTab extends CampRankAwardTab {}

export class StrongestKingdomRankAwardPanel extends ContestAwardWindow {
  constructor() {
    super(
      TITLE_AWARDS,
      {
        event: EventName.STRONGEST_KINGDOM_RANK_UPDATE,
        Row: StrongestKingdomRankAwardItem,
        // Null as long as there is no ranking, whereas a missing rank of the nation is given as 0
        // below.
        ownRank: () => kingdom().ranking?.own.rank ?? null,
        campRank: () => kingdom().myCampRankVo?.rank ?? 0,
        privateAwards: () => kingdom().getPrivateRankAwardConfigList(),
        // Nations' awards are given by office, so the list has to be asked for with a `type`; the
        // players' list needs none.
        campAwards: (type) => kingdom().getCountryRankAwardConfigList(type),
        ownAwardType: ownAwardTab,
      },
      [StrongestKingdomPrivateRankAwardTab, StrongestKingdomCampRankAwardTab],
    );
  }
}
