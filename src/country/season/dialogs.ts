/*
 * Sets up the season's windows for the ranking, its awards and the shop on top of shared base
 * windows. The classes here keep hardly anything themselves: they pass on title numbers, row
 * classes and the update event, and give functions or getters that read the managers when the base
 * asks. New data is thus picked up without being copied into the windows.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { PropShopPanel } from '#pay/shop/PropShopPanel';
import { PropShopTabView } from '#pay/shop/PropShopTabView';
import { boardOf } from '#social/chart/ContestRankVo';
import { PrivateRankAwardTab } from '#social/chart/PrivateRankAwardTab';
import { RankAwardRow } from '#social/chart/RankAwardList';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { CampRankAwardTab, ContestAwardWindow } from '../contest/ContestAwardWindow';
import { CountryManager } from '../nation/CountryManager';
import { MergeSeasonManager } from './MergeSeasonManager';

const TEXT_SCORE = 1000232;

const manager = () => MergeSeasonManager.getInstance();

class MergeSeasonRankItem extends RankRow {}

export class MergeSeasonRankPanel extends RankWindow {
  constructor() {
    super(267, EventName.MERGE_SEASON_RANK_UPDATE, MergeSeasonRankItem);
  }

  protected ranking(): Ranking {
    return boardOf(manager().ranking, LanguageUtil.getLanguage(TEXT_SCORE));
  }
}

class MergeSeasonRankAwardItem extends RankAwardRow {}

class MergeSeasonPrivateRankAwardTab extends PrivateRankAwardTab {}

class MergeSeasonCampRankAwardTab extends CampRankAwardTab {}

export class MergeSeasonRankAwardPanel extends ContestAwardWindow {
  constructor() {
    super(
      275,
      {
        event: EventName.MERGE_SEASON_RANK_UPDATE,
        Row: MergeSeasonRankAwardItem,
        // Null means that there is no ranking yet. A rank of 0 stays 0, since `??` replaces only
        // null and undefined.
        ownRank: () => manager().ranking?.own.rank ?? null,
        // Here a missing camp entry becomes 0, not null as above.
        campRank: () => manager().myCampRankVo?.rank.value ?? 0,
        privateAwards: () => manager().getPrivateRankAwardConfigList(),
        campAwards: (type) => manager().getCountryRankAwardConfigList(type),
        // The id of the player's office serves as his type of award.
        ownAwardType: () => CountryManager.getInstance().getMyOffId(),
      },
      [MergeSeasonPrivateRankAwardTab, MergeSeasonCampRankAwardTab],
    );
  }
}

class MergeSeasonShopTabView extends PropShopTabView {}

export class MergeSeasonShopPanel extends PropShopPanel {
  constructor() {
    super();
    this.setImgTitle(329);
  }

  protected override get pageTypes(): readonly number[] {
    return PropShopManager.getInstance().mergeSeasonShopTypes;
  }

  protected override initClasss(): void {
    // Gives one class for each page type, so both lists have the same length: three types give the
    // tab class three times.
    this.gClass = this.pageTypes.map(() => MergeSeasonShopTabView);
  }
}
