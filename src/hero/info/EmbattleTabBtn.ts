/*
 * Shows an army's title, lock, selection and current state on a tab. `setData` must come first,
 * since the lock and the state are looked up by the tab's army id. The lock follows game rules
 * where `isClosed` has an answer, and is checked again on each activation and on
 * `UPDATE_UNLOLCK_DEPLOY`. The state isn't followed: the owner calls `updateState` or `showState`.
 */
import { EventName } from '#core/bus/EventName';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import { checkCityWallDefengHasOpen } from '#maincity/city/checkCityWallDefengHasOpen';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { WALL_ARMY } from '#warmap/army/armyRules';
import type { MapEmbattleVo } from '#warmap/army/MapEmbattleVo';
import { WarfareManager } from '#warmap/army/WarfareManager';

const LAST_FIELD_ARMY = 99;
const COLOUR = { selected: 0xfbeab8, plain: 0xb9a88a };
/**
 * Used as a picture number: an army that collects in a village shows `status_5_png`.
 */
const IN_VILLAGE = 5;

/** The states that have their own picture. `BORROWED` has those that use another state's picture. */
const PICTURED: readonly number[] = [
  FightState.GO_ATTACK,
  FightState.GO_BACK,
  FightState.COLLECTING,
  FightState.COUNTRY_WAR,
  FightState.DEFENDING,
  FightState.CO_DEFENSE_GO,
  FightState.CO_DEFENSING_DONE,
  FightState.ROYAL_BATTLE,
  FightState.FIELD_BOSS,
];
const BORROWED: Readonly<Record<number, number | undefined>> = {
  [FightState.CO_DEFENSING_BACK]: FightState.GO_BACK,
  [FightState.CITY_WAR_DONE]: FightState.COUNTRY_WAR,
};

/**
 * The village case comes first because `COLLECTING` also has a picture of its own, which would win
 * otherwise. A returning co-defender takes the picture of `GO_BACK`. A state in neither table
 * gives undefined, which hides the picture.
 */
function pictureOf({ fightState, type }: MapEmbattleVo): number | undefined {
  if (fightState === FightState.COLLECTING && type === MapType.VILLAGE) return IN_VILLAGE;
  return PICTURED.includes(fightState) ? fightState : BORROWED[fightState];
}

/** The tab of one of the player's armies on the world map. */
export class EmbattleTabBtn extends BaseContainer {
  gTxtTitle: Label;
  gTxtLockedTitle: Label;
  gImgLock: Image;
  gImgSelect: Image;
  gImgState: Image;
  private gTab?: { readonly title?: string; readonly embattleId: number };

  constructor(private readonly checkLock = true) {
    super('skins.embattleTabBtn');
    this.select = false;
  }

  get embattleId(): number {
    return this.gTab?.embattleId ?? 0;
  }

  get title(): string {
    return this.gTab?.title ?? '';
  }

  /**
   * The selection has no field of its own. It is kept in the visibility of `gImgSelect`.
   */
  get select(): boolean {
    return this.gImgSelect.visible;
  }

  set select(value: boolean) {
    this.gImgSelect.visible = value;
    this.gTxtTitle.textColor = value ? COLOUR.selected : COLOUR.plain;
  }

  /**
   * Worked out from the rules at each call, not read back from what the setter was given.
   */
  get lock(): boolean {
    return this.isClosed ?? false;
  }

  set lock(value: boolean) {
    this.gImgLock.visible = value;
    this.gTxtLockedTitle.visible = value;
    this.gTxtTitle.visible = !value;
  }

  setData(tab: { readonly title?: string; readonly embattleId: number }): void {
    this.gTab = tab;
    // Without a title, the labels keep the text that they have.
    if (tab.title) {
      this.gTxtTitle.text = tab.title;
      this.gTxtLockedTitle.text = tab.title;
    }
    this.checkTabBtnLock();
  }

  checkTabBtnLock(): void {
    const { isClosed } = this;
    // Null means that the rules don't cover this army, so a lock set by the window must stay as it
    // is.
    if (isClosed !== null) this.lock = isClosed;
  }

  updateState(): void {
    const army = WarfareManager.getInstance().getEmbattleVoById(this.embattleId);
    // An army that isn't found leaves the last picture in place.
    if (army) this.showState(pictureOf(army));
  }

  /** Shows the picture of this `FightState`; none if undefined. */
  showState(picture: number | undefined): void {
    this.gImgState.visible = picture !== undefined;
    if (picture) this.gImgState.source = `heroEmbattle_json.status_${picture}_png`;
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_UNLOLCK_DEPLOY, this.checkTabBtnLock);
    this.checkTabBtnLock();
  }

  /** Whether the army is locked. Null if the window decides that. */
  private get isClosed(): boolean | null {
    const { embattleId: id } = this;
    // With `checkLock` false the answer is false, not null, so `checkTabBtnLock` opens the tab
    // whatever its army.
    if (!this.checkLock) return false;
    if (id === WALL_ARMY) return !checkCityWallDefengHasOpen(false);
    // Armies 1 to 99 depend on whether they are unlocked. Other ids, apart from the wall's, give
    // null.
    return id >= 1 && id <= LAST_FIELD_ARMY ? !WarfareManager.getInstance().getHasUnlockDeployById(id) : null;
  }
}
