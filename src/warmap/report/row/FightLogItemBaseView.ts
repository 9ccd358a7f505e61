import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MailPanelTabType } from '#core/const/MailPanelTabType';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { InvestigateMsgVo } from '../../scout/messages';
import { WarfareMapManager } from '../../store/WarfareMapManager';

interface LogRow<Log> {
  readonly vo: Log;
  /** One of `MailPanelTabType`. */
  readonly index: number;
}

/** The base of the mail's rows for battles, gatherings and scouts. */
export class FightLogItemBaseView<Log> extends BaseItemRenderer<LogRow<Log> | null> {
  /**
   * A link in the row sends this event to the row, with a place or a scout's report. The row then leads the player
   * there.
   */
  static readonly MOVE_TO_POINT = 'MOVE_TO_POINT';

  protected gVo: Log;
  protected gTabIndex: number;
  private gRedTips?: RedTipsHelp;

  protected override drawRow(row: LogRow<Log> | null): void {
    if (!row) return;
    this.setData(row.vo, row.index);
    this.clearEventListener();
    const isScouts = row.index === MailPanelTabType.INVESTIGATE;
    const lead = isScouts ? this.onInvestigateMoveToPointHandler : this.onMoveToPointHandler;
    this.addEventListener(FightLogItemBaseView.MOVE_TO_POINT, lead, this);
  }

  setData(vo: Log, tabIndex: number): void {
    this.gVo = vo;
    this.gTabIndex = tabIndex;
    this.updateView();
  }

  getData(): Log {
    return this.gVo;
  }

  /** Shows or hides the dot of an unread log. Rows with such a dot override this. */
  refreshBubbleState(): void {}

  addBubble(x = 0, y = 0): void {
    this.gRedTips ??= RedTipsHelp.getSelf();
    this.gRedTips.showTipIcon(this, x, y);
  }

  removeBubble(): void {
    this.gRedTips?.hideTipIcon(this);
  }

  override deActive(): void {
    super.deActive();
    this.reset();
  }

  reset(): void {
    this.clearEventListener();
    this.gRedTips?.dispose();
    this.gRedTips = undefined;
  }

  protected updateView(): void {}

  private clearEventListener(): void {
    this.removeEventListener(FightLogItemBaseView.MOVE_TO_POINT, this.onMoveToPointHandler, this);
    this.removeEventListener(FightLogItemBaseView.MOVE_TO_POINT, this.onInvestigateMoveToPointHandler, this);
  }

  private onMoveToPointHandler({ data }: LumEvent<{ posX: number; posY: number }>): void {
    this.leadToTile(data.posX, data.posY);
  }

  /** Leads to the other player's city, whether he was scouted or was the one who scouted. */
  private onInvestigateMoveToPointHandler({ data }: LumEvent<InvestigateMsgVo>): void {
    const isOwn = data.atkUserId.toString() === RoleManager.getInstance().selfPlayerVo.userId;
    if (isOwn) this.leadToTile(data.defPosX.value, data.defPosY.value);
    else this.leadToTile(data.atkPosX.value, data.atkPosY.value);
  }

  private leadToTile(x: number, y: number): void {
    this.appDispatcher(EventName.CLOSE_MAIL_PANEL);
    const { inMap } = WarfareMapManager.getInstance();
    this.appDispatcher(inMap ? EventName.MAP_MOVE_TO_POINT : EventName.ENTER_WARFARE_MAP, { pos: { x, y } });
  }
}
