/*
 * Writes kills, deaths and prestige into the labels of whatever view has them, so that rows of
 * players and of units share one format.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { MapKDAVo } from '../MapFightReportVo';

const TEXT_KILLS = 1000498;
const TEXT_DEATHS = 1000499;
const TEXT_PRESTIGE = 1000500;

export function showScores(
  view: Record<'gTxtKills' | 'gTxtDeaths' | 'gTxtPrestige', Label>,
  { kills, deaths, prestige }: Pick<MapKDAVo, 'kills' | 'deaths' | 'prestige'>,
): void {
  view.gTxtKills.htmlText = LanguageUtil.getLanguage(TEXT_KILLS, HtmlUtil.color(kills, '#ffffff'));
  // Deaths arrive as a positive count and are shown negated: 12 becomes "-12", while 0 stays "0".
  view.gTxtDeaths.htmlText = LanguageUtil.getLanguage(TEXT_DEATHS, HtmlUtil.color(`${-deaths}`, ColorUtil.RED_STR));
  view.gTxtPrestige.htmlText = LanguageUtil.getLanguage(
    TEXT_PRESTIGE,
    HtmlUtil.color(`+${prestige}`, ColorUtil.GREEN_STR),
  );
}
