/*
 * Tells the player about his grade: one window names the present grade, the other announces a
 * change after a challenge. Names, team counts and the direction of the change are worked out by
 * TotalWarManager from scores alone. The effects of a rise live in one Cues object, which is
 * stopped at closing and before each new show.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { Cues } from '#fight/result/show/Cues';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { totalWar } from '../data/TotalWarManager';
import type { GradeBadge } from '../GradeBadge';

const TITLE = 341;
const TEXT_OWN_GRADE = 14451;
const TEXT_MORE_TEAMS = 7624119;
const RAYS = 1509;
const GLITTER = 1510;

export class TotalWarGradePanel extends PopPanel {
  gTxtOwn: Label;

  constructor() {
    super('skins.totalWarGradePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    const name = totalWar().getGradeName(totalWar().myScore);
    this.gTxtOwn.htmlText = `${LanguageUtil.getLanguage(TEXT_OWN_GRADE)}<font color="#ffffff">${name}</font>`;
  }
}

export class TotalWarGradeChangePanel extends PopPanel {
  gImgBg: Image;
  gGroupRays: Group;
  gGroupGrade: GradeBadge;
  gTxtGrade: Label;
  gTxtTeams: Label;
  private readonly cues = new Cues();

  constructor() {
    super('skins.totalWarGradeChangePanel', { ...Frame.BARE, bgIsAtTheTop: true });
    this.onTap(this, () => this.close());
  }

  showPanel(oldScore: number, score: number): void {
    // Sub-grades count downwards: from sub-grade 3 to 2 of the same grade gives 3 - 2 = 1, a rise.
    // An unchanged grade gives 0 and is shown as a rise too.
    const isRise = totalWar().gradeRise(oldScore, score) >= 0;
    const [before, teams] = [oldScore, score].map((one) => totalWar().getUnlockTeamCount(one));
    this.gImgBg.loadByURL(UrlManager.getTotalWarGradeChangeBg(isRise ? 1 : 2));
    this.gGroupGrade.score = score;
    this.gTxtGrade.text = totalWar().getFullGradeName(score);
    // The line about teams stays blank if both scores unlock the same number.
    this.gTxtTeams.text = teams === before ? '' : LanguageUtil.getLanguage(TEXT_MORE_TEAMS, teams);
    this.open();
    // Ends effects left from an earlier show, in case the window is used again before it was
    // closed.
    this.cues.stop();
    if (isRise) this.addTitleEffect();
  }

  override deActive(): void {
    super.deActive();
    this.cues.stop();
  }

  private addTitleEffect(): void {
    this.cues.play(RAYS, this.gGroupRays, 320, 330, 2);
    this.cues.play(GLITTER, this.gGroupRays, 120, 110);
    this.cues.play(GLITTER, this.gGroupRays, 520, 110, -1);
  }
}
