/*
 * Draws one range of places in a ranking, with its awards, as a list row. The constructor fits the
 * spacing of the items to the row's width, and `drawRow` then fills in an entry and sets the
 * height from the number of awards.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_PLACES } from '#core/text/words';
import type { EngineImage } from '#engine/ui/EngineImage';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropRow } from '#ui/item/PropRow';
import type { PlaceAwards } from './RaceManager';

const MEDALS = 3;
const RANGE_SIZE = 18;
const HEIGHT = 108;
const MARGIN = 10;

interface PlaceAwardsEntry extends PlaceAwards {
  /** True if the player holds one of these places now. */
  readonly isOwn: boolean;
}

/** The awards for a range of places. With more than five items, the row gets further lines. */
export class RankAwardItemView extends BaseItemRenderer<PlaceAwardsEntry> {
  gImgBg: EngineImage;
  gPlace: RankPlace;
  gAwards: PropRow;

  constructor(width = 548) {
    super('skins.RankAwardItem');
    this.width = width;
    const { gAwards } = this;
    gAwards.pitchX = (width - gAwards.x - MARGIN) / gAwards.perLine;
    gAwards.y = (HEIGHT - gAwards.cellWidth) / 2;
  }

  protected override drawRow(entry: PlaceAwardsEntry): void {
    const { min, max, awards, isOwn } = entry;
    const { gPlace, gAwards } = this;
    this.gImgBg.source = isOwn ? 'chart_json.chart_row_own_png' : 'chart_json.chart_row_png';
    gPlace.place = min;
    // This has to follow the setting of `place`, since it replaces what was set for `min` alone.
    // Places 4 to 10 show as a range, while a single place 4 keeps its number.
    if (min > MEDALS && max > min) {
      gPlace.gImgMedal.source = null;
      gPlace.gTxtPlace.text = LanguageUtil.getLanguage(TEXT_PLACES, min, max);
      gPlace.gTxtPlace.size = RANGE_SIZE;
    }
    gAwards.swap(awards);
    // With five items to a line, seven awards add one `pitchY`. Without the inner `max`, an empty
    // list would give -1 lines and a row that is too low.
    this.height = HEIGHT + Math.max(0, Math.ceil(awards.length / gAwards.perLine) - 1) * gAwards.pitchY;
  }
}
