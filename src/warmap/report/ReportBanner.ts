/*
 * Chooses a background by the outcome of a report and a title by both outcome and side, with the
 * questions answered by `./viewer`.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { MapFightReportVo } from './MapFightReportVo';
import { hasWon, isDecided, isOnAttack } from './viewer';

/** Says how the battle went for the viewer, who attacked or defended. */
export class ReportBanner extends BaseContainer {
  gBg: Image;
  gTitle: Image;

  constructor() {
    super('skins.reportBanner');
  }

  show(log: MapFightReportVo): void {
    const outcome = hasWon(log) ? 1 : 2;
    const side = isOnAttack(log) ? 'atk' : 'def';
    // An undecided battle hides the whole banner. The pictures are set all the same, with 2
    // standing for anything but a win.
    this.visible = isDecided(log);
    this.gBg.source = UrlManager.getFightResultLogBgUrl(`fight_resultBg2_${outcome}.png`);
    this.gTitle.source = UrlManager.getFightResultLogBgUrl(`fight_${side}ResultTxt_${outcome}.png`);
  }
}
