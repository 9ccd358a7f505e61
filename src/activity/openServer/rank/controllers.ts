/*
 * Connects the three rankings to the server and to their prize popups. A page asks for a ranking
 * through an event, the controller sends the request, and the answer goes straight to a parse
 * method of the manager, which tells the page. Taps on a prize box come back as another event and
 * open a popup. The prize tables have listeners here but no request.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampaignHallRankManager, HeroNumRankManager, LevelRankManager } from './managers';
import {
  C_ACTIVITY_QM_FIGHT_RANK_INFO,
  C_QM_HERO_NUM_RANK_INFO,
  C_QM_MAIN_CITY_RANK_INFO,
  M_ACTIVITY_QM_FIGHT_RANK_CFG,
  M_ACTIVITY_QM_FIGHT_RANK_INFO,
  M_QM_HERO_NUM_RANK_CFG,
  M_QM_HERO_NUM_RANK_INFO,
  M_QM_MAIN_CITY_RANK_CFG,
  M_QM_MAIN_CITY_RANK_INFO,
} from './messages';

export class CampaignHallRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = CampaignHallRankManager.getInstance();
    this.addEventListener(EventName.GET_FIGHT_RANK_INFO, () => socket.request(C_ACTIVITY_QM_FIGHT_RANK_INFO));
    // The event carries a list position, not a place. Position 0 reads the first prize and is
    // shown as place 1. A position past the end of the prizes opens nothing.
    this.addEventListener(EventName.OPEN_BOX, ({ data: position }) => {
      const prize = manager.getRankAwardMsg()[position];
      if (prize)
        PopPanelManager.creatPanel('campaignHall.CampaignHallRankBox')?.setData(manager.placeAt(position), prize);
    });
    // The parse methods use `this`, so the manager is passed along with the bare method.
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_RANK_CFG, manager.parseFightRankCFGMsgVo, manager);
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_RANK_INFO, manager.parseFightRankIfoMsgVo, manager);
  }
}

export class HeroNumRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = HeroNumRankManager.getInstance();
    this.addEventListener(EventName.HERO_NUM_RANK_PAENL_UPDATE_VIEW, () => socket.request(C_QM_HERO_NUM_RANK_INFO));
    // Here the event data is already the prize record, because the row looked it up before
    // sending. It goes to the box unchanged, and `setData` is skipped when no panel comes back.
    this.addEventListener(EventName.OPEN_HERO_RANK_BOX, ({ data }) =>
      PopPanelManager.creatPanel('heroNumRank.HeroNumRankBox')?.setData(data),
    );
    socket.addMsgListener(M_QM_HERO_NUM_RANK_CFG, manager.parseHeroNumRankCFGMsgVo, manager);
    socket.addMsgListener(M_QM_HERO_NUM_RANK_INFO, manager.parseHeroNumRankMsgVo, manager);
  }
}

export class LevelRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = LevelRankManager.getInstance();
    this.addEventListener(EventName.LEVEL_RANK_UPDATE_VIEW, () => socket.request(C_QM_MAIN_CITY_RANK_INFO));
    // As with the hero ranking, `data` is the `HeroNumRankCfgVo` for a range of places, not a
    // position.
    this.addEventListener(EventName.OPEN_LEVEL_RANK_BOX, ({ data }) =>
      PopPanelManager.creatPanel('levelRank.LevelRankBox')?.setData(data),
    );
    socket.addMsgListener(M_QM_MAIN_CITY_RANK_CFG, manager.parseLevelRankCFGMsgVo, manager);
    socket.addMsgListener(M_QM_MAIN_CITY_RANK_INFO, manager.parseLevelRankMsgVo, manager);
  }
}
