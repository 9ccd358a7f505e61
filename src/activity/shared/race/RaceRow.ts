import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { RankEntry } from '#social/chart/RankEntry';
import { RankRow } from '#social/chart/RankRow';
import { type PropLike, PropRow } from '#ui/item/PropRow';
import { ROW_WIDTH } from '../pageList';

const AWARDS = { left: 264, width: 332 };
const NAME_WIDTH = 158;
const COLOURS = { taken: 0xfbeab8, vacant: 0xa3957c };

export interface RaceEntry extends RankEntry {
  readonly awards: readonly PropLike[];
}

/** A row of the ranking, with the awards for its place. */
export class RaceRow extends RankRow {
  readonly gAwards: PropRow;

  constructor() {
    super(ROW_WIDTH);
    // The row has many parts because of its items. As a render group it scrolls without being prepared for drawing
    // again.
    this.isRenderGroup = true;
    this.gAwards = this.addChild(new PropRow());
    // Without this a tap on an item would also open the player's card.
    this.gAwards.addEventListener(EngineTouchEvent.TOUCH_TAP, (tap: EngineTouchEvent) => tap.stopPropagation());
  }

  protected override drawRow(entry: RaceEntry): void {
    super.drawRow(entry);
    const { awards, place, playerId } = entry;
    const { gAwards, gTxtName } = this;
    gTxtName.width = NAME_WIDTH;
    gTxtName.textColor = playerId ? COLOURS.taken : COLOURS.vacant;
    if (!playerId) {
      this.gImgBanner.visible = false;
      this.gPlace.vacantPlace = place;
    }
    gAwards.fit(awards, AWARDS.width, 'small');
    gAwards.x = AWARDS.left + AWARDS.width - gAwards.width;
    gAwards.y = (this.height - gAwards.cellWidth) / 2;
  }
}
