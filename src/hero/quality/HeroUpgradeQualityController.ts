/*
 * Connects the quality steps with the rest of the game. A request event makes it send the choices
 * kept by `HeroUpgradeQualityManager` and `HeroManager`, and the answer is passed on as events and
 * a message. Apart from that, it listens to changes in heroes, bag and city, and recounts whether
 * the building needs a bubble.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { attempt } from '#core/wire/Attempt';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroManager } from '../own/HeroManager';
import { HeroUpgradeSoulListMsgVo } from '../own/records';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';
import { C_HERO_UPGRADE_QUALITY, M_HERO_UPGRADE_QUALITY } from './messages';

const TEXT_UPGRADED = 7612009;

const manager = () => HeroUpgradeQualityManager.getInstance();
const heroes = () => HeroManager.getInstance();

/** Opens the cultivation window, sends the request for a step, and updates the bubble of the building. */
export class HeroUpgradeQualityController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL, ({ data }) => {
      const window = PopPanelManager.creatPanel('heroUpgradeQuality.HeroUpgradeQualityTabPanel');
      // Without data, the window opens at its first tab.
      window?.showPanel(data?.tabIndex ?? 0, data?.params);
    });
    this.addEventListener(EventName.HERO_UPGRADE_QUALITY_REQUEST, this.sendUpgrade, this);

    // One action can change heroes and bag together. `oncePerFrame` joins such events into one
    // recount, which matters because the recount goes through the steps and their materials.
    const recount = () => oncePerFrame(this.updateBubble, this);
    for (const type of [EventName.HERO_LIST_UPDATE, EventName.HERO_MSG_VO_UPDATE, EventName.DELETE_HERO]) {
      heroes().addEventListener(type, recount, this);
    }
    BagManager.getInstance().addEventListener(BagManager.UPDATE, recount, this);
    MainCityManager.getInstance().addEventListener(MainCityManager.MAINCITY_LEVEL_DATA, recount, this);
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, recount);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_UPGRADE_QUALITY, this.onUpgraded, this);
  }

  private sendUpgrade(): void {
    const { selectStep: step, selectSkillId: skillId } = manager();
    // Without a selected step there is nothing to send.
    if (!step) return;
    // Makes one list for each material of the step, in the order of `materialList`. A slot without
    // picks still gets its entry, so the position of a list tells its slot: with picks in slot 1
    // alone, the list for slot 0 still comes first.
    const bySlot = (idsOf: (slot: number) => number[]) =>
      step.materialList.map((_, slot) => new HeroUpgradeSoulListMsgVo(idsOf(slot)));
    const order = attempt(C_HERO_UPGRADE_QUALITY, {
      heroId: step.heroId,
      quality: step.quality,
      skillId,
      soulItemIdList: bySlot((slot) => heroes().getSelectSoulItemIdListByIndex(slot)),
      heroIdList: bySlot((slot) => heroes().getSelectHeroIdListByIndex(slot)),
    });
    // The materials stay locked until the answer, so the same ones can't be offered for another
    // step meanwhile.
    heroes().materials.lockUntilAnswered(order.until(M_HERO_UPGRADE_QUALITY));
  }

  private onUpgraded({ heroId }: M_HERO_UPGRADE_QUALITY): void {
    this.dispatcherEvent(EventName.HERO_UPGRADE_QUALITY_SUCCESS);
    const hero = heroes().getOneHeroInfoMsg(heroId);
    // The message needs the hero's coloured name, so it is left out if he isn't found. The events
    // are sent in either case.
    if (hero) Message.say(TEXT_UPGRADED, hero.colorName);
    this.dispatcherEvent(EventName.SHOW_GET_NEW_HERO_TIPS, { id: heroId, isDefaultQuality: false });
  }

  private updateBubble(): void {
    const city = MainCityManager.getInstance();
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.UPGRADE_QUALITY);
    // While the system is closed, the steps aren't checked and the flag is 0. Otherwise it is 1 if
    // some hero can take his next step.
    const flag = Number(isOpen && manager().hasStepToTake());
    // An unchanged flag isn't set again.
    if (flag === city.getMapRedBubble(MainCityMapId.UPGRADE_QUALITY_SCHOOL)) return;
    city.setMapRedBubble(MainCityMapId.UPGRADE_QUALITY_SCHOOL, flag);
  }
}
