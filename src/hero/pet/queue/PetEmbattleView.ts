/*
 * Keeps a draft of a team's pets, a map from place to record, which taps, drags and saved queues
 * change. Opening the window builds new records from the owned pets before the places are filled,
 * because the map holds these very objects and they are compared by identity. After a change the
 * records are marked, the places redrawn and the list cells told to refresh. Saving sends the
 * draft under a queue id: the save button uses the one given at opening, while an overwrite event
 * brings its own.
 */
import { EventName } from '#core/bus/EventName';
import { Engine } from '#engine/Engine';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PET_PLACES } from '../configs';
import { holdersOf } from '../holders';
import { PetManager } from '../PetManager';
import { PetQueuePosVo } from '../PetQueuePosVo';
import type { PetQueueVo } from '../PetQueueVo';
import { byPetWorth } from '../PetVo';
import { TEXT_IN_OTHER_TEAM, TEXT_NO_PETS } from '../texts';
import { PetEmbattleHeadItem } from './PetEmbattleHeadItem';
import { PetHeadMiniItem } from './PetHeadMiniItem';
import { PetSelectQueueView } from './PetSelectQueueView';
import { PetSelVo } from './PetSelVo';

const TITLE = 353;
const TEXT_PLACE_LOCKED = 14344;
const TEXT_SAME_KIND = 14347;
const TEXT_FULL = 14348;
const TEXT_SOME_LEFT_OUT = 7611021;
const TAP_TIME = 150;
/** The size of the places and their distance. */
const PLACE = { size: 112, pitch: 134 };
/**
 * Places count from 1, which leaves 0 free to mean that there is no place.
 */
const NUMBERS = Array.from({ length: PET_PLACES }, (_, at) => at + 1);

/** The window in which the player arranges a team's pets. Nothing changes until he saves it. */
export class PetEmbattleView extends PopPanel {
  gGroupItem: Group;
  gGroupList: Group;
  gBtnSave: SimpleButton;
  gBtnQueues: SimpleButton;
  private readonly pets = PetManager.getInstance();
  private readonly gList = new LumScroller(PetEmbattleHeadItem, 560, 476, 0, 4);
  private readonly gItems = NUMBERS.map(() => new PetHeadMiniItem());
  private gQueueId = 0;
  private gPetSelVoArr: PetSelVo[] = [];
  /** The chosen pets by place. */
  private readonly gCurSelPosDic = new Map<number, PetSelVo>();
  private gTouchBeginItem: PetHeadMiniItem | null = null;
  private gTouchbeginTime = 0;

  constructor() {
    super('skin.petEmbattleViewSkin', Frame.DIALOG);
    this.setSize(588, 861);
    this.setSubImgTitle(TITLE);
    this.gList.setOrientation('rows', 4);
    this.gGroupList.addChild(this.gList);
    const { gGroupItem: places } = this;
    for (const item of this.gItems) places.addChild(item);
    places.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.press, this);
    places.addEventListener(EngineTouchEvent.TOUCH_MOVE, this.drag, this);
    for (const end of [
      EngineTouchEvent.TOUCH_END,
      EngineTouchEvent.TOUCH_CANCEL,
      EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
    ])
      places.addEventListener(end, this.letGo, this);
    this.onTap(this.gBtnSave, this.onClickSaveHandler);
    this.onTap(this.gBtnQueues, this.showQueues);
  }

  showPanel(
    queueId: number,
    places: readonly PetQueuePosVo[],
    embattleId: number,
    embattleType: number,
    embattleIdList: readonly number[] = [],
  ): void {
    const holders = holdersOf(embattleType);
    // Other teams matter only if their ids are given and this team can be changed. Otherwise no
    // pet is treated as taken.
    const used = embattleIdList.length && holders.canChange(embattleId) ? holders.usedIn(embattleIdList) : null;
    this.gQueueId = queueId;
    // The list is copied before sorting, so the manager's order stays as it is. The marks below go
    // on new records and not on the owned pets.
    this.gPetSelVoArr = [...this.pets.getPetVoList()].sort(byPetWorth).map((pet) => {
      const record = new PetSelVo().copyPetVo(pet);
      const team = used?.get(pet.sId) ?? 0;
      record.isBattle = team > 0;
      // Only a different team blocks a pet. When team 5 is arranged, a pet of team 5 gets 0 and
      // can be removed and put back, while a pet of team 7 gets 7.
      record.emBattleId = team === embattleId ? 0 : team;
      return record;
    });
    // The pets that the team already has are accepted even if another team uses them too.
    this.fillPlaces(places, () => true);
    this.gList.dataProvider = this.gPetSelVoArr;
    this.open();
    BeautyTipsManager.showIfNone(this, this.gPetSelVoArr.length, TEXT_NO_PETS, 133, 300);
  }

  /** Uses a saved queue, without the pets that stand in other teams. */
  takeQueue({ posList }: PetQueueVo): void {
    this.fillPlaces(posList, ({ emBattleId }) => !emBattleId);
    // Entries with petId 0 are empty places and don't count. If a queue has 3 pets and only 2
    // could be placed, the player is told that some were left out.
    if (this.gCurSelPosDic.size < posList.filter(({ petId }) => petId).length) Message.say(TEXT_SOME_LEFT_OUT);
  }

  override active(): void {
    super.active();
    this.listen(PetEmbattleHeadItem.ITEM_CLICK_EVENT, ({ data }) => this.toggle(data));
    this.listen(EventName.PET_OVERWRITE_QUEUE, ({ data }) => this.saveAs(data));
  }

  override deActive(): void {
    super.deActive();
    // A drag that was under way is forgotten, so that it can't go on when the window opens again.
    this.gTouchBeginItem = null;
  }

  /** Fills the places. If the player no longer has a pet, its place stays empty. */
  private fillPlaces(places: readonly PetQueuePosVo[], mayStand: (pet: PetSelVo) => boolean): void {
    this.gCurSelPosDic.clear();
    for (const { pos, sid } of places) {
      const pet = this.gPetSelVoArr.find(({ sId }) => sId === sid);
      if (pet && mayStand(pet) && this.isOpen(pos)) this.gCurSelPosDic.set(pos, pet);
    }
    this.updateCurItemList();
  }

  private isOpen(pos: number): boolean {
    // The lower bound matters as well: a touch beside the places gives 0, which must not count as
    // open.
    return pos >= 1 && pos <= this.pets.petFightUnlockNum;
  }

  private updateCurItemList(): void {
    const placed = [...this.gCurSelPosDic.values()];
    for (const pet of this.gPetSelVoArr) pet.isSelect = placed.includes(pet);
    for (const [at, item] of this.gItems.entries()) {
      // The position is set again each time, because a drag may have left the item elsewhere.
      item.position.set(at * PLACE.pitch, 0);
      item.isLock = !this.isOpen(at + 1);
      item.setData(at + 1, this.gCurSelPosDic.get(at + 1) ?? null);
    }
    // The records were changed in place and the list keeps the same data, so its cells have to be
    // told to read their marks again.
    this.appDispatcher(PetEmbattleHeadItem.UPDATE_ITEM_SELECT_EVENT);
  }

  private toggle(pet: PetSelVo): void {
    const places = this.gCurSelPosDic;
    const own = NUMBERS.find((pos) => places.get(pos) === pet);
    const free = NUMBERS.find((pos) => this.isOpen(pos) && !places.has(pos));
    // A chosen pet can be removed whatever the other rules say, so this comes first. A new pet
    // must be free of other teams and of a kind not yet placed. It then takes the lowest open
    // place: with 1 and 3 filled, it goes to 2.
    if (own) places.delete(own);
    else if (pet.emBattleId) Message.say(TEXT_IN_OTHER_TEAM);
    else if ([...places.values()].some(({ petId }) => petId === pet.petId)) Message.say(TEXT_SAME_KIND);
    else if (free) places.set(free, pet);
    else Message.say(TEXT_FULL);
    this.updateCurItemList();
  }

  private pointOf({ stageX, stageY }: EngineTouchEvent) {
    return this.gGroupItem.toLocal({ x: stageX, y: stageY });
  }

  /** The place under the finger; 0 if there is none. */
  private placeAt(touch: EngineTouchEvent): number {
    const { x, y } = this.pointOf(touch);
    const within = (value: number) => value > 0 && value < PLACE.size;
    // The gaps between places belong to none of them. An x of 120 is past the 112 of place 1 and
    // before place 2 at 134, so the result is 0; an x of 200 lies 66 inside place 2.
    return (within(y) && NUMBERS.find((pos) => within(x - (pos - 1) * PLACE.pitch))) || 0;
  }

  private press(touch: EngineTouchEvent): void {
    const pos = this.placeAt(touch);
    this.gTouchbeginTime = Clock.getInstance().now;
    if (pos && !this.isOpen(pos)) Message.say(TEXT_PLACE_LOCKED, this.pets.levelOfPlace(pos));
    // Only a filled place starts a drag. The map never has a place 0, so a touch beside the places
    // ends here too.
    if (!this.gCurSelPosDic.has(pos)) return;
    this.gTouchBeginItem = this.gItems[pos - 1];
    Engine.getInstance().touch.capture(touch.touchPointID);
  }

  private drag(touch: EngineTouchEvent): void {
    if (!this.gTouchBeginItem) return;
    const { x, y } = this.pointOf(touch);
    // Adding the item again brings it in front of the other places. Half the size is subtracted to
    // keep its centre under the finger.
    this.gGroupItem.addChild(this.gTouchBeginItem).position.set(x - PLACE.size / 2, y - PLACE.size / 2);
  }

  private letGo(touch: EngineTouchEvent): void {
    const places = this.gCurSelPosDic;
    const from = this.gTouchBeginItem?.pos ?? 0;
    const pet = places.get(from);
    // The drag ends here, before any return, so that later moves don't pull the item along.
    this.gTouchBeginItem = null;
    if (!pet) return;
    const to = this.placeAt(touch);
    const isQuick = Clock.getInstance().now - this.gTouchbeginTime < TAP_TIME;
    // Only a real end of the touch within 150 removes the pet; a cancelled touch or a release
    // outside does not. A slower release over an open place moves the pet, and one elsewhere
    // changes nothing, so the redraw puts the item back.
    if (isQuick && touch.type === EngineTouchEvent.TOUCH_END) places.delete(from);
    else if (this.isOpen(to)) {
      // A pet at the target goes to the place that the dragged one leaves. If both places are the
      // same, the pet is simply written back to its own place.
      const other = places.get(to);
      if (other) places.set(from, other);
      else places.delete(from);
      places.set(to, pet);
    }
    this.updateCurItemList();
  }

  private showQueues(): void {
    PetSelectQueueView.getInstance().show(this.pets.gPetQueueVoList);
  }

  private saveAs(queueId: number): void {
    // A map keeps the order of insertion, so the entries are sorted: a pet put into place 2 before
    // place 1 was filled still comes second.
    const list = [...this.gCurSelPosDic].sort(([a], [b]) => a - b).map(([pos, pet]) => PetQueuePosVo.of(pet, pos));
    this.appDispatcher(EventName.PET_SAVE_EMBATTLE_ADJUST, { queueId, list });
  }

  private onClickSaveHandler(): void {
    this.saveAs(this.gQueueId);
    this.close();
  }
}
