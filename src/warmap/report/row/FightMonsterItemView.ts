/*
 * Describes a fight against a monster or boss by sorting it on two questions: which kind of target
 * it was, and whether the result is decided. Those answers choose the line, the title frame and
 * the panel that a tap opens. A famous boss without a decided result is a case of its own: it has
 * a fixed line and no details, and it needs no reading.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL } from '#core/text/words';
import { escapeMarkup } from '#engine/text/markup';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { MapConst } from '../../tile/MapConst';
import type { MapFightReportVo } from '../MapFightReportVo';
import { isDecided, ReportResult } from '../viewer';
import { isReadAtSight, outcomeWord, ReportRow, type RowLooks, resultTitle, TARGET_COLOUR } from './ReportRow';

const TEXT_ATTACK = 41003;
const TEXT_FAMOUS_BEATEN = 994248;
const TEXT_FAMOUS_GONE = 994275;

const isFamous = ({ type }: MapFightReportVo) => type === MapType.FAMOUS_BOSS;
const hasFled = (log: MapFightReportVo) => isFamous(log) && !isDecided(log);

/**
 * Undecided results must leave first, since the code after the loss check takes what remains for a
 * win. A lost field boss fight gives 6 and a won one 5; an ordinary monster gives 4 or 3.
 */
function titleOf(log: MapFightReportVo): number {
  if (!isDecided(log)) return 2;
  if (log.result === ReportResult.LOST) return log.isFieldBossType ? 6 : 4;
  if (isFamous(log)) return 7;
  return log.isFieldBossType ? 5 : 3;
}

function lineOf(log: MapFightReportVo): string {
  if (hasFled(log)) return LanguageUtil.getLanguage(TEXT_FAMOUS_GONE);
  const isWin = log.result === ReportResult.WON;
  const told = (verb: number, target: string) =>
    `${LanguageUtil.getLanguage(verb)} ${HtmlUtil.color(target, TARGET_COLOUR)}${HtmlUtil.color(log.posStr, ColorUtil.GREEN_STR)}`;
  // A beaten famous boss is told by name and position alone, without a level or an outcome word.
  // Once lost to, it takes the common path below, still under its own name.
  if (isFamous(log) && isWin) return told(TEXT_FAMOUS_BEATEN, escapeMarkup(log.targetName));
  const kind = isFamous(log) ? escapeMarkup(log.targetName) : MapConst.getMapTypeName(log.type);
  const target = LanguageUtil.getLanguage(TEXT_LEVEL, log.level) + kind;
  return `${told(TEXT_ATTACK, target)} ${outcomeWord(isDecided(log) ? isWin : null)}`;
}

/** A fight against a monster, an invader or a boss. */
export class FightMonsterItemView extends ReportRow {
  protected looksOf(log: MapFightReportVo): RowLooks {
    const isGood = log.result === ReportResult.WON;
    return { line: lineOf(log), title: resultTitle(titleOf(log)), isGood, hasDetails: !hasFled(log) };
  }

  /**
   * A report with result 3 or 4 loses its unread dot as soon as the row is drawn, though its
   * details can still be opened unless a famous boss has fled.
   */
  protected override needsNoReading(log: MapFightReportVo): boolean {
    return isReadAtSight(log) || hasFled(log);
  }

  protected openDetails(log: MapFightReportVo): void {
    if (log.isFieldBossType) this.appDispatcher(EventName.OPEN_FIELD_BOSS_REPORT_PANEL, log);
    else if (isFamous(log)) this.appDispatcher(EventName.OPEN_MAP_FAMOUS_BOSS_REPORT_PANEL, log);
    else this.appDispatcher(EventName.OPEN_FIGHT_MONSTER_DETAIL_PANEL, log);
  }
}
