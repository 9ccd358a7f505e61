/*
 * Keeps the report that a window shows and puts the common buttons around it. A subclass gives the
 * skin, the height, the title and `updateView`, while `showPanel` stores the report, fills the
 * window and opens it. The buttons read the stored report when they are tapped, so `showPanel` has
 * to come first.
 */
import { EventName } from '#core/bus/EventName';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { AlertII } from '#ui/alert/AlertII';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BattleLogShareView } from './BattleLogShareView';
import type { MapFightReportVo } from './MapFightReportVo';
import { isOnAttack, viewerOf } from './viewer';

const TEXT_ASK_DELETE = 62011;
const WIDTH = 588;

/** The details of a report, with buttons to replay, share and delete it. */
export abstract class ReportPanel extends PopPanel {
  /**
   * A skin may lack this button and the next one, so both are checked before use.
   */
  gGroupReplay?: Group;
  gGroupShare?: Group;
  gGroupDelete: Group;
  protected gLogVo: MapFightReportVo;

  /** `tab` is the value of `MailPanelTabType` whose tab lists such reports. */
  constructor(
    skinName: string,
    height: number,
    title: number,
    private readonly tab: number,
  ) {
    super(skinName, Frame.DIALOG);
    this.setHeight(height);
    this.setSubImgTitle(title);
  }

  protected abstract updateView(log: MapFightReportVo): void;

  protected override configUI(): void {
    if (this.gGroupReplay) this.onTap(this.gGroupReplay, this.replay);
    if (this.gGroupShare)
      this.onTap(this.gGroupShare, () => BattleLogShareView.getInstance().show(this.gLogVo.fightId));
    this.onTap(this.gGroupDelete, this.askToDelete);
  }

  showPanel(log: MapFightReportVo): void {
    this.gLogVo = log;
    // Sharing and deleting are hidden together for a report that came from a shared link.
    for (const group of [this.gGroupShare, this.gGroupDelete]) if (group) group.visible = log.isShowShare;
    this.updateView(log);
    this.open();
  }

  protected setHeight(height: number): void {
    this.setSize(WIDTH, height);
  }

  protected replay(): void {
    this.requestReplay();
    this.close();
  }

  protected requestReplay(): void {
    // Held in a local, so that `returnTo` comes back to the replayed report even if `gLogVo` has
    // changed by then.
    const log = this.gLogVo;
    this.appDispatcher(EventName.REQUEST_FIGHT_REPLAY, {
      fightId: log.fightId,
      playerId: viewerOf(log).id,
      isDefence: !isOnAttack(log),
      returnTo: () => {
        // A shared report was opened from the chat, so the mail isn't open below this window yet.
        if (log.isShowShare) this.appDispatcher(EventName.SHOW_MAIL_PANEL, this.tab);
        this.showPanel(log);
      },
    });
  }

  private askToDelete(): void {
    // Read before the question is asked, so that a later change of `gLogVo` can't turn the answer
    // against another report.
    const { fightId } = this.gLogVo;
    const remove = () => {
      this.appDispatcher(EventName.SEND_BATTLE_LOG_DELETE_CMD, [this.tab, [fightId]]);
      this.close();
    };
    AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_DELETE), remove, this, NoAlertType.MAIL_DELETE);
  }
}
