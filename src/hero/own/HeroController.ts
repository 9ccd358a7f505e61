/*
 * Translates between the event bus and the server for everything about owned heroes. Events from
 * the windows become socket requests, and server messages go into `HeroManager`, which stores them
 * and tells the windows by events of its own. Saving teams takes a longer path: each save is noted
 * with its order, so that a team list arriving in between doesn't overwrite teams whose later
 * saves are still unanswered. If a save fails or is refused, the full hero list is requested
 * again, and the server's state replaces the local one.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { EmbattleId } from '#core/const/EmbattleId';
import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { filled } from '#core/wire/values';
import { Message } from '#ui/message/Message';
import { C_HERO_STAR, C_HERO_STEP } from '../star/messages';
import type { TeamToSave } from './events';
import { HeroManager } from './HeroManager';
import { HeroUpgradeVo } from './HeroUpgradeVo';
import {
  C_BATTLE_DEPLOY,
  C_BATTLE_DEPLOY_MULTI,
  C_HERO_DETAIL,
  C_HERO_EQUIP,
  C_HERO_LEVEL_UP,
  C_HERO_LIST,
  C_HERO_LOCK,
  C_HERO_RECRUIT,
  C_HERO_SHARE_COUNT,
  C_HERO_STAR_PANEL,
  C_VIEW_OTHER_HERO,
  EquipChangeType,
  M_BATTLE_DEPLOY,
  M_BATTLE_DEPLOY_LIST,
  M_BATTLE_DEPLOY_MULTI,
  M_HERO_DELETE,
  M_HERO_DETAIL,
  M_HERO_HISTORY,
  M_HERO_HISTORY_Info,
  M_HERO_LIST,
  M_HERO_RECRUIT,
  M_HERO_SHARE_COUNT,
  M_HERO_STAR_PANEL,
  M_HERO_STEP_PANEL,
  M_HERO_UPDATE,
  M_HERO_UPDATE_ATTR,
} from './messages';
import { HeroBattleCmdVo, HeroBattleListCmdVo, HeroUpgradeSoulListMsgVo } from './records';

const TEXT_SHARED = 44221;
const TEXT_FREE_SHARES = 44222;

/** Stores the heroes and teams that the server sends, and sends what the windows request. */
export class HeroController extends Controller {
  /** The general team that was saved last. */
  gBattleId: number = EmbattleId.NORMAL_ONE;
  /**
   * The hero ids by place from the last save of a single team, whichever team it was. A save of
   * several teams at once leaves this and `gBattleId` unchanged.
   */
  gBattleSendIdList: readonly number[] = [];
  /** Orders to save teams, the oldest first. Some of them may have been answered. */
  private saves: readonly { readonly battleIds: readonly number[]; readonly order: Attempt<unknown> }[] = [];

  private readonly heroes = HeroManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_IS_LOCK_HERO, ({ data }) => socket.request(C_HERO_LOCK, data));
    this.addEventListener(EventName.HERO_EQUIP_CHANGE, ({ data }) => this.changeEquip(data));
    this.addEventListener(EventName.HERO_UPGRADE_LEVEL_SEND, ({ data }) => socket.request(C_HERO_LEVEL_UP, data));
    this.addEventListener(EventName.REQUEST_HERO_RECRUIT, ({ data }) =>
      socket.request(C_HERO_RECRUIT, { heroId: data }),
    );
    this.addEventListener(EventName.SEND_HERO_DETAIL, ({ data }) => socket.request(C_HERO_DETAIL, { heroId: data }));
    this.addEventListener(EventName.REQUEST_HERO_STAR_PANEL, ({ data }) =>
      socket.request(C_HERO_STAR_PANEL, { heroId: data }),
    );
    // `attempt` waits for the answer. Without it, the answer to this request would be taken for that of sharing a hero.
    this.addEventListener(EventName.REQUEST_HERO_SHARE_COUNT, () =>
      attempt(C_HERO_SHARE_COUNT).until(M_HERO_SHARE_COUNT),
    );
    // `Number` turns the id from the event into the numeric form that the request needs.
    this.addEventListener(EventName.VIEW_OTHER_HERO, ({ data: { playerId, heroId } }) =>
      socket.request(C_VIEW_OTHER_HERO, { playerId, heroId: Number(heroId) }),
    );
    this.addEventListener(EventName.HERO_UPGRADE_STAR_SEND, ({ data }) =>
      this.sendHeroUpgradeStarCMD(data.heroId, data.talentId),
    );
    this.addEventListener(EventName.HERO_UPGRADE_STAGE_SEND, ({ data }) => this.sendHeroUpgradeStageCMD(data));
    this.addEventListener(EventName.HERO_BATTLE_LIST_SEND, this.onBattleListSendHandler, this);
    this.addEventListener(EventName.HERO_MULTI_BATTLE_LIST_SEND, this.onMultiBattleListSendHandler, this);
  }

  /**
   * Most messages go straight to the manager. The team list takes the detour over `onTeams`,
   * because only the controller knows which saves are still waiting.
   */
  override registerMsgHandler(): void {
    const { socket, heroes } = this;
    socket.addMsgListener(M_HERO_LIST, ({ heroList }) => heroes.updateHeroDictMsgVo(heroList));
    socket.addMsgListener(M_HERO_UPDATE, ({ hero }) => heroes.updateHeroMsgVo(hero));
    socket.addMsgListener(M_HERO_UPDATE_ATTR, ({ heroId, attrList }) => heroes.updateHeroAttriMsgVo(heroId, attrList));
    socket.addMsgListener(M_HERO_DELETE, ({ heroId }) => heroes.deleteHero(heroId));
    socket.addMsgListener(M_HERO_HISTORY, ({ heroIds }) => heroes.addHistory(heroIds));
    socket.addMsgListener(M_HERO_HISTORY_Info, ({ heroId }) => heroes.addHistory([heroId]));
    socket.addMsgListener(M_HERO_DETAIL, heroes.updateHeroDetail, heroes);
    socket.addMsgListener(M_BATTLE_DEPLOY_LIST, this.onTeams, this);
    // Both answers share one handler, since it reads nothing but `result`.
    socket.addMsgListener(M_BATTLE_DEPLOY, this.onSaved, this);
    socket.addMsgListener(M_BATTLE_DEPLOY_MULTI, this.onSaved, this);
    socket.addMsgListener(M_HERO_SHARE_COUNT, this.onShareCount, this);
    socket.addMsgListener(M_HERO_RECRUIT, ({ heroId }) => this.dispatcherEvent(EventName.HERO_RECRUIT_SUCCESS, heroId));
    socket.addMsgListener(M_HERO_STAR_PANEL, ({ preview }) =>
      this.dispatcherEvent(EventName.HERO_UPGRADE_UPDATE, new HeroUpgradeVo().setData(preview)),
    );
    socket.addMsgListener(M_HERO_STEP_PANEL, ({ preview }) =>
      this.dispatcherEvent(EventName.HERO_STAGE_UPDATE, new HeroUpgradeVo().setData(preview)),
    );
  }

  /**
   * The manager ignores updates of single heroes until a full list has come, so this request must
   * go out first.
   */
  override gameStartCallBack(): void {
    this.askForHeroes();
  }

  override clear(): void {
    this.gBattleId = EmbattleId.NORMAL_ONE;
    this.gBattleSendIdList = [];
  }

  /**
   * A negative `talentId` is sent as 0: −1 becomes 0, while 3 stays 3. The materials are read from
   * the manager's selection at the moment of sending, so the selection must not be reset before
   * this call.
   */
  sendHeroUpgradeStarCMD(heroId: number, talentId = 0): void {
    this.socket.request(C_HERO_STAR, { heroId, ...this.pickedMaterials(), talentId: Math.max(0, talentId) });
  }

  sendHeroUpgradeStageCMD(heroId: number): void {
    this.socket.request(C_HERO_STEP, { heroId, ...this.pickedMaterials() });
  }

  /** Waits for this piece, not just for any change: one tap can change several pieces, each with its own answer. */
  private changeEquip(change: BusData['HERO_EQUIP_CHANGE']): void {
    const { heroes } = this;
    const { type, heroId, propId } = change;
    // Looks the hero up on each call instead of keeping the record, because a full list replaces
    // all `HeroVo` objects. A hero who isn't held counts as not wearing the piece.
    const isWorn = () => !!heroes.getOneHeroInfoMsg(heroId)?.equipPropVos.some(({ id }) => id === propId);
    attempt(C_HERO_EQUIP, change).until(
      heroes,
      EventName.HERO_EQUIP_VO_CHANGE,
      () => isWorn() === (type === EquipChangeType.WEAR),
    );
  }

  onBattleListSendHandler({ data }: LumEvent<TeamToSave>): void {
    const [battleId, heroIds] = data;
    // Only the general teams, with ids up to `NORMAL_THREE`, are remembered here; saving a team
    // for another purpose keeps the former value.
    if (battleId <= EmbattleId.NORMAL_THREE) this.gBattleId = battleId;
    this.gBattleSendIdList = heroIds;
    // The request for one team calls its pets `petPosList`, whereas the records in the request for
    // several teams use `petList`, as `teamOf` returns it. Hence the renaming here and not below.
    const { petList, ...team } = teamOf(data);
    const order = attemptFreely(C_BATTLE_DEPLOY, { ...team, petPosList: petList }).until(M_BATTLE_DEPLOY);
    this.noteSave([battleId], order);
  }

  /**
   * All teams travel in one order, so they are noted as one save and are answered or fail
   * together.
   */
  onMultiBattleListSendHandler({ data }: LumEvent<readonly TeamToSave[]>): void {
    const list = data.map((team) => filled(HeroBattleListCmdVo, teamOf(team)));
    const order = attemptFreely(C_BATTLE_DEPLOY_MULTI, { list }).until(M_BATTLE_DEPLOY_MULTI);
    this.noteSave(
      data.map(([battleId]) => battleId),
      order,
    );
  }

  /** The picked items and heroes by slot. The server counts the slots, so an empty one needs a record too. */
  pickedMaterials(): Pick<C_HERO_STEP, 'soulItemIdList' | 'heroIdList'> {
    const { heroes } = this;
    // The highest slot in the selection decides the length. With picks in slots 1 and 3, `last` is
    // 3 and `slots` is [1, 2, 3], so slot 2 gets its record as well. Object keys are strings,
    // hence `Number`; the 0 makes an empty selection give no slots instead of −Infinity.
    const last = Math.max(0, ...Object.keys(heroes.selectSoulList).map(Number));
    const slots = Array.from({ length: last }, (_, at) => at + 1);
    return {
      soulItemIdList: slots.map((slot) => new HeroUpgradeSoulListMsgVo(heroes.getSelectSoulItemIdListByIndex(slot))),
      heroIdList: slots.map((slot) => new HeroUpgradeSoulListMsgVo(heroes.getSelectHeroIdListByIndex(slot))),
    };
  }

  /**
   * Drops the answered saves before adding the new one, which keeps the array short and its order
   * by age. On failure the heroes are requested again, as the window has already changed the local
   * team.
   */
  private noteSave(battleIds: readonly number[], order: Attempt<unknown>): void {
    this.saves = [...this.unansweredSaves, { battleIds, order }];
    order.failed(() => this.askForHeroes());
  }

  private get unansweredSaves(): typeof this.saves {
    return this.saves.filter(({ order }) => order.isWaiting);
  }

  /** The list may belong to the oldest save. Then it doesn't have the changes of the later ones yet. */
  private onTeams({ list }: M_BATTLE_DEPLOY_LIST): void {
    // With waiting saves for teams [1], [2] and [2, 3], `later` is [2, 2, 3], and the list may
    // update team 1. With one waiting save or none, `later` is empty and the whole list applies.
    const later = this.unansweredSaves.slice(1).flatMap(({ battleIds }) => battleIds);
    this.heroes.updateBattleList(list, later);
  }

  /**
   * An empty `result` means there is nothing to report. Any other is shown to the player, and the
   * local teams are then replaced by those of the server.
   */
  private onSaved({ result }: M_BATTLE_DEPLOY | M_BATTLE_DEPLOY_MULTI): void {
    if (!result) return;
    Message.say(result);
    this.askForHeroes();
  }

  /** Asks for all heroes. The answer includes the teams, and so undoes changes of the client that weren't saved. */
  private askForHeroes(): void {
    this.socket.request(C_HERO_LIST);
  }

  private onShareCount({ count }: M_HERO_SHARE_COUNT): void {
    // The first count after login and an unchanged count return false, so no message appears for
    // them. If the count rises from 0 to 1 with 3 free shares, the second message shows 2; with
    // none left it is omitted.
    if (!this.heroes.updateShareCount(count.value)) return;
    Message.say(TEXT_SHARED);
    const left = this.heroes.freeHeroShareCount;
    if (left) Message.say(TEXT_FREE_SHARES, left);
  }
}

/**
 * Takes the place from the position in `heroIds`: [7, 0, 9] puts hero 7 in place 1, nobody in
 * place 2 and hero 9 in place 3. Empty places must therefore stay in the array as 0. Missing pets
 * become an empty list.
 */
function teamOf([battleId, heroIds, godWeaponId, pets]: TeamToSave) {
  return {
    battleId,
    godWeaponId,
    heroList: heroIds.map((heroId, at) => filled(HeroBattleCmdVo, { place: at + 1, heroId })),
    petList: (pets ?? []).map((pet) => pet.toCommand()),
  };
}
