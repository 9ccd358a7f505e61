/*
 * Writes a side's troop total and remainder as texts and passes their difference along: 500 and
 * 320 give 180.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { ReportSideView } from './ReportSideView';

const TEXT_TOTAL = 1000480;
const TEXT_LEFT = 1000481;

export function showTroops(side: ReportSideView, total: number, left: number): void {
  side.showTroops(LanguageUtil.getLanguage(TEXT_TOTAL, total), LanguageUtil.getLanguage(TEXT_LEFT, left), total - left);
}
