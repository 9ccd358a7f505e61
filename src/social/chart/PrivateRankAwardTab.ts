import type { BusEvent } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_UNRANKED } from '#core/text/words';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { type RankAward, RankAwardList, type RankAwardRow } from './RankAwardList';

const TEXT_OWN_RANK = 64002;

/** The height of the page in a dialog with tabs. */
export const PAGE_HEIGHT = 706;

const { getLanguage } = LanguageUtil;

export const rankCaption = (rank: number, textId = TEXT_OWN_RANK): string =>
  getLanguage(textId, HtmlUtil.color(rank || getLanguage(TEXT_UNRANKED), '#f0f0f1'));

/** A ranking of players with awards for their places. */
export interface AwardedRanking {
  /** The event that is sent when the player's rank has arrived. */
  readonly event: BusEvent;
  readonly Row?: typeof RankAwardRow;
  /** 0 if the player isn't ranked, and null until the server has answered. */
  ownRank(): number | null;
  privateAwards(): readonly RankAward[];
}

/** The page with the awards for a player's own rank. */
export class PrivateRankAwardTab extends RankAwardList {
  constructor(
    private readonly contest: AwardedRanking,
    room = PAGE_HEIGHT,
  ) {
    super();
    // The tabs need the page's height when they add it.
    this.height = room;
  }

  override active(): void {
    super.active();
    this.showRows(this.contest.privateAwards(), this.contest.Row);
    this.listen(this.contest.event, this.refresh);
    this.refresh();
  }

  protected refresh(): void {
    const rank = this.contest.ownRank();
    this.gOwn.visible = rank !== null;
    if (rank !== null) this.showOwn(rankCaption(rank), rank, this.contest.privateAwards());
  }
}
