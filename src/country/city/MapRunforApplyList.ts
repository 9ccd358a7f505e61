/*
 * Lists the applicants for the city that `runforVo` currently describes and counts down to the end
 * of the applications. It requests nothing itself and reads the record at each `active`, so the
 * data must be loaded before the window opens.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import type { RankBoard } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { greenTime } from '#warmap/activity/timeTexts';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { TEXT_OVER } from './texts';

const TITLE = 82;
const TEXT_KILLS = 1000679;
const TEXT_TIME_LEFT = 1000514;
const TEXT_NOBODY = 7609007;

const { getLanguage } = LanguageUtil;

class MapRunforApplyItem extends RankRow {}

/** The players who apply to govern a city, ranked by their kills. */
export class MapRunforApplyList extends PopPanel {
  gBoard: RankBoard;
  gTxtTime: Label;

  constructor() {
    super('skins.mapRunforApplyList', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    // The row class is set here so that it is in place before `active` calls `show`.
    this.gBoard.Row = MapRunforApplyItem;
  }

  override active(): void {
    super.active();
    const { killsRank, endTime } = WarfareManager.getInstance().runforVo;
    // Converts each applicant to the board's general form. Rank 1 with 12 kills becomes place 1
    // with the value '12', and the level goes into the note.
    const entries = killsRank.map(({ rank, name, playerId, level, kills }) => {
      return { place: rank, name, playerId, value: `${kills}`, note: getLanguage(TEXT_LEVEL, level) };
    });
    this.gBoard.show(entries, { heading: getLanguage(TEXT_KILLS), hint: getLanguage(TEXT_NOBODY) });
    countDown(this.gTxtTime, endTime, (left) =>
      left ? getLanguage(TEXT_TIME_LEFT, greenTime(left)) : getLanguage(TEXT_OVER),
    );
  }
}
