import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { LinkText } from '#ui/link/LinkText';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { WarfareManager } from '../../army/WarfareManager';
import type { MapFightReportVo } from '../MapFightReportVo';
import { FightLogItemBaseView } from './FightLogItemBaseView';

const TEXT_DETAILS = 59011;
const TEXT_WON = 1000299;
const TEXT_LOST = 1000298;
const TEXT_NO_FIGHT = 1000557;
/** The results that the row's line describes fully, so that the report counts as read once it was seen. */
const READ_AT_SIGHT = [3, 4];

export const TARGET_COLOUR = '#e2c243';

/** What a row shows of its report. */
export interface RowLooks {
  /** Markup, with links. */
  readonly line: string;
  /** A frame of the map's sheet. */
  readonly title: string;
  readonly isGood: boolean;
  readonly hasDetails: boolean;
}

export const resultTitle = (n: number): string => `warMap_fightResult_${n}_png`;

/** The word for the outcome; `isWin` is null if there was no fight. */
export function outcomeWord(isWin: boolean | null, good = '#fffe8b'): string {
  if (isWin) return HtmlUtil.color(LanguageUtil.getLanguage(TEXT_WON), good);
  return HtmlUtil.color(LanguageUtil.getLanguage(isWin === null ? TEXT_NO_FIGHT : TEXT_LOST), ColorUtil.RED_STR);
}

export const isReadAtSight = ({ result }: MapFightReportVo): boolean => READ_AT_SIGHT.includes(result);

/** A report in the mail. A tap opens its details and marks it as read. */
export abstract class ReportRow extends FightLogItemBaseView<MapFightReportVo> {
  gTitleBg: Image;
  gResult: Image;
  gTxtTime: Label;
  gTxtDetails: Label;
  private gLine: LinkText;
  private gBubbleState: number;

  constructor() {
    super('skins.reportRow');
  }

  protected abstract looksOf(log: MapFightReportVo): RowLooks;

  protected abstract openDetails(log: MapFightReportVo): void;

  /** Whether the row says everything that the report contains. */
  protected needsNoReading(_log: MapFightReportVo): boolean {
    return false;
  }

  protected get tapTarget(): DisplayObject {
    return this;
  }

  protected override configUI(): void {
    this.gLine = this.addChild(new LinkText(470));
    this.gLine.size = 22;
    this.gLine.textColor = 0xede2d1;
    this.gLine.x = 20;
    this.gTxtDetails.htmlText = HtmlUtil.u(LanguageUtil.getLanguage(TEXT_DETAILS));
    this.onTap(this.tapTarget, this.onShowFightDetailsHandler);
  }

  override refreshBubbleState(): void {
    this.gBubbleState = WarfareManager.getInstance().getFightLogBubbleStateByFightId(this.gTabIndex, this.gVo.fightId);
    if (!this.gBubbleState) this.removeBubble();
    else if (this.needsNoReading(this.gVo)) this.removeBubbleState();
    else this.addBubble(this.width - 22, -4);
  }

  protected override updateView(): void {
    const { line, title, isGood, hasDetails } = this.looksOf(this.gVo);
    this.gLine.setText(line);
    this.gLine.y = Math.round(88 - this.gLine.textHeight / 2);
    this.gResult.source = `warMap_json.${title}`;
    this.gTitleBg.source = isGood ? 'warMap_json.warMap_fightTitleBg_png' : 'warMap_json.warMap_fightTitleBg4_png';
    this.gTxtTime.text = TimeUtil.getTimeStr(this.gVo.time, '/');
    this.gTxtDetails.visible = hasDetails;
    this.refreshBubbleState();
  }

  private onShowFightDetailsHandler(): void {
    if (this.gTxtDetails.visible) this.openDetails(this.gVo);
    this.removeBubbleState();
  }

  private removeBubbleState(): void {
    if (!this.gBubbleState) return;
    this.gBubbleState = 0;
    this.removeBubble();
    this.appDispatcher(EventName.SEND_BATTLE_LOG_BUBBLE, [[this.gTabIndex, this.gVo.fightId]]);
  }
}
