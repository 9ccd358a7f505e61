import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { followJump } from '#guide/functionOpen/followJump';
import { MapManager } from '#pve/campaign/data/MapManager';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { ClaimState } from '../shared/ClaimState';
import { KingsComeManager } from './KingsComeManager';
import type { KingsComeTaskCfgListVo } from './KingsComeTaskCfgListVo';

const PASS_AWARDS = HandlerType.OPEN_CITY_MAP_ACHIEVEMRNT;

/**
 * Whether the award is claimed in this window. Other awards are claimed where their task is done, and the row's button
 * only leads there.
 */
const isClaimedHere = ({ realAward, funcID }: KingsComeTaskCfgListVo): boolean =>
  realAward === 1 && funcID !== PASS_AWARDS;

export class KingsComeTaskItem extends ClaimRow<KingsComeTaskCfgListVo> {
  gImgBg: Image;

  constructor() {
    super('skins.kingComeItem');
    this.gImgBg.loadByURL(UrlManager.getKingsComeItemBg());
  }

  protected describe(task: KingsComeTaskCfgListVo): Claim {
    const { type, propList, funcID, funcParame } = task;
    return {
      title: this.titleOf(task),
      awards: propList,
      state: KingsComeManager.getInstance().getTaskStatusList().get(type) ?? ClaimState.LOCKED,
      claim: () =>
        isClaimedHere(task)
          ? this.appDispatcher(EventName.KINGS_COME_GET_AWARD, type)
          : this.leadTo(funcID, funcParame),
      // A player who hasn't passed enough cities is led to the campaign's map, since he can claim nothing in the
      // awards' window yet.
      go: () =>
        funcID === PASS_AWARDS ? this.leadTo(HandlerType.OPEN_CITY_MAP_VIEW) : this.leadTo(funcID, funcParame),
    };
  }

  private titleOf({ param, desc }: KingsComeTaskCfgListVo): string {
    if (!param) return desc;
    const campaign = MapManager.getInstance();
    const need = campaign.getCityPassAwardVoFromId(param)?.passNum ?? 0;
    return desc.replace('{0}', `${campaign.getAllPassCityCount()}/${need}`);
  }

  private leadTo(jump: number, param = ''): void {
    followJump(param ? `${jump},${param}` : `${jump}`, () => this.appDispatcher(EventName.CLOSE_KINGS_COME_PANEL));
  }
}
