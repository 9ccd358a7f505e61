/*
 * Connects the socket, the event bus and the manager of the contest. Incoming messages go to the
 * manager's update methods, which store the data and send events, and three of these events come
 * back here to check the flag of the nation war. The views call the `send...` methods to ask for
 * fresh data. The ranking of a stage passes through a filter first, because the selected stage can
 * change while the answer is on its way.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attemptFreely } from '#core/wire/Attempt';
import { Questions } from '#core/wire/Questions';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CountryWarManager } from '../war/CountryWarManager';
import {
  C_STRONGEST_KINGDOM_CAMP_RANK,
  C_STRONGEST_KINGDOM_INFO,
  C_STRONGEST_KINGDOM_RANK,
  C_STRONGEST_KINGDOM_STAGE_RANK,
  M_STRONGEST_KINGDOM_CAMP_RANK,
  M_STRONGEST_KINGDOM_CAMP_UPDATE,
  M_STRONGEST_KINGDOM_INFO,
  M_STRONGEST_KINGDOM_PRIVATE_UPDATE,
  M_STRONGEST_KINGDOM_RANK,
  M_STRONGEST_KINGDOM_STAGE_RANK,
} from './messages';
import { StrongestKingdomManager } from './StrongestKingdomManager';

/** Sends and receives the messages about the strongest kingdom, and opens its two small windows. */
export class StrongestKingdomController extends Controller {
  private readonly kingdom = StrongestKingdomManager.getInstance();
  /** The stages whose rankings were asked for. */
  private readonly stages = new Questions<number>();

  override listNotification(): void {
    const open = (name: 'country.StrongestKingdomRankPanel' | 'country.StrongestKingdomRankAwardPanel') => {
      PopPanelManager.creatPanel(name, true);
      // Both windows ask for the same ranking. They open first, and the answer reaches them later
      // through the manager's event.
      this.socket.request(C_STRONGEST_KINGDOM_RANK);
    };
    this.addEventListener(EventName.OPEN_STRONGEST_KINGDOM_RANK_PANEL, () => open('country.StrongestKingdomRankPanel'));
    this.addEventListener(EventName.OPEN_STRONGEST_KINGDOM_RANK_AWARD_PANEL, () =>
      open('country.StrongestKingdomRankAwardPanel'),
    );
    const { STRONGEST_KINGDOM_INFO_UPDATE, STRONGEST_KINGDOM_PRIVATE_UPDATE, STRONGEST_KINGDOM_CAMP_UPDATE } =
      EventName;
    for (const type of [
      STRONGEST_KINGDOM_INFO_UPDATE,
      STRONGEST_KINGDOM_PRIVATE_UPDATE,
      STRONGEST_KINGDOM_CAMP_UPDATE,
    ]) {
      this.addEventListener(type, () => CountryWarManager.getInstance().checkFlag());
    }
  }

  override registerMsgHandler(): void {
    const { socket, kingdom } = this;
    // The manager's methods are passed unbound, so the third argument supplies their `this`.
    socket.addMsgListener(M_STRONGEST_KINGDOM_INFO, kingdom.updateInfo, kingdom);
    socket.addMsgListener(M_STRONGEST_KINGDOM_CAMP_RANK, kingdom.updateCampRank, kingdom);
    socket.addMsgListener(M_STRONGEST_KINGDOM_PRIVATE_UPDATE, kingdom.updatePrivate, kingdom);
    socket.addMsgListener(M_STRONGEST_KINGDOM_CAMP_UPDATE, kingdom.updateCamp, kingdom);
    socket.addMsgListener(M_STRONGEST_KINGDOM_RANK, kingdom.updateRank, kingdom);
    socket.addMsgListener(M_STRONGEST_KINGDOM_STAGE_RANK, (ranking) => {
      // Drops an answer that comes too late. If stage 2 was asked for and stage 3 is selected by
      // now, the ranking of stage 2 must not appear under stage 3.
      if (this.stages.answered === kingdom.selectStage) kingdom.updateStageRank(ranking);
    });
  }

  sendStrongestKingdomInfoCmd(): void {
    this.socket.request(C_STRONGEST_KINGDOM_INFO);
  }

  sendStrongestKingdomCampRankUpdateCmd(): void {
    this.socket.request(C_STRONGEST_KINGDOM_CAMP_RANK);
  }

  sendStrongestKingdomStageRankCmd(cycle: number, stageId: number): void {
    // Cleared before the request, so the ranking of the previous stage isn't taken for that of the
    // new one during the wait.
    this.kingdom.stageRanking = null;
    const request = attemptFreely(C_STRONGEST_KINGDOM_STAGE_RANK, { cycle, stageId });
    // Records the stage together with its request, which lets the listener above tell what an
    // answer belongs to.
    this.stages.add(stageId, request.until(M_STRONGEST_KINGDOM_STAGE_RANK));
  }
}
