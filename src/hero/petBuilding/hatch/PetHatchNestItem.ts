/*
 * Shows one nest and reacts to a tap on it. Assigning `data` clears the old countdown and rocking,
 * then sets the pictures, the movement and the text from the state of the nest. The callback of
 * the countdown assigns the same nest again, so the cell can change to hatched without a new
 * record. A tap goes through the same cases: locked, empty, hatched, still hatching.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { sampleOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { DIMMED } from '../../pet/cells/PetHeadItem';
import { M_PET_HATCH_TAKE_AWARD } from '../messages';
import type { PetHatchNestVo } from './PetHatchManager';

const STATE_TEXTS = { locked: 7611050, unlockable: 7611051, empty: 7611052, hatched: 7611053 };

/** A nest. A tap does the next step: it unlocks the nest, chooses an egg, or collects the pet. */
export class PetHatchNestItem extends BaseContainer {
  gGroupNest: Group;
  gImgEgg: Image;
  gImgGlow: Image;
  gImgLock: Image;
  gImgAdd: Image;
  gTxtState: Label;
  private nest: PetHatchNestVo | null = null;

  constructor() {
    super('skins.petHatchNestItem');
    // The egg rocks around a point near its lower end.
    this.gImgEgg.pivot.set(this.gImgEgg.width / 2, this.gImgEgg.height * 0.9);
    this.onTap(this, this.goOn);
  }

  get data(): PetHatchNestVo | null {
    return this.nest;
  }

  set data(nest: PetHatchNestVo | null) {
    this.nest = nest;
    this.visible = !!nest;
    // Must come before the early return and the new state; otherwise an old countdown or tween
    // could go on in a cell that now has another nest or none.
    this.reset();
    if (!nest) return;
    const { isUnlocked, eggId, isHatched } = nest;
    this.gGroupNest.tint = isUnlocked ? 0xffffff : DIMMED;
    this.gImgLock.visible = !isUnlocked;
    this.gImgAdd.visible = isUnlocked && !eggId;
    this.gImgGlow.visible = isHatched;
    this.gImgEgg.visible = eggId > 0;
    if (eggId) {
      this.gImgEgg.source = `petBuilding_json.egg_${sampleOf(eggId).color}_png`;
      // A hatched egg waits 200 between two swings instead of 1400, so it rocks far more often.
      this.rock(isHatched ? 200 : 1400);
    }
    if (!isUnlocked) this.gTxtState.textId = nest.complete ? STATE_TEXTS.unlockable : STATE_TEXTS.locked;
    else if (!eggId) this.gTxtState.textId = STATE_TEXTS.empty;
    else if (isHatched) this.gTxtState.text = LanguageUtil.getLanguage(STATE_TEXTS.hatched);
    else countDown(this.gTxtState, nest.endTime, undefined, () => (this.data = nest));
  }

  reset(): void {
    stopCountDown(this.gTxtState);
    stopTweens(this.gImgEgg);
    // A tween stopped in mid-swing leaves the egg tilted, so it is set upright again.
    this.gImgEgg.angle = 0;
  }

  override deActive(): void {
    super.deActive();
    this.reset();
  }

  /**
   * Repeats without end, because the last step of each swing starts the next. Only `stopTweens` in
   * `reset` breaks the chain.
   */
  private rock(pause: number): void {
    tween(this.gImgEgg)
      .wait(pause)
      .to({ angle: -9 }, 90)
      .to({ angle: 9 }, 180)
      .to({ angle: 0 }, 90)
      .call(() => this.rock(pause));
  }

  /**
   * `isHatched` is read at the moment of the tap, so an egg whose time has just run out can be
   * collected even if the cell has not been redrawn.
   */
  private goOn(): void {
    const { nest } = this;
    if (!nest) return;
    if (!nest.isUnlocked) this.appDispatcher(EventName.OPEN_PET_HATCH_UNLOCK_PANEL, nest.id);
    else if (!nest.eggId) this.appDispatcher(EventName.OPEN_PET_HATCH_SELECT_EGG_PANEL, nest.id);
    else if (nest.isHatched) attempt(EventName.SEND_PET_HATCH_TAKE_AWARD, nest.id).until(M_PET_HATCH_TAKE_AWARD);
    else this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: nest.eggId, count: 1 });
  }
}
