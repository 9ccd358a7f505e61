/*
 * Links the pages of the building with the server and keeps their red dots current. Views send
 * events, which become requests here. Answers are stored in the managers first and then announced
 * by events, so listeners read the new values. Most of that news also leads to changed, which
 * schedules updateDots. That method refreshes the dots and sets one timer for the next moment when
 * time alone will alter them.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { Clock } from '#engine/time/Clock';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BagManager } from '#items/bag/BagManager';
import { awardOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroSoulDecomposeGetPropPanel } from '../compose/HeroSoulDecomposeGetPropPanel';
import { PetNewTipsView } from '../pet/info/PetNewTipsView';
import { PetManager } from '../pet/PetManager';
import { PetBaseManager } from './base/PetBaseManager';
import { PetHatchManager, PetHatchNestVo } from './hatch/PetHatchManager';
import {
  C_PET_BASE_LEVEL_UP,
  C_PET_BASE_STEP_UP,
  C_PET_HATCH_ADD_EGG,
  C_PET_HATCH_COMPOSE,
  C_PET_HATCH_TAKE_AWARD,
  C_PET_HATCH_UNLOCK,
  C_PET_RECRUIT,
  C_PET_RECRUIT_CHOOSE_ITEM,
  C_PET_RECRUIT_GET_STAGE_REWARD,
  C_PET_RELEASE,
  M_PET_BASE_INFO,
  M_PET_BASE_LEVEL_UP,
  M_PET_BASE_STEP_UP,
  M_PET_HATCH_ADD_EGG,
  M_PET_HATCH_COMPOSE,
  M_PET_HATCH_INFO,
  M_PET_HATCH_TAKE_AWARD,
  M_PET_HATCH_UNLOCK,
  M_PET_HATCH_UPDATE,
  M_PET_RECRUIT,
  M_PET_RECRUIT_CHOOSE_ITEM,
  M_PET_RECRUIT_GET_STAGE_REWARD,
  M_PET_RECRUIT_INFO,
  M_PET_RELEASE,
} from './messages';
import { PetBuildingManager } from './PetBuildingManager';
import { PetRecruitManager } from './recruit/PetRecruitManager';
import { PetRecruitResultPanel } from './recruit/PetRecruitResultPanel';

/** Handles the four pages of the pets' building: its base, recruiting, hatching and releasing. */
export class PetBuildingController extends Controller {
  private readonly base = PetBaseManager.getInstance();
  private readonly recruit = PetRecruitManager.getInstance();
  private readonly hatching = PetHatchManager.getInstance();
  /**
   * The pending timer for the next egg or free recruit. updateDots replaces it and clear cancels
   * it.
   */
  private timer = 0;

  override listNotification(): void {
    this.listenToOpenings();
    this.listenToRequests();
    // News after which a dot may appear or go. PET_BUILDING_DOTS_UPDATE must stay out of this
    // list: updateDots sends it, so each update would ask for another.
    for (const news of [
      EventName.PET_BASE_LEVEL_UP,
      EventName.PET_BASE_STEP_UP,
      EventName.PET_RECRUIT_INFO_UPDATE,
      EventName.PET_RECRUIT_RETURN,
      EventName.PET_RECRUIT_GET_STAGE_REWARD_UPDATE,
      EventName.PET_HATCH_ADD_EGG,
      EventName.PET_HATCH_TAKE_AWARD,
      EventName.PET_HATCH_UNLOCK_NEST,
      EventName.PET_HATCH_UPDATE,
      EventName.PET_HATCH_FISISH,
      EventName.MAIN_CITY_UPGRADE_LEVEL,
    ])
      this.addEventListener(news, this.changed, this);
    // Items in the bag can pay for things, so a dot may change without any message about the
    // building.
    BagManager.getInstance().addEventListener(BagManager.UPDATE, this.changed, this);
  }

  override registerMsgHandler(): void {
    this.hearOfBase();
    this.hearOfRecruiting();
    this.hearOfHatching();
    this.socket.addMsgListener(M_PET_RELEASE, ({ awardList }) => {
      // With no awards the panel is skipped, but the success event is still sent so that listeners
      // learn that the release is done.
      if (awardList.length)
        HeroSoulDecomposeGetPropPanel.getInstance().showPanel(awardList, UrlManager.getPetReleaseGetPropBg());
      this.dispatcherEvent(EventName.PET_RELEASE_SUCCESS);
    });
  }

  override gameStartCallBack(): void {
    // Each login makes a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.MONEY_UPDATE, this.changed, this);
    // Sets the first dots and the first timer after login, even if no news follows.
    this.changed();
  }

  override clear(): void {
    Clock.getInstance().clearTimeout(this.timer);
  }

  private listenToOpenings(): void {
    const { creatPanel } = PopPanelManager;
    this.addEventListener(EventName.OPEN_PET_BUILDING_PANEL, ({ data: tab }) => {
      // If mayUse refuses, window is null and nothing opens.
      const window = mayUse(SystemIconID.PET_BUILDING) ? creatPanel('pet.PetBuildingPanel', true) : null;
      // The test is against undefined because 0 is a valid tab, the base. Without a tab, the panel
      // is left to its own choice.
      if (tab !== undefined) window?.showPanel(tab);
    });
    this.addEventListener(EventName.OPEN_PET_BASE_STEP_VIEW_PANEL, () => creatPanel('pet.PetBaseStepViewPanel', true));
    this.addEventListener(EventName.OPEN_PET_RECRUIT_STAGE_REWARD_PANEL, () =>
      creatPanel('pet.PetRecruitStageRewardPanel', true),
    );
    this.addEventListener(EventName.OPEN_PET_RECRUIT_REWARD_PREVIEW_PANEL, () =>
      creatPanel('pet.PetRecruitRewardPreviewPanel', true),
    );
    this.addEventListener(EventName.OPEN_PET_RECRUIT_CHOOSE_WISH_ITEM_PANEL, () =>
      creatPanel('pet.PetRecruitChooseWishItemPanel', true),
    );
    // Panels that show data are filled right after they are created. The `?.` skips this if
    // creatPanel gives no panel.
    this.addEventListener(EventName.OPEN_PET_HATCH_SELECT_EGG_PANEL, ({ data }) =>
      creatPanel('pet.PetHatchSelectEggPanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_PET_HATCH_COMPOSE_PANEL, ({ data }) =>
      creatPanel('pet.PetHatchComposePanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_PET_HATCH_UNLOCK_PANEL, ({ data }) =>
      creatPanel('pet.PetHatchUnlockPanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_PET_RELEASE_PREVIEW_PANEL, ({ data }) =>
      creatPanel('pet.PetReleasePreviewPanel')?.showPanel(data),
    );
  }

  private listenToRequests(): void {
    const { socket } = this;
    // These attempts name the message that answers them, and the same message is handled in
    // hearOfBase or hearOfRecruiting. The requests further down are sent without naming an answer.
    this.addEventListener(EventName.SEND_PET_BASE_LEVEL_UP, () =>
      attempt(C_PET_BASE_LEVEL_UP).until(M_PET_BASE_LEVEL_UP),
    );
    this.addEventListener(EventName.SEND_PET_BASE_STEP_UP, () => attempt(C_PET_BASE_STEP_UP).until(M_PET_BASE_STEP_UP));
    this.addEventListener(EventName.SEND_PET_RECRUIT_CHOOSE_ITEM, ({ data: tid }) =>
      attempt(C_PET_RECRUIT_CHOOSE_ITEM, { tid }).until(M_PET_RECRUIT_CHOOSE_ITEM),
    );
    this.addEventListener(EventName.SEND_PET_RECRUIT, ({ data: times }) => socket.request(C_PET_RECRUIT, { times }));
    this.addEventListener(EventName.SEND_PET_RECRUIT_GET_STAGE_REWARD, ({ data: id }) =>
      socket.request(C_PET_RECRUIT_GET_STAGE_REWARD, { id }),
    );
    this.addEventListener(EventName.SEND_PET_HATCH_ADD_EGG, ({ data }) => socket.request(C_PET_HATCH_ADD_EGG, data));
    this.addEventListener(EventName.SEND_PET_HATCH_TAKE_AWARD, ({ data: id }) =>
      socket.request(C_PET_HATCH_TAKE_AWARD, { id }),
    );
    this.addEventListener(EventName.SEND_PET_HATCH_UNLOCK, ({ data: id }) =>
      socket.request(C_PET_HATCH_UNLOCK, { id }),
    );
    this.addEventListener(EventName.SEND_PET_HATCH_COMPOSE, ({ data }) => socket.request(C_PET_HATCH_COMPOSE, data));
    // The spread puts the chosen pets into a new array for the message, so the sender's own
    // collection isn't handed over.
    this.addEventListener(EventName.SEND_PET_RELEASE, ({ data }) => socket.request(C_PET_RELEASE, { list: [...data] }));
  }

  private hearOfBase(): void {
    const { socket, base } = this;
    // This message brings both values at once and has no event of its own, so it calls changed
    // directly. The two messages below each bring one value, and their events lead to changed
    // through the list in listNotification.
    socket.addMsgListener(M_PET_BASE_INFO, ({ level, step }) => {
      base.petBaseLevel = level.value;
      base.petBaseStep = step.value;
      this.changed();
    });
    socket.addMsgListener(M_PET_BASE_LEVEL_UP, ({ level }) => {
      base.petBaseLevel = level.value;
      this.dispatcherEvent(EventName.PET_BASE_LEVEL_UP);
    });
    socket.addMsgListener(M_PET_BASE_STEP_UP, ({ step }) => {
      base.petBaseStep = step.value;
      this.dispatcherEvent(EventName.PET_BASE_STEP_UP);
    });
  }

  private hearOfRecruiting(): void {
    const { socket, recruit } = this;
    // Sets the wish item and the counters before the event, as listeners may read both. The answer
    // to a recruit further down brings counters but leaves the wish item as it was.
    socket.addMsgListener(M_PET_RECRUIT_INFO, (message) => {
      recruit.wishItemId = message.wishItemId;
      recruit.setCounters(message);
      this.dispatcherEvent(EventName.PET_RECRUIT_INFO_UPDATE);
    });
    socket.addMsgListener(M_PET_RECRUIT_CHOOSE_ITEM, ({ tid }) => {
      recruit.wishItemId = tid;
      // This event isn't in the list of listNotification, so choosing a wish item doesn't recount
      // the dots.
      this.dispatcherEvent(EventName.PET_RECRUIT_WISH_ITEM_ID_CHANGE);
    });
    socket.addMsgListener(M_PET_RECRUIT, (message) => {
      recruit.setCounters(message);
      // The counters are already set here, so the result panel opens on the state after the
      // recruit.
      PetRecruitResultPanel.getInstance().show(message.rewardList.map(awardOf), message.times.value);
      this.dispatcherEvent(EventName.PET_RECRUIT_RETURN);
    });
    socket.addMsgListener(M_PET_RECRUIT_GET_STAGE_REWARD, ({ stageInfoList }) => {
      recruit.setStages(stageInfoList);
      this.dispatcherEvent(EventName.PET_RECRUIT_GET_STAGE_REWARD_UPDATE);
    });
  }

  private hearOfHatching(): void {
    const { socket, hatching } = this;
    socket.addMsgListener(M_PET_HATCH_INFO, ({ list }) => {
      // Replaces the whole list with new nest objects, so a nest object kept from before this
      // message is no longer the current one. The other hatching messages go through updateNest
      // instead.
      hatching.nestVoList = list.map((nest) => new PetHatchNestVo(nest));
      this.changed();
    });
    // Several nests can change in one message. Each is updated before the event goes out, and the
    // event carries the list of results, while the events for a single nest carry one result.
    socket.addMsgListener(M_PET_HATCH_UPDATE, ({ list }) =>
      this.dispatcherEvent(
        EventName.PET_HATCH_UPDATE,
        list.map((nest) => hatching.updateNest(nest)),
      ),
    );
    socket.addMsgListener(M_PET_HATCH_ADD_EGG, ({ nest }) =>
      this.dispatcherEvent(EventName.PET_HATCH_ADD_EGG, hatching.updateNest(nest)),
    );
    socket.addMsgListener(M_PET_HATCH_UNLOCK, ({ nest }) =>
      this.dispatcherEvent(EventName.PET_HATCH_UNLOCK_NEST, hatching.updateNest(nest)),
    );
    socket.addMsgListener(M_PET_HATCH_TAKE_AWARD, ({ nest, petId }) => {
      // The nest is updated and announced before the window with the new pet opens.
      this.dispatcherEvent(EventName.PET_HATCH_TAKE_AWARD, hatching.updateNest(nest));
      PetNewTipsView.getInstance().show(PetManager.getInstance().getShowPetVo(petId.value));
    });
    // Composing changes no nest here, so there is nothing to store and just the dots are checked.
    socket.addMsgListener(M_PET_HATCH_COMPOSE, () => this.changed());
  }

  private changed(): void {
    // One action can bring several pieces of news at once, such as a bag update and an answer.
    // Going through oncePerFrame lets them share one recount.
    oncePerFrame(this.updateDots, this);
  }

  private updateDots(): void {
    const building = PetBuildingManager.getInstance();
    const clock = Clock.getInstance();
    const { secondsToNews } = building;
    building.checkMainCityItemTip();
    this.dispatcherEvent(EventName.PET_BUILDING_DOTS_UPDATE);
    // The old timer goes first, so that at most one is pending however often this runs.
    clock.clearTimeout(this.timer);
    // With nothing awaited the value is infinite and no timer is set. Otherwise the wait is
    // rounded up to full seconds, so 12.3 gives 13000 ms and the moment has passed when the timer
    // ends. Its event is in the list of listNotification, so it brings control back here, where
    // the next wait is set. The same event serves for a free recruit.
    if (Number.isFinite(secondsToNews))
      this.timer = clock.setTimeout(
        () => this.dispatcherEvent(EventName.PET_HATCH_FISISH),
        this,
        1000 * Math.ceil(secondsToNews),
      );
  }
}
