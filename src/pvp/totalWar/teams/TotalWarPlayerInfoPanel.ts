/*
 * Shows one player's sheet in a dialog. `showPanel` notes whose data is wanted and hides the sheet
 * until `fill` receives it, either from the update event or straight from `showGloryPlayerInfo`,
 * which already has the record.
 */
import { EventName } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { TotalWarPlayerVo } from '../data/records';
import type { PlayerSheet } from './PlayerSheet';

const TITLE = 7624004;

export class TotalWarPlayerInfoPanel extends PopPanel {
  gSheet: PlayerSheet;
  private playerId = '';

  constructor() {
    super('skins.totalWarPlayerInfoPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  /** Opens the window, which is empty until the server has sent the player's record. */
  showPanel(playerId: string): void {
    this.playerId = playerId;
    this.gSheet.visible = false;
    this.open();
  }

  showGloryPlayerInfo(player: TotalWarPlayerVo): void {
    this.showPanel(player.playerInfo.playerId);
    this.fill(player);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TOTAL_WAR_PLAYER_INFO_UPDATE, ({ data }) => this.fill(data));
  }

  private fill(player: TotalWarPlayerVo): void {
    // An answer for a player opened earlier may arrive late, and must not replace the one now
    // wanted.
    if (player.playerInfo.playerId !== this.playerId) return;
    this.gSheet.visible = true;
    this.gSheet.show(player, player.deployList.length);
  }
}
