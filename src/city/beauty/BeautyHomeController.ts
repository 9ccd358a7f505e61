/*
 * Connects the beauty screens with the server. Screens dispatch events, which here open windows or
 * send commands; the answers go either to BeautyHomeManager, which stores them and tells the
 * screens to redraw, or to short handlers that show a message or a reward. It also has the red dot
 * worked out again when the city level, the bag or the player's resources change.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { attempt } from '#core/wire/Attempt';
import type { CommandClass } from '#core/wire/BaseCmd';
import { HeroManager } from '#hero/own/HeroManager';
import { BagManager } from '#items/bag/BagManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BeautyHomeManager } from './BeautyHomeManager';
import type { HeldBeauty } from './events';
import {
  C_BEAUTY_ADD_INTIMACY,
  C_BEAUTY_HOME_INVITE,
  C_BEAUTY_HOME_LOOK,
  C_BEAUTY_HOME_QUESTION,
  C_BEAUTY_RAND_SUMMON,
  C_BEAUTY_RELEASE,
  C_BEAUTY_SKILL_UPGRADE,
  M_BEAUTY_HOME_ADD,
  M_BEAUTY_HOME_ARREST_UPDATE,
  M_BEAUTY_HOME_DEL_ARREST,
  M_BEAUTY_HOME_INFO,
  M_BEAUTY_HOME_INFO_UPDATE,
  M_BEAUTY_HOME_INVITE,
  M_BEAUTY_HOME_LOOK,
  M_BEAUTY_HOME_PROTO_RETURN,
  M_BEAUTY_HOME_QUESTION,
  M_BEAUTY_HOME_UPDATE,
  M_BEAUTY_RAND_SUMMON,
} from './messages';
import { BeautyState } from './rows';

const TEXT_COMFORTED = 7304100;
const TEXT_RECOVERED = 7304101;
const TEXT_INVITED = 7304102;
const TEXT_RAISED = 7304103;
const TEXT_RELEASED = 7304104;

/**
 * These windows differ only in event and name, so one loop in listNotification registers them all.
 * The data of the event is handed to the window's open unchanged.
 */
const WINDOWS = [
  ['OPEN_BEAUTY_HOME_ONLY_PANEL', 'beautyhome.BeautyHomeOnlyPanel'],
  ['OPEN_BEAUTY_HOME_GRANT_AWARD_PANEL', 'beautyhome.BeautyHomeGrantAwardPanel'],
  ['OPEN_BEAUTY_HOME_SKILL_PANEL', 'beautyhome.BeautyHomeSkillPanel'],
  ['OPEN_BEAUTY_CATCH_INFO_PANEL', 'beautyhome.BeautyHomeCatchInfoPanel'],
] as const;
const nameOf = (beautyId: number) => HeroManager.getInstance().getHeroConfigData(beautyId)?.colorName;
/** Several commands have the same answer, which names the command. */
const answers =
  ({ CMD }: CommandClass) =>
  ({ cmdId }: M_BEAUTY_HOME_PROTO_RETURN) =>
    cmdId === CMD;
/**
 * The owner's id is a 64-bit object in the program and travels as a string. The beauty's id alone
 * would not do, as two players can each own the same beauty.
 */
const valuesOf = ({ playerId, beautyId }: HeldBeauty) => ({ playerId: playerId.toString(), beautyId });

export class BeautyHomeController extends Controller {
  private readonly manager = BeautyHomeManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, this.updateBubble, this);
    // Items are part of the price of a skill, so a change in the bag can switch the red dot on or
    // off.
    BagManager.getInstance().addEventListener(BagManager.UPDATE, this.updateBubble, this);
    this.addEventListener(EventName.OPEN_BEAUTY_HOME_PANEL, this.openBeautyHomePanel, this);
    for (const [event, name] of WINDOWS) {
      this.addEventListener(EventName[event], ({ data }) => PopPanelManager.creatPanel(name)?.open(data));
    }
    this.addEventListener(EventName.OPEN_SUCC_QUESTION_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('beautyhome.BeautyHomeSuccPanel')?.open(data),
    );
    this.addEventListener(EventName.REQUEST_SUMMON_BEAUTY, () =>
      attempt(C_BEAUTY_RAND_SUMMON).until(M_BEAUTY_RAND_SUMMON),
    );
    // The answer to this command is shared with the skill upgrade and the release. The check on
    // cmdId keeps the answer to one of them from ending an attempt at another.
    this.addEventListener(EventName.ADD_BEAUTY_INTIMACY, ({ data }) =>
      attempt(C_BEAUTY_ADD_INTIMACY, data).until(M_BEAUTY_HOME_PROTO_RETURN, answers(C_BEAUTY_ADD_INTIMACY)),
    );
    this.addEventListener(EventName.BEAUTY_HOME_SKILL_UPGRADE, ({ data }) =>
      attempt(C_BEAUTY_SKILL_UPGRADE, data).until(M_BEAUTY_HOME_PROTO_RETURN, answers(C_BEAUTY_SKILL_UPGRADE)),
    );
    this.addEventListener(EventName.BEAUTY_LOOK_HANDLER, ({ data }) =>
      attempt(C_BEAUTY_HOME_LOOK, data).until(M_BEAUTY_HOME_LOOK),
    );
    this.addEventListener(EventName.REQUEST_RELEASE_BEAUTY, ({ data }) =>
      attempt(C_BEAUTY_RELEASE, valuesOf(data)).until(M_BEAUTY_HOME_PROTO_RETURN, answers(C_BEAUTY_RELEASE)),
    );
    // Unlike the release, this command has an answer of its own, so no check on cmdId is needed.
    this.addEventListener(EventName.REQUEST_QUESTION_BEAUTY, ({ data }) =>
      attempt(C_BEAUTY_HOME_QUESTION, valuesOf(data)).until(M_BEAUTY_HOME_QUESTION),
    );
    this.addEventListener(EventName.OPERATE_INTERROGATE_LOVE_CMD, ({ data }) =>
      attempt(C_BEAUTY_HOME_INVITE, valuesOf(data)).until(M_BEAUTY_HOME_INVITE),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // These messages change stored state, so they go straight to the manager, which must also be
    // passed as the context for its methods to find their fields.
    socket.addMsgListener(M_BEAUTY_HOME_INFO, manager.initBeautyHomeInfo, manager);
    socket.addMsgListener(M_BEAUTY_HOME_INFO_UPDATE, manager.updateEnergy, manager);
    socket.addMsgListener(M_BEAUTY_HOME_ADD, manager.addBeautyHomeBeauty, manager);
    socket.addMsgListener(M_BEAUTY_RAND_SUMMON, manager.summonRandBeautyReturn, manager);
    socket.addMsgListener(M_BEAUTY_HOME_UPDATE, manager.onBeautyInfoUpdate, manager);
    socket.addMsgListener(M_BEAUTY_HOME_ARREST_UPDATE, manager.onArrestBeautyHandler, manager);
    socket.addMsgListener(M_BEAUTY_HOME_DEL_ARREST, manager.onDelArrestBeautyHandler, manager);
    socket.addMsgListener(M_BEAUTY_HOME_PROTO_RETURN, this.onBeautyProtoReturn, this);
    socket.addMsgListener(M_BEAUTY_HOME_LOOK, this.onLookBeautyHandler, this);
    socket.addMsgListener(M_BEAUTY_HOME_QUESTION, ({ awardList }) => GetRewardTipsPanel.show(awardList));
    socket.addMsgListener(M_BEAUTY_HOME_INVITE, this.onInviteSuccBeautyHandler, this);
  }

  override gameStartCallBack(): void {
    // Each login creates a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.UPDATE_FOUR_RESOURCE, this.updateBubble, this);
  }

  /**
   * One action can change several items and resources at once. All calls within a frame end in a
   * single pass of changed, which goes through the skills of every beauty and redraws the screens.
   */
  private updateBubble(): void {
    oncePerFrame(this.manager.changed, this.manager);
  }

  private openBeautyHomePanel(): void {
    // Opening the window while the dot is lit uses up the hint about energy: firstOpen is cleared
    // and the dot worked out again, so it stays only if a skill can be upgraded. If the dot is
    // off, firstOpen remains true and energy that builds up later can still light it.
    if (MainCityManager.getInstance().getMapRedBubble(MainCityMapId.BEAUTYHOME)) {
      this.manager.firstOpen = false;
      this.manager.isShowRedBubble();
    }
    PopPanelManager.creatPanel('beautyhome.BeautyHomeTabPanel')?.open();
  }

  /**
   * Handles the shared answer for upgrades and releases. A gift gets no message here, because
   * BeautyHomeGrantAwardPanel announces it when its own attempt is done.
   */
  private onBeautyProtoReturn({ cmdId }: M_BEAUTY_HOME_PROTO_RETURN): void {
    if (cmdId === C_BEAUTY_SKILL_UPGRADE.CMD) Message.say(TEXT_RAISED);
    else if (cmdId === C_BEAUTY_RELEASE.CMD) Message.say(TEXT_RELEASED);
  }

  private onLookBeautyHandler({ beautyId, loyalty }: M_BEAUTY_HOME_LOOK): void {
    // The message carries no state, so it is taken from the manager's record. The player reads
    // that she has recovered only if the update that brings her home has been stored before this
    // answer arrives.
    const isWell = this.manager.getBeauty(beautyId)?.state === BeautyState.AT_HOME;
    Message.say(isWell ? TEXT_RECOVERED : TEXT_COMFORTED, nameOf(beautyId), loyalty);
  }

  private onInviteSuccBeautyHandler({ beautyId, awardList }: M_BEAUTY_HOME_INVITE): void {
    Message.say(TEXT_INVITED, nameOf(beautyId));
    GetRewardTipsPanel.show(awardList);
  }
}
