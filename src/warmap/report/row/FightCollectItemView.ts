/*
 * Draws the mail row of a gathering report from the first of its awards alone. The base row calls
 * looksOf for what to draw, and a tap reaches openDetails, which sends the whole report on.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropManager } from '#items/prop/PropManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { MapAwardVo } from '../../tile/MapCheckVo';
import type { MapFightReportVo } from '../MapFightReportVo';
import { ReportRow, type RowLooks } from './ReportRow';

const TEXT_GATHERED = 1000495;

function lineOf({ propId, count }: MapAwardVo): string {
  // An item without config data gets an empty name, so a count of 5 then reads just "×5".
  const name = PropManager.getInstance().getPropConfigData(propId)?.name ?? '';
  return LanguageUtil.getLanguage(TEXT_GATHERED, HtmlUtil.color(`${name}×${count}`, ColorUtil.GREEN_STR));
}

export class FightCollectItemView extends ReportRow {
  protected looksOf({ awards: [first] }: MapFightReportVo): RowLooks {
    return { line: first ? lineOf(first) : '', title: 'warMap_collectResult_png', isGood: true, hasDetails: true };
  }

  protected openDetails(log: MapFightReportVo): void {
    this.appDispatcher(EventName.OPEN_FIGHT_COLLECT_DETAIL_PANEL, log);
  }
}
