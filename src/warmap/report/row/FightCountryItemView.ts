/*
 * Tells a city fight by comparing the attacking and defending camps with the logged-in player's
 * own, and hands the base row its line, title and background choice. The details label takes the
 * tap instead of the whole row, and the tap sends the report on to the country details panel.
 */
import { EventName } from '#core/bus/EventName';
import { LinkTextManager } from '#core/link/LinkTextManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { escapeMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import type { MapFightReportVo } from '../MapFightReportVo';
import { hasWon } from '../viewer';
import { outcomeWord, ReportRow, type RowLooks, resultTitle } from './ReportRow';

const TEXT_ATTACKED = 1000496;
const TEXT_DEFENDED = 1000497;

/** A fight for a nation's city, as the player's nation sees it. */
export class FightCountryItemView extends ReportRow {
  protected override get tapTarget(): DisplayObject {
    return this.gTxtDetails;
  }

  protected override configUI(): void {
    super.configUI();
    this.gTxtDetails.textColor = 0x85a7d1;
  }

  protected looksOf(log: MapFightReportVo): RowLooks {
    const { campid } = RoleManager.getInstance().selfPlayerVo;
    const onAttack = log.campId === campid;
    const isOurs = onAttack || log.defendCampId === campid;
    // This asks whether the other side won, so a result that is neither 0 nor 1 counts as good for
    // attacker and defender alike. A defender with result 1 gets hasWon(log, true) = false, hence
    // isGood is true.
    const isGood = !isOurs || !hasWon(log, !onAttack);
    const line = LanguageUtil.getLanguage(
      onAttack ? TEXT_ATTACKED : TEXT_DEFENDED,
      escapeMarkup(log.targetName),
      LinkTextManager.getMapMoveToPointLinkStr(log.posStr, log.posX, log.posY),
      outcomeWord(isGood, '#ffffff'),
    );
    // A fight between two other camps keeps an empty line and takes title 0, the one for a good
    // outcome.
    return { line: isOurs ? line : '', title: resultTitle(Number(!isGood)), isGood, hasDetails: true };
  }

  protected openDetails(log: MapFightReportVo): void {
    this.appDispatcher(EventName.OPEN_FIGHT_COUNTRY_DETAILS_PANEL, log);
  }
}
