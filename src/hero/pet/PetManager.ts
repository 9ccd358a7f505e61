import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import type { Cost } from '#ui/cost/price';
import { FIELD_ARMIES } from '#warmap/army/armyRules';
import {
  PET_PLACES,
  PetBaseConfVo,
  type PetRow,
  type PetStarRow,
  PetUpStarConfVo,
  PLACE_LEVEL_PARAMS,
  RENAME_PAUSE,
  SAVED_QUEUES,
} from './configs';
import type { M_PET_ADD, M_PET_DEL, M_PET_LIST, M_PET_QUEUE_INFO, PetMsgVo } from './messages';
import { PetQueueVo } from './PetQueueVo';
import { PetVo } from './PetVo';
import { petQuestions } from './questions';

/** Why a pet can't get its next star: `top` if it has all stars, otherwise the cost that the player can't pay. */
export type StarObstacle = 'top' | Cost;

/** The player's pets, and the queues that he has saved. */
export class PetManager extends Manager {
  /** The armies whose pets can have a red dot. */
  readonly gRedEmBattleIdDic: readonly number[] = this.kept(FIELD_ARMIES);
  readonly queueChangNameDownTime = RENAME_PAUSE;
  gPetQueueVoList: PetQueueVo[] = [];
  private gPetQueueUnlockNum = 0;
  private gPetVoList: PetVo[] = [];
  /** The number of the player's one-star pets of each kind. They are used up to raise others. */
  private gPetStarUpMaterialNumDic = new Map<number, number>();
  private gRedPetIdDic = new Set<number>();
  private readonly gBaseConfig = this.kept(new Map<number, PetBaseConfVo>());
  private readonly gUpStarConfDic = this.kept(new Map<number, Map<number, PetUpStarConfVo>>());
  private readonly gMaXUpStarIdConfig = this.kept(new Map<number, number>());

  parseBaseConfig(rows: Readonly<Record<string, PetRow>>): void {
    this.gBaseConfig.clear();
    for (const [id, row] of Object.entries(rows)) this.gBaseConfig.set(Number(id), new PetBaseConfVo(Number(id), row));
  }

  parseUpStarConfig(rows: Readonly<Record<string, PetStarRow>>): void {
    const { gUpStarConfDic: byKind, gMaXUpStarIdConfig: tops } = this;
    byKind.clear();
    tops.clear();
    for (const [id, row] of Object.entries(rows)) {
      const conf = new PetUpStarConfVo(Number(id), row);
      const { petId, star } = conf;
      byKind.set(petId, (byKind.get(petId) ?? new Map()).set(star, conf));
      tops.set(petId, Math.max(star, tops.get(petId) ?? star));
    }
  }

  getPetBaseConfig(petId: number): PetBaseConfVo | null {
    return this.gBaseConfig.get(petId) ?? null;
  }

  getPetUpStarConfByIdAndStar(petId: number, star: number): PetUpStarConfVo | null {
    return this.gUpStarConfDic.get(petId)?.get(star) ?? null;
  }

  getPetVoList(): readonly PetVo[] {
    return this.gPetVoList;
  }

  getPetVo(sId: number): PetVo | null {
    return this.gPetVoList.find((pet) => pet.sId === sId) ?? null;
  }

  getShowPetVo(petId: number, star = 1): PetVo {
    return new PetVo().init(petId, star);
  }

  /** A pet of each kind, with its highest star. */
  getShowAllPetVoList(): PetVo[] {
    return [...this.gBaseConfig.keys()].map((petId) => this.getShowPetVo(petId, this.gMaXUpStarIdConfig.get(petId)));
  }

  /** The kind of pet that a card gives; 0 if the item isn't a pet's card. */
  kindOfCard(tid: number): number {
    const row = PropManager.getInstance().getPropConfigData(tid);
    return row?.type === PropType.PET ? Number(row.effectParam[0]) : 0;
  }

  updatePetListInfo({ list }: M_PET_LIST): void {
    this.gPetVoList = list.map(petOf);
    this.changed(EventName.PET_LIST_UPDATE);
  }

  updatePetAddInfo({ petList }: M_PET_ADD): PetVo | null {
    const added = petList.map(petOf);
    this.gPetVoList.push(...added);
    this.changed(EventName.PET_ADD);
    return added[added.length - 1] ?? null;
  }

  updatePetDelInfo({ list }: M_PET_DEL): void {
    this.gPetVoList = this.gPetVoList.filter(({ sId }) => !list.includes(sId));
    this.changed(EventName.PET_DEL);
  }

  /** Changes the record instead of replacing it, so that all views that hold it show the new star. */
  updatePetStar({ id, petId, star }: PetMsgVo): void {
    this.getPetVo(id)?.init(petId.value, star.value);
    this.changed(EventName.PET_LIST_UPDATE);
  }

  updatePetStarUpMaterialNumDic(): void {
    const counts = this.gPetStarUpMaterialNumDic;
    counts.clear();
    for (const { petId, star } of this.gPetVoList) if (star === 1) counts.set(petId, (counts.get(petId) ?? 0) + 1);
  }

  petIsmaxStarlv({ petId, star }: PetUpStarConfVo): boolean {
    return star >= (this.gMaXUpStarIdConfig.get(petId) ?? 0);
  }

  /** How many of an item the player can use to raise a pet. The pet itself doesn't count. */
  availableFor({ petId, star }: PetUpStarConfVo, tid: number): number {
    const kind = this.kindOfCard(tid);
    if (!kind) return BagManager.getInstance().getPropCountByTid(tid);
    const itself = Number(star === 1 && petId === kind);
    return Math.max(0, (this.gPetStarUpMaterialNumDic.get(kind) ?? 0) - itself);
  }

  obstacleOf(starConf: PetUpStarConfVo): StarObstacle | null {
    if (this.petIsmaxStarlv(starConf)) return 'top';
    return starConf.itemConst.find(({ tid, count }) => count > this.availableFor(starConf, tid)) ?? null;
  }

  checkPetCanUpStar(starConf: PetUpStarConfVo | null, showMessage = false): boolean {
    if (!starConf) return false;
    const obstacle = this.obstacleOf(starConf);
    if (obstacle && showMessage) GameDispatcher.send(EventName.PET_UP_STAR_HINDERED, obstacle);
    return !obstacle;
  }

  hasPetStarUp(): boolean {
    this.gRedPetIdDic = new Set(petQuestions.petsInUse(this.gRedEmBattleIdDic));
    return this.gPetVoList.some(({ sId, starConf }) => this.gRedPetIdDic.has(sId) && this.checkPetCanUpStar(starConf));
  }

  /** Whether the pet stood in a team or army at the last call of `hasPetStarUp`. */
  checkNeedRedTipsBypetId(sId: number): boolean {
    return this.gRedPetIdDic.has(sId);
  }

  get petQueueUnlockNum(): number {
    return this.gPetQueueUnlockNum;
  }

  get petFightUnlockNum(): number {
    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    let open = 1;
    while (open < PET_PLACES && mainCityLevel >= this.levelOfPlace(open + 1)) open++;
    return open;
  }

  /** The main-city level that opens a place; 0 for the first place. */
  levelOfPlace(pos: number): number {
    const id = PLACE_LEVEL_PARAMS[pos];
    return id ? param(id) : 0;
  }

  initPetQueueVoList(): void {
    this.gPetQueueVoList = Array.from({ length: SAVED_QUEUES }, (_, at) => new PetQueueVo(at + 1));
  }

  getPetQueueVo(id: number): PetQueueVo | null {
    return this.gPetQueueVoList.find((queue) => queue.id === id) ?? null;
  }

  updatePetQueueInfo({ unlockNum, list }: M_PET_QUEUE_INFO): void {
    this.gPetQueueUnlockNum = unlockNum.value;
    if (!this.gPetQueueVoList.length) this.initPetQueueVoList();
    for (const record of list) this.getPetQueueVo(record.id.value)?.parseByQueueMsgVo(record);
    GameDispatcher.send(EventName.PET_QUEUE_UPDATE);
  }

  private changed(news: 'PET_LIST_UPDATE' | 'PET_ADD' | 'PET_DEL'): void {
    this.updatePetStarUpMaterialNumDic();
    GameDispatcher.send(news);
    GameDispatcher.send(EventName.PET_UPDATE_RED_TIPS);
  }
}

function petOf({ id, petId, star }: PetMsgVo): PetVo {
  const pet = new PetVo();
  pet.sId = id;
  return pet.init(petId.value, star.value);
}
