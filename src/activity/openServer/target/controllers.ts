/*
 * Connects the three kinds of targets to the server. A claim event from a page becomes a request
 * with the target's id, and the listeners pass target lists and claim states to the managers. The
 * target list and the states come in separate messages.
 */
import { EventName } from '#core/bus/EventName';
import { TargetController } from '../../shared/targets/TargetController';
import { CampaignHallLevelManager, CampaignHallSelfFightManager, HeroNumManager } from './managers';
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

export class CampaignHallSelfFightController extends TargetController {
  override init(): void {
    const { socket } = this;
    const manager = CampaignHallSelfFightManager.getInstance();
    // `onClaim` is given the manager together with the function that sends the request, so this
    // class just names the command and its field.
    this.onClaim(EventName.GET_SELF_FIGHT_AWARD, manager, (awardId) =>
      socket.request(C_ACTIVITY_QM_FIGHT_AWARD, { awardId }),
    );
    socket.addMsgListener(M_ACTIVITY_QM_FIGHT_CFG, manager.parseSelfFightCFGMsgVo, manager);
    // The new state after a claim also comes this way, as a list, because there is no listener for
    // a single target here.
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
    // Unlike the list above, this answer holds one target and updates that one alone.
    socket.addMsgListener(M_ACTIVITY_HERONUM_TARGET_GET, manager.parseGettedStateVo, manager);
  }
}

export class CampaignHallLevelController extends TargetController {
  override init(): void {
    const { socket } = this;
    const manager = CampaignHallLevelManager.getInstance();
    // Levels have no separate target id: the level itself is sent, in a field spelled `Lv`.
    this.onClaim(EventName.GET_ACT_LEVEL_AWARD, manager, (Lv) => socket.request(C_OP_ACT_LEVELING_AWARD, { Lv }));
    // The parse method takes the rows and not the whole message, so the arrow function unpacks
    // `cfg` first.
    socket.addMsgListener(M_OP_ACT_LEVELING_CFG, ({ cfg }) => manager.parseLevelCfgMsgVoArr(cfg), this);
    socket.addMsgListener(M_OP_ACT_LEVELING_INFO, manager.parseLevelInfoMsgVoArr, manager);
  }
}
