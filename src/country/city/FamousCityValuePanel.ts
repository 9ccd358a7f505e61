/*
 * Ranks the camps by the points of the famous cities they hold. The table is worked out anew
 * whenever the window becomes active, by matching the list of famous cities with the current
 * owners in `CountryManager`, and it isn't redrawn while it stays open.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { RoleManager } from '#player/role/RoleManager';
import type { RankBoard } from '#social/chart/RankBoard';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { CountryManager } from '../nation/CountryManager';
import { CountryType } from '../nation/constants';

const TITLE = 7609004;
const TEXT_VALUE = 7609008;
const TEXT_HELD = 7609009;

/** The ranking of a merged server's camps by the value of their famous cities. */
export class FamousCityValuePanel extends PopPanel {
  gBoard: RankBoard;

  constructor() {
    super('skins.famousCityValuePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    const country = CountryManager.getInstance();
    const famous = WarfareManager.getInstance().famousCities.all();
    const camps = Object.values(CountryType)
      .map((camp) => {
        // A famous city without a record at its position has no `campId` to compare, so it counts
        // for no camp.
        const held = famous.filter(({ x, y }) => country.cities.at(x, y)?.campId === camp);
        return { camp, count: held.length, points: ArrayUtls.sum(held, ({ points }) => points) };
      })
      .sort((a, b) => b.points - a.points);
    // Places follow the sorted order, without shared ranks: 50, 30 and 30 points give the places
    // 1, 2 and 3.
    const entries = camps.map(({ camp, count, points }, i) => {
      return {
        place: i + 1,
        name: country.getCampName(camp),
        value: `${points}`,
        note: LanguageUtil.getLanguage(TEXT_HELD, count),
      };
    });
    // `entries` keeps the order of `camps`, so one index fits both. A player without a nation gets
    // -1, hence no entry, and his own place stays undefined.
    const own = entries[camps.findIndex(({ camp }) => camp === RoleManager.selfPlayerVo.campid)];
    this.gBoard.show(entries, {
      heading: LanguageUtil.getLanguage(TEXT_VALUE),
      ownPlace: own?.place,
      ownValue: own?.value,
    });
  }
}
