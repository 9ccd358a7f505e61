/*
 * Links the contest's events, its server messages and `StrongestKingManager`. Events from the
 * windows become requests or open further windows, and the answers go to the manager, which holds
 * the state. Rankings of stages take a longer way: each request is noted with its stage, so that
 * an answer for a stage no longer selected can be left out.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt, attemptFreely } from '#core/wire/Attempt';
import { Questions } from '#core/wire/Questions';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import {
  C_STRONGEST_KING_DRAW,
  C_STRONGEST_KING_INFO,
  C_STRONGEST_KING_RANK,
  C_STRONGEST_KING_STAGE_RANK,
  M_STRONGEST_KING_INFO,
  M_STRONGEST_KING_PRIVATE_UPDATE,
  M_STRONGEST_KING_RANK,
  M_STRONGEST_KING_STAGE_RANK,
} from './messages';
import { StrongestKingManager } from './StrongestKingManager';

const TEXT_CLOSED = 1020213;

export class StrongestKingController extends Controller {
  private readonly king = StrongestKingManager.getInstance();
  /** The stages whose rankings were asked for. */
  private readonly stages = new Questions<number>();

  override listNotification(): void {
    const { socket } = this;
    // Both windows show the same ranking, so either one asks for it on opening. The window comes
    // first and is filled when the answer arrives.
    const openRanking = (name: 'StrongestKingRankPanel' | 'StrongestKingRankAwardPanel') => {
      PopPanelManager.creatPanel(name, true);
      socket.request(C_STRONGEST_KING_RANK);
    };
    this.addEventListener(EventName.OPEN_STRONGEST_KING_PANEL, () => this.openPanel());
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.STRONGEST_KING) this.openPanel();
    });
    // The flag may have been set before the icon existed, so it is given again once the icon is
    // there.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (data === SystemIconID.STRONGEST_KING) this.king.repeatFlag();
    });
    this.addEventListener(EventName.OPEN_STRONGEST_KING_RANK_PANEL, () => openRanking('StrongestKingRankPanel'));
    this.addEventListener(EventName.OPEN_STRONGEST_KING_RANK_AWARD_PANEL, () =>
      openRanking('StrongestKingRankAwardPanel'),
    );
    this.addEventListener(EventName.SEND_STRONGEST_KING_INFO_CMD, () => socket.request(C_STRONGEST_KING_INFO));
    this.addEventListener(EventName.SEND_STRONGEST_KING_RANK_CMD, () => socket.request(C_STRONGEST_KING_RANK));
    this.addEventListener(EventName.SEND_STRONGEST_KING_STAGE_RANK_CMD, ({ data: { cycle, stage } }) => {
      // Cleared before asking, so the ranking of the stage shown before doesn't pass for that of
      // the new one.
      this.king.stageRanking = null;
      const request = attemptFreely(C_STRONGEST_KING_STAGE_RANK, { cycle, stageId: stage });
      this.stages.add(stage, request.until(M_STRONGEST_KING_STAGE_RANK));
    });
    // A claim has no answer of its own here: the update of the player's data is what ends the
    // attempt.
    this.addEventListener(EventName.SEND_STRONGEST_KING_DRAW_CMD, ({ data: { cycle, stage, id } }) =>
      attempt(C_STRONGEST_KING_DRAW, { cycle, stageId: stage, id }).until(M_STRONGEST_KING_PRIVATE_UPDATE),
    );
  }

  override registerMsgHandler(): void {
    const { socket, king } = this;
    // The methods are handed over unbound, so `king` is passed along as their `this`.
    socket.addMsgListener(M_STRONGEST_KING_INFO, king.updateInfo, king);
    socket.addMsgListener(M_STRONGEST_KING_PRIVATE_UPDATE, king.updatePrivate, king);
    socket.addMsgListener(M_STRONGEST_KING_RANK, king.updateRank, king);
    socket.addMsgListener(M_STRONGEST_KING_STAGE_RANK, (ranking) => {
      // If stage 2 is asked for and then stage 3 is selected and asked for, the answer for 2 is
      // dropped and the one for 3 is kept.
      if (this.stages.answered === king.selectStage) king.updateStageRank(ranking);
    });
  }

  override gameStartCallBack(): void {
    this.king.checkFlag();
  }

  /**
   * A player who may not use the contest yet is turned away first, so the text that it is closed
   * is kept for those who could otherwise enter.
   */
  private openPanel(): void {
    if (!mayUse(SystemIconID.STRONGEST_KING)) return;
    if (this.king.isActvityOpen) PopPanelManager.creatPanel('StrongestKingPanel', true);
    else Message.say(TEXT_CLOSED);
  }
}
