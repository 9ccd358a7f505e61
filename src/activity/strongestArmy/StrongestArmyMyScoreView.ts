import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { listParam } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { LinedTips } from '#ui/tips/LinedTips';
import { StrongestArmyManager } from './StrongestArmyManager';

/** The id of the parameter that lists the kinds of scores, in the order in which they are shown. */
const PARAM_KINDS = 1213;
const TEXT_TITLE = 1020229;
const TEXT_TOTAL = 33447;
/** The text for the first kind. The texts of the other kinds have the next numbers. */
const FIRST_KIND_TEXT = 1020230;
const WIDTH = 487;
const COLUMNS = 2;
const LINES = { x: 20, top: 122, pitchX: 234, pitchY: 46 };
const INK = { title: 0xf0f0f1, line: 0x9d8b71 };

const army = () => StrongestArmyManager.getInstance();

/** The tips that show how the player's score is made up. */
export class StrongestArmyMyScoreView extends LinedTips {
  override active(): void {
    super.active();
    this.listen(EventName.STRONGEST_ARMY_INFO_UPDATE, () => {
      if (!army().isActvityOpen) this.close();
    });
  }

  showTips(): void {
    const kinds = listParam(PARAM_KINDS);
    const lines = Math.ceil(kinds.length / COLUMNS);
    this.setSize(WIDTH, LINES.top + lines * LINES.pitchY + 20);
    this.begin();
    this.writeCentred(LanguageUtil.getLanguage(TEXT_TITLE), 19, 28, INK.title);
    this.writeCentred(LanguageUtil.getLanguage(TEXT_TOTAL) + army().score, 58, 22, INK.line);
    this.rule(98, 'skin_line_json.skin_line_8_png');
    for (const [i, kind] of kinds.entries()) {
      const x = LINES.x + (i % COLUMNS) * LINES.pitchX;
      const y = LINES.top + Math.floor(i / COLUMNS) * LINES.pitchY;
      const score = HtmlUtil.color(army().getTypeScore(kind), ColorUtil.GREEN_STR);
      this.write(LanguageUtil.getLanguage(FIRST_KIND_TEXT + kind - 1) + score, x, y, 22, INK.line);
    }
  }
}
