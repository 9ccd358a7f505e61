import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { TapGuard } from '#ui/widget/TapGuard';
import { CampaignHallLevelManager, CampaignHallSelfFightManager, HeroNumManager, type TargetManager } from './managers';
import {
  C_ACTIVITY_HERONUM_TARGET_GET,
  C_ACTIVITY_QM_FIGHT_AWARD,
  C_OP_ACT_LEVELING_AWARD,
  M_ACTIVITY_HERONUM_TARGET_CFG,
  M_ACTIVITY_HERONUM_TARGET_GET,
  M_ACTIVITY_HERONUM_TARGET_INFO,
  M_ACTIVITY_QM_FIGHT_CFG,
  M_ACTIVITY_QM_FIGHT_INFO,
  M_OP_ACT_LEVELING_CFG,
  M_OP_ACT_LEVELING_INFO,
} from './messages';

export type ClaimEvent = 'GET_SELF_FIGHT_AWARD' | 'GET_HERO_NUM_AWARD' | 'GET_ACT_LEVEL_AWARD';

class TargetController extends Controller {
  /** The next target slides under the finger after a claim, so the pause holds for all of them. */
  private readonly guard = new TapGuard();

  protected onClaim(event: ClaimEvent, manager: TargetManager, send: (id: number) => void): void {
    this.addEventListener(event, ({ data: id }) => {
      if (!this.guard.pass()) return;
      manager.gId = id;
      send(id);
    });
  }
}

export class CampaignHallSelfFightController extends TargetController {
  override init(): void {
    const { socket } = this;
    const manager = CampaignHallSelfFightManager.getInstance();
    this.onClaim(EventName.GET_SELF_FIGHT_AWARD, manager, (awardId) =>
      socket.request(C_ACTIVITY_QM_FIGHT_AWARD, { awardId }),
    );
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_CFG, manager.parseSelfFightCFGMsgVo, manager);
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_INFO, manager.parseGettedMsgVo, manager);
  }
}

export class HeroNumController extends TargetController {
  override init(): void {
    const { socket } = this;
    const manager = HeroNumManager.getInstance();
    this.onClaim(EventName.GET_HERO_NUM_AWARD, manager, (awardId) =>
      socket.request(C_ACTIVITY_HERONUM_TARGET_GET, { awardId }),
    );
    socket.addMsgListener(M_ACTIVITY_HERONUM_TARGET_CFG, manager.parseHeroNumCFGMsgVo, manager);
    socket.addMsgListener(M_ACTIVITY_HERONUM_TARGET_INFO, manager.parseGettedMsgVo, manager);
    socket.addMsgListener(M_ACTIVITY_HERONUM_TARGET_GET, manager.parseGettedStateVo, manager);
  }
}

export class CampaignHallLevelController extends TargetController {
  override init(): void {
    const { socket } = this;
    const manager = CampaignHallLevelManager.getInstance();
    this.onClaim(EventName.GET_ACT_LEVEL_AWARD, manager, (Lv) => socket.request(C_OP_ACT_LEVELING_AWARD, { Lv }));
    socket.addMsgListener(M_OP_ACT_LEVELING_CFG, ({ cfg }) => manager.parseLevelCfgMsgVoArr(cfg), this);
    socket.addMsgListener(M_OP_ACT_LEVELING_INFO, manager.parseLevelInfoMsgVoArr, manager);
  }
}
