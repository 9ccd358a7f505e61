/*
 * Shows a team's pets in a small grid, with locks on the places that aren't open, and asks for the
 * arrangement window when tapped. The pets come from the owning window or from an update event,
 * and both ways end in the same setter, which redraws the cells. The request carries the team's
 * ids and type as they stand at the tap, so the owner has to set them beforehand.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { EmbattleType } from '../../team/questions';
import { PET_PLACES } from '../configs';
import { holdersOf } from '../holders';
import { PetManager } from '../PetManager';
import type { PetQueuePosVo } from '../PetQueuePosVo';
import { PetHeadMiniItem2 } from './PetHeadMiniItem2';

/**
 * A negative number marks that no window has set a value, since 0 is a real number of open places.
 */
const BY_LEVEL = -1;

/** The button in a team window that shows the team's pets and opens their arrangement. */
export class PetFightQueueBtn extends BaseContainer {
  gGroupLocks: Group;
  gGroupPets: Group;
  embattleType: number = EmbattleType.HERO;
  embattleIdList: readonly number[] = [];
  embattleId = 1;
  /**
   * The number of open places. Windows can set it instead of using the player's level; it is reset when the button
   * leaves the stage.
   */
  unlockNum = BY_LEVEL;
  private readonly cells = Array.from({ length: PET_PLACES }, () => new PetHeadMiniItem2());
  private places: readonly PetQueuePosVo[] = [];
  private backFun: (() => void) | null = null;

  constructor() {
    super('skins.petFightQueueBtnSkin');
    // The cells stand two to a row, 104 apart: index 2 goes to (0, 104) and index 3 to (104, 104).
    for (const [at, cell] of this.cells.entries())
      this.gGroupPets.addChild(cell).position.set((at % 2) * 104, Math.floor(at / 2) * 104);
    this.onTap(this, this.onBtnTouchHandler);
  }

  get petQueuePosVoList(): readonly PetQueuePosVo[] {
    return this.places;
  }

  set petQueuePosVoList(places: readonly PetQueuePosVo[] | null) {
    this.places = places ?? [];
    this.updateView();
  }

  /** Sets a function that runs at each tap before anything else, until the button leaves the stage. */
  setBackFun<Params>(callback: (params?: Params) => void, owner?: unknown, params?: Params): void {
    this.backFun = () => callback.call(owner, params);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_HERO_EMBATTLE_PET_QUEUE, ({ data }) => {
      this.petQueuePosVoList = data;
    });
    // The number of open places is read only during a redraw, so it is read afresh whenever the
    // button becomes active.
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    this.backFun = null;
    this.unlockNum = BY_LEVEL;
  }

  private get openPlaces(): number {
    // This comes before the number set by a window, so a closed pet system locks every place
    // regardless.
    if (!SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.PET)?.isOpened) return 0;
    return this.unlockNum === BY_LEVEL ? PetManager.getInstance().petFightUnlockNum : this.unlockNum;
  }

  private updateView(): void {
    const open = this.openPlaces;
    for (const [at, cell] of this.cells.entries()) {
      // The locks must be in the same order as the cells. With 2 open places, indexes 0 and 1 lose
      // their lock and the rest keep it.
      this.gGroupLocks.children[at].visible = at >= open;
      // Places count from 1 and cells from 0. A locked place, a missing entry and one with petId 0
      // all give the cell null.
      cell.setData((at < open && this.places.find(({ pos, petId }) => petId && pos === at + 1)) || null);
    }
  }

  private onBtnTouchHandler(): void {
    // The values are taken before the callback runs, so a field that it sets anew does not change
    // this request.
    const { embattleId, embattleType, embattleIdList, places: list } = this;
    this.backFun?.();
    if (!mayUse(SystemIconID.PET)) return;
    // A team that can't be changed opens no window, but this is asked only when team ids are
    // given.
    if (embattleIdList.length && !holdersOf(embattleType).canChange(embattleId)) return;
    this.appDispatcher(EventName.SHOW_PET_EMBATTLE_QUEUE, { type: 0, list, embattleId, embattleType, embattleIdList });
  }
}
