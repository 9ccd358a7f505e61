/*
 * Starts battles for campaign cities, and presents the victory with its rewards. An `ATTACK_CITY`
 * event leads to a request, and `FightController` then waits for the fight that belongs to it.
 * After a victory the view and the report are asked for together, and the rewards reach the rest
 * of the fight code through `FightManager`: they are emptied first and set when the report comes.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SoundUtil } from '#core/sound/SoundUtil';
import { attempt } from '#core/wire/Attempt';
import { askUntilCome } from '#core/wire/askUntilCome';
import { awardOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { FightController } from '../../control/FightController';
import { FightManager } from '../../data/FightManager';
import type { FightVo } from '../../data/FightVo';
import type { ResultView } from '../../data/fightModes';
import { M_CITY_ATTACK } from '../../data/messages';
import type { CityAttack } from './events';
import { C_CITY_ATTACK, C_CITY_REPORT_GET, M_CITY_REPORT } from './messages';

const TEXT_NO_TEAM = 1000128;
const VICTORY_SOUND = 1009;

/** Asks for the battles of the campaign, and for their rewards. */
export class CityFightController extends Controller {
  private readonly manager = FightManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.ATTACK_CITY, ({ data }) => this.attack(data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CITY_REPORT, this.onCityReportMsgHandler, this);
  }

  showFightCityResult(fight: FightVo): ResultView | null {
    // The view opens before the report comes, and must not show the last battle's rewards.
    this.manager.fightResultRewardVo = null;
    // This has to follow the clearing above; the other way round, a report that is already there
    // could be wiped.
    askUntilCome(C_CITY_REPORT_GET, M_CITY_REPORT);
    const view = PopPanelManager.creatPanel('fight.FightResultWinView');
    // The panel may be null. The sound and the flag for the tip don't depend on it, and the caller
    // gets the null.
    view?.showPanel(fight);
    SoundUtil.playEffectSound(VICTORY_SOUND);
    this.manager.isShowCityBattleTip = true;
    return view;
  }

  showCampaign(): void {
    const campaign = MapManager.getInstance();
    // After the furthest city, the map shows the next one, which may lie in another region.
    if (campaign.pastCityVO?.id === campaign.passCityId[campaign.passCityId.length - 1]) campaign.pastCityVO = null;
    this.dispatcherEvent(EventName.SHOW_CITY_MAP, { notShowLoadView: true });
  }

  private attack(order?: CityAttack | null): void {
    if (!order) {
      Message.say(TEXT_NO_TEAM);
      return;
    }
    const campaign = MapManager.getInstance();
    // A missing id or 0 falls through to the city attacked last, then to the newest open one, and
    // at last to 0. With `cityId` 0 and `attackId` 12, city 12 is attacked.
    const id = order.cityId || campaign.attackId || (campaign.getNewestOpenCityVo()?.cityvo.id ?? 0);
    const request = attempt(C_CITY_ATTACK, { id, fightId: order.embattleId }).until(M_CITY_ATTACK);
    // If nothing was sent, `attackId` and the noted yields keep their values, so a refused attempt
    // doesn't change what a later order without an id will attack.
    if (!request.isSent) return;
    campaign.attackId = id;
    // The victory view shows how much these yields have grown, so they are noted before the fight.
    const player = RoleManager.selfPlayerVo;
    player.lastheroExpYield = player.heroExpYield;
    player.lastmainCityExpYield = player.mainCityExpYield;
    // The callback passes on the resolved `id`, because `order.cityId` may be missing or 0.
    FightController.getInstance().awaitFight(request, () =>
      this.dispatcherEvent(EventName.OPEN_HERO_BATTLE_PANEL, { embattleId: order.embattleId, cityId: id }),
    );
  }

  private onCityReportMsgHandler({ heroList, itemList, curStar }: M_CITY_REPORT): void {
    const items = itemList.map(awardOf);
    // Only these three parts of the report are kept; `curStar` is unwrapped from its wire type to
    // a plain number.
    this.manager.setReward({ heroList, itemList: items, curStar: curStar.value });
  }
}
