/*
 * Tells a fight between players from the viewer's side, which for a shared report is the side of
 * the one who shared it. The side decides which opponent is named and whether the attacker's
 * result means a win or a loss. That outcome then sets the word, the title frame and the
 * background.
 */
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { LinkTextManager } from '#core/link/LinkTextManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { MapConst } from '../../tile/MapConst';
import type { MapFightReportVo } from '../MapFightReportVo';
import { hasWon, isDecided, isOnAttack } from '../viewer';
import { isReadAtSight, outcomeWord, ReportRow, type RowLooks, resultTitle, TARGET_COLOUR } from './ReportRow';

const TEXT_ATTACKED = 7501001;
const TEXT_WAS_ATTACKED = 7501002;

const isSeizure = ({ type }: MapFightReportVo) => type === MapType.SEIZE;

/** A fight against players, and what they or their nations hold. */
export class MapFightReportItemView extends ReportRow {
  protected looksOf(log: MapFightReportVo): RowLooks {
    const onAttack = isOnAttack(log);
    const isWin = isDecided(log) ? hasWon(log) : null;
    const [camp, name] = onAttack ? [log.defendCampId, log.targetName] : [log.campId, log.attackName];
    // A target without a name falls back to the name of its tile type. The fallback comes after
    // escaping, so an empty name still counts as missing.
    const foe = HtmlUtil.color(escapeMarkup(name) || MapConst.getMapTypeName(log.type), TARGET_COLOUR);
    const line = LanguageUtil.getLanguage(
      onAttack ? TEXT_ATTACKED : TEXT_WAS_ATTACKED,
      MapConst.getCampColorName2(camp) + foe,
      LinkTextManager.getMapMoveToPointLinkStr(log.posStr, log.posX, log.posY),
      outcomeWord(isWin),
    );
    // Frame 0 is a win, 1 a loss and 2 no fight. For a defender with result 1, hasWon is true and
    // the frame is 0.
    const title = resultTitle(isWin === null ? 2 : Number(!isWin));
    return { line, title, isGood: isWin === true, hasDetails: !this.needsNoReading(log) };
  }

  /**
   * This also decides hasDetails in looksOf, so a report that clears its own dot offers no details
   * either.
   */
  protected override needsNoReading(log: MapFightReportVo): boolean {
    return isReadAtSight(log) || isSeizure(log);
  }

  protected openDetails(log: MapFightReportVo): void {
    if (log.type === MapType.CITY_RES) this.appDispatcher(EventName.OPEN_FIGHT_COUNTRY_DETAILS_PANEL, log);
    else if (log.type === MapType.ROYAL_RES) this.appDispatcher(EventName.OPEN_ROYAL_BATTLE_REPORT_PANEL, log);
    else this.appDispatcher(EventName.OPEN_FIGHT_DETAILS_PANEL, log);
  }
}
