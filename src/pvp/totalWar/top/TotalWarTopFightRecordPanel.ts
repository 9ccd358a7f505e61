/*
 * Lists the decided matches of one zone. showPanel remembers season and zone, clears the old rows,
 * opens the window and then sends the request; onZone takes the answer for that zone and turns it
 * into rows without likes.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { showLog } from '../../shared/PvpLogWindow';
import type { ZoneNews } from '../data/events';
import { type MatchLine, TotalWarTop64To32Item } from './TotalWarTop64To32Item';

const TITLE = 7624002;
/**
 * Read at groupType - 1, so type 1 takes the first text and type 6 the last.
 */
const TIER_TEXTS = [7624111, 7624112, 7624113, 7624114, 7624115, 7624116];

/** The matches that a zone has fought, the latest first. */
export class TotalWarTopFightRecordPanel extends PopPanel {
  private readonly gList = new LumScroller(() => new TotalWarTop64To32Item(564), 564, 780, 0, 6);
  private season = 0;
  private zoneId = 0;

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(588, 858);
    this.setSubImgTitle(TITLE);
    this.gList.position.set(12, 62);
    this.addChild(this.gList);
  }

  showPanel(season: number, zoneId: number): void {
    this.season = season;
    this.zoneId = zoneId;
    this.gList.updateData([], true);
    this.open();
    this.appDispatcher(EventName.SEND_TOTAL_WAR_BATTLE_ZONE_INFO, { season, battleZone: zoneId });
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_BATTLE_ZONE_INFO_UPDATE, this.onZone);
  }

  private onZone({ data }: LumEvent<ZoneNews>): void {
    if (data.season !== this.season || data.zoneId !== this.zoneId) return;
    // filter makes a new array, so the sort below leaves data.list alone, which TopMatchPage may
    // be keeping as its own list.
    const fought = data.list.filter(({ winner }) => winner);
    // The higher groupType comes first, then the lower groupId: type 5 group 1, type 6 group 2 and
    // type 6 group 1 end up in reverse.
    const lines = fought
      .sort((a, b) => b.groupType - a.groupType || a.groupId - b.groupId)
      .map(
        (match): MatchLine => ({
          match,
          caption: LanguageUtil.getLanguage(TIER_TEXTS[match.groupType - 1]),
          takesLikes: false,
        }),
      );
    showLog(this.gList, lines);
  }
}
