/*
 * Connects the events and server messages of the star race to its manager and windows. Some events
 * become requests and others open a window. The config, info and ranking messages go straight to
 * the manager, while the answer to a draw is handled here.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodHeroUpgradeStarManager } from './GodHeroUpgradeStarManager';
import {
  C_AA_GODHERO_STAR_RANK_LIST,
  C_AA_GODHERO_STAR_STAGE_DRAW,
  M_AA_GODHERO_STAR_CFG,
  M_AA_GODHERO_STAR_INFO,
  M_AA_GODHERO_STAR_RANK_LIST,
  M_AA_GODHERO_STAR_STAGE_DRAW,
} from './messages';

const OPENED = 0;

export class GodHeroUpgradeStarController extends Controller {
  private readonly race = GodHeroUpgradeStarManager.getInstance();

  override listNotification(): void {
    const { socket, race } = this;
    this.addEventListener(EventName.REQUEST_GOD_HERO_STAR_UPGRADE_RANK_LIST, () =>
      socket.request(C_AA_GODHERO_STAR_RANK_LIST),
    );
    // The attempt runs until the draw's answer arrives. The awards are shown by the listener for
    // that message, not here.
    this.addEventListener(EventName.REQUEST_GOD_HERO_STAR_UPGRADE_DRAW, ({ data: { id } }) =>
      attempt(C_AA_GODHERO_STAR_STAGE_DRAW, { id }).until(M_AA_GODHERO_STAR_STAGE_DRAW),
    );
    this.addEventListener(EventName.OPEN_GOD_HERO_STAR_UPGRADE_STAGE_AWARD_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('GodHeroUpgradeStarBoxView')?.showStage(data),
    );
    this.addEventListener(EventName.OPEN_GOD_HERO_STAR_UPGRADE_RANK_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('GodHeroUpgradeStarRankView')?.showAwards(race.getRankConfVoList(), race.ownPlace),
    );
  }

  override registerMsgHandler(): void {
    const { socket, race } = this;
    // The manager goes along as the last argument because its methods are passed without their
    // object and need it as their this.
    socket.addMsgListener(M_AA_GODHERO_STAR_CFG, race.onGodHeroStarCfgHandler, race);
    socket.addMsgListener(M_AA_GODHERO_STAR_INFO, race.onGodHeroStarInfoHandler, race);
    socket.addMsgListener(M_AA_GODHERO_STAR_RANK_LIST, race.onGodHeroStarRankHandler, race);
    // The answer holds only the result and the box's id, so the awards are looked up in the
    // manager. Nothing is shown for another result or for an id that has no box.
    socket.addMsgListener(M_AA_GODHERO_STAR_STAGE_DRAW, ({ succ, id }) => {
      const box = race.stageOf(id);
      if (succ === OPENED && box) GetRewardTipsPanel.show(box.awards);
    });
  }
}
