import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { PropLike } from '#ui/item/PropRow';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { propsOfAwards, propsOfLevelAwards } from '../target/records';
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
import type { HeroNumRankCfgVo } from './records';

const TEXT_PRIZE_OF = 7633003;

function showPrize(places: string, awards: readonly PropLike[]): void {
  const hint = LanguageUtil.getLanguage(TEXT_PRIZE_OF, places);
  PopPanelManager.getInstance().creatPanel('RewardBoxView')?.open({ awards, hint });
}

function showRangePrize({ lv_1, lv_2, opActLevelAward }: HeroNumRankCfgVo): void {
  showPrize(lv_1 === lv_2 ? `${lv_1}` : `${lv_1}-${lv_2}`, propsOfLevelAwards(opActLevelAward));
}

export class CampaignHallRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = CampaignHallRankManager.getInstance();
    this.addEventListener(EventName.GET_FIGHT_RANK_INFO, () => socket.request(C_ACTIVITY_QM_FIGHT_RANK_INFO));
    this.addEventListener(EventName.OPEN_BOX, ({ data: position }) => {
      const prize = manager.getRankAwardMsg()[position];
      if (prize) showPrize(`${manager.placeAt(position)}`, propsOfAwards(prize.award));
    });
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_RANK_CFG, manager.parseFightRankCFGMsgVo, manager);
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_RANK_INFO, manager.parseFightRankIfoMsgVo, manager);
  }
}

export class HeroNumRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = HeroNumRankManager.getInstance();
    this.addEventListener(EventName.HERO_NUM_RANK_PAENL_UPDATE_VIEW, () => socket.request(C_QM_HERO_NUM_RANK_INFO));
    this.addEventListener(EventName.OPEN_HERO_RANK_BOX, ({ data }) => showRangePrize(data));
    socket.addMsgListener(M_QM_HERO_NUM_RANK_CFG, manager.parseHeroNumRankCFGMsgVo, manager);
    socket.addMsgListener(M_QM_HERO_NUM_RANK_INFO, manager.parseHeroNumRankMsgVo, manager);
  }
}

export class LevelRankController extends Controller {
  override init(): void {
    const { socket } = this;
    const manager = LevelRankManager.getInstance();
    this.addEventListener(EventName.LEVEL_RANK_UPDATE_VIEW, () => socket.request(C_QM_MAIN_CITY_RANK_INFO));
    this.addEventListener(EventName.OPEN_LEVEL_RANK_BOX, ({ data }) => showRangePrize(data));
    socket.addMsgListener(M_QM_MAIN_CITY_RANK_CFG, manager.parseLevelRankCFGMsgVo, manager);
    socket.addMsgListener(M_QM_MAIN_CITY_RANK_INFO, manager.parseLevelRankMsgVo, manager);
  }
}
