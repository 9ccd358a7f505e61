/*
 * Builds the window with the three rankings and the window with the awards for places. Each page
 * asks for its own ranking when it becomes active, and the answer reaches it through the manager
 * and `STRONGEST_ARMY_RANK_UPDATE`. Both windows also listen for new contest info and close once
 * the contest is no longer open.
 */
import { type BusEvent, EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { boardOf } from '#social/chart/ContestRankVo';
import { LiveRankPage } from '#social/chart/LiveRankPage';
import { PrivateRankAwardTab } from '#social/chart/PrivateRankAwardTab';
import { RankAwardRow } from '#social/chart/RankAwardList';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { Frame } from '#ui/window/Frame';
import type { PageTabs } from '#ui/window/PageTabs';
import { PopPanel } from '#ui/window/PopPanel';
import { AWARDS_ROOM, ContestRankAwardPanel } from '../contest/rankPages';
import { RankType } from './records';
import { StrongestArmyManager } from './StrongestArmyManager';

const TITLES = { RANKING: 267, AWARDS: 275 };
const TEXT_OWN_PLACE = 14114;
const TEXT_PLACE_HERE = 1020228;
const TEXT_UNRANKED = 14111;
const TEXT_SCORE = 33446;
/**
 * The window opens on the first of these. Only that page speaks of a place on the player's own
 * server, so it has its own text.
 */
const PAGES = [
  { textId: 1020225, type: RankType.OWN_SERVER, ownText: TEXT_PLACE_HERE },
  { textId: 1020226, type: RankType.PLAYERS, ownText: TEXT_OWN_PLACE },
  { textId: 1020224, type: RankType.SERVERS, ownText: TEXT_OWN_PLACE },
] as const;
const PAGE = { width: 552, height: 706 };

const { getLanguage } = LanguageUtil;
const army = () => StrongestArmyManager.getInstance();

class StrongestArmyRankItem extends RankRow {}

class ArmyRankPage extends LiveRankPage {
  constructor(private readonly kind: (typeof PAGES)[number]) {
    super(PAGE.width, PAGE.height);
  }

  /**
   * The event is named without regard to the type it carries. An answer for another page may
   * therefore cause a redraw, but `ranking` still reads its own kind.
   */
  protected get changes(): readonly BusEvent[] {
    return [EventName.STRONGEST_ARMY_RANK_UPDATE];
  }

  /**
   * Asks again whenever the page becomes active, so a ranking kept from an earlier visit is
   * brought up to date.
   */
  override active(): void {
    super.active();
    this.appDispatcher(EventName.SEND_STRONGEST_ARMY_RANK_CMD, { type: this.kind.type });
  }

  protected get Row(): typeof StrongestArmyRankItem {
    return StrongestArmyRankItem;
  }

  /**
   * Before the first answer `rankingOf` may give nothing, and the page then has to be drawn
   * without a ranking. A missing place and the place 0 both give the text for the unranked.
   * `ownWords` comes last so that it wins over a field of that name in `extras`.
   */
  protected ranking(): Ranking {
    const { type, ownText } = this.kind;
    const ranking = army().rankingOf(type);
    const [entries, extras] = boardOf(ranking, getLanguage(TEXT_SCORE));
    const ownWords = `${getLanguage(ownText)}：${ranking?.own.rank || getLanguage(TEXT_UNRANKED)}`;
    return [entries, { ...extras, ownWords }];
  }
}

/** Closes a window that is still open when the contest ends. */
function closeWhenOver(this: PopPanel): void {
  // `this` is the window that listens, since `listen` calls its handlers on it; an arrow function
  // here would have no window to close.
  if (!army().isActvityOpen) this.close();
}

/** The window with the contest's three rankings. */
export class StrongestArmyRankPanel extends PopPanel {
  gTabs: PageTabs;

  constructor() {
    super('skins.strongestArmyRankPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLES.RANKING);
    // Each page gets the whole row of `PAGES`, so its request, its data and its wording can't get
    // out of step.
    this.gTabs.setPages(PAGES.map((kind) => ({ textId: kind.textId, make: () => new ArmyRankPage(kind) })));
  }

  override active(): void {
    super.active();
    this.listen(EventName.STRONGEST_ARMY_INFO_UPDATE, closeWhenOver);
    this.gTabs.setIndex(0);
  }
}

class StrongestArmyRankAwardItem extends RankAwardRow {}

/** The window with the awards for places in the ranking `OWN_SERVER`. */
export class StrongestArmyRankAwardPanel extends ContestRankAwardPanel {
  constructor() {
    super(
      TITLES.AWARDS,
      new PrivateRankAwardTab(
        {
          event: EventName.STRONGEST_ARMY_RANK_UPDATE,
          Row: StrongestArmyRankAwardItem,
          // Gives null, not undefined, while there is no ranking. As a function it reads the place
          // anew after each update.
          ownRank: () => army().rankingOf(RankType.OWN_SERVER)?.own.rank ?? null,
          privateAwards: () => army().rankAwards.all(),
        },
        AWARDS_ROOM,
      ),
    );
  }

  /**
   * The places come from the ranking of the player's own server, which may not have been loaded
   * yet, so the window asks for it itself.
   */
  override active(): void {
    super.active();
    this.listen(EventName.STRONGEST_ARMY_INFO_UPDATE, closeWhenOver);
    this.appDispatcher(EventName.SEND_STRONGEST_ARMY_RANK_CMD, { type: RankType.OWN_SERVER });
  }
}
