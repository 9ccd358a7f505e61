/*
 * Fills the equipment slots of a hero and turns taps on them into messages or events. Slots with
 * an entry in FORGES stay locked below a certain level and lead to the forge when there is nothing
 * to wear; the others are ordinary and take part in the one-key button. HeroSlots keeps the hero
 * given to show, and its other methods except slideIn work on that hero, so show has to come
 * first. Nothing here changes the equipment itself: wishes go out as events. showWorn stands apart
 * from the class, so it also works for a hero who isn't the player's.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { EquipSystemManager } from '#items/equip/EquipSystemManager';
import { EquipAdvanceManager } from '#items/equipAdvance/EquipAdvanceManager';
import { CompoundManager } from '#items/forge/CompoundManager';
import type { PropVo } from '#items/prop/PropVo';
import { PropEquipSubType } from '#items/prop/subtypes';
import { AlertII } from '#ui/alert/AlertII';
import { Message } from '#ui/message/Message';
import { HeroManager } from '../own/HeroManager';
import { HeroParam } from '../own/HeroParam';
import type { HeroVo } from '../own/HeroVo';
import { EquipChangeType } from '../own/messages';
import type { HeroEquipGrid } from './HeroEquipGrid';

const TEXT_SLOT_LOCKED = 994043;
const TEXT_ASK_FORGE = 994044;
const TEXT_NOTHING_BETTER = 44057;
const TEXT_NOTHING_WORN = 1000159;
const SLIDE = 60;
const SLIDE_TIME = 220;
const SLIDE_STAGGER = 34;
const WINDOW_MIDDLE = 320;

/**
 * The order matters: the constructor gives the grid at each position the slot at the same position
 * here.
 */
export const SLOTS: readonly number[] = Object.values(PropEquipSubType);

/** The page of the forge that makes treasures, and the one for war horses. */
const FORGES: Readonly<Record<number, { compoundType: number; tab: number } | undefined>> = {
  [PropEquipSubType.BAOWU]: { compoundType: 0, tab: 1 },
  [PropEquipSubType.ZHANMA]: { compoundType: 1, tab: 2 },
};
const ORDINARY_SLOTS = SLOTS.filter((slot) => !FORGES[slot]);

/**
 * Ordinary slots have no forge and so are open at any level. A hero exactly at the required level
 * is no longer locked out.
 */
const isLocked = ({ level }: HeroVo, slot: number) => !!FORGES[slot] && level < param(HeroParam.HIGH_GRADE_LEVEL);
const isInBag = (slot: number) => BagManager.getInstance().getPropsByType(PropType.EQUIP, slot).length > 0;

/** Shows the piece that a hero wears in this slot, or that the slot is locked. He may be another player's. */
export function showWorn(grid: HeroEquipGrid, hero: HeroVo): void {
  grid.resetHighGradeEquipState();
  grid.setDataByPropVo(hero.getEquipProp(grid.equipType));
  // The level is that of the hero who is shown, so for a rival's hero the player's own heroes
  // don't count.
  if (isLocked(hero, grid.equipType)) grid.addLock();
}

/** The six equipment slots of one of the player's heroes, and what a tap on each does. */
export class HeroSlots {
  private hero: HeroVo;

  constructor(readonly grids: readonly HeroEquipGrid[]) {
    grids.forEach((grid, at) => {
      grid.equipType = SLOTS[at];
      // The slot is read from the grid at the time of the tap, and the hero from the field, so the
      // callback needs no renewal when another hero is shown.
      grid.setCallBack(() => this.tap(grid.equipType));
    });
  }

  /** The pieces that the one-key button puts on. */
  get betterPieces(): PropVo[] {
    // A slot without a better piece adds nothing. With finds for slots 1 and 3, the list has two
    // pieces. It is worked out anew at each reading.
    return ORDINARY_SLOTS.flatMap((slot) => HeroManager.getInstance().upgrades.getBetterEquipOf(this.hero, slot) ?? []);
  }

  show(hero: HeroVo): void {
    this.hero = hero;
    for (const grid of this.grids) {
      showWorn(grid, hero);
      // This must follow showWorn, because mark reads the worn piece back from the grid.
      this.mark(grid);
    }
  }

  slideIn(): void {
    this.grids.forEach((grid, at) => {
      grid.alpha = 0;
      // The pivot is shifted rather than x, so the layout stays as it is and the test for the side
      // gives the same answer if the slide starts again midway.
      grid.pivot.x = grid.x < WINDOW_MIDDLE ? -SLIDE : SLIDE;
      // The grids start one after another. The sixth waits 5 * 34 = 170 and is in place at 390.
      const delay = at * SLIDE_STAGGER;
      tween(grid, { replace: true }).wait(delay).to({ alpha: 1 }, SLIDE_TIME);
      tween(grid.pivot, { replace: true }).wait(delay).to({ x: 0 }, SLIDE_TIME, ease.quad.out);
    });
  }

  wearBest(): void {
    this.change(EquipChangeType.WEAR, this.betterPieces, TEXT_NOTHING_BETTER);
  }

  takeAllOff(): void {
    this.change(EquipChangeType.TAKE_OFF, this.hero.baseEquipPropVos, TEXT_NOTHING_WORN);
  }

  tap(slot: number): void {
    const { hero } = this;
    const worn = hero.getEquipProp(slot);
    const forge = FORGES[slot];
    // The order of these cases counts. A lock wins over everything else, then a worn piece shows
    // its tips, and only an open, empty slot goes on to the choice or the forge.
    if (isLocked(hero, slot)) Message.say(TEXT_SLOT_LOCKED);
    else if (worn) GameDispatcher.send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo: worn });
    else if (!forge || isInBag(slot)) {
      GameDispatcher.send(EventName.OPEN_HERO_SELECT_EQUIP, { equipType: slot, heroId: hero.heroId, propVo: null });
    } else {
      const recipe = CompoundManager.getInstance().getAffordableRecipe(forge.compoundType);
      // With an affordable recipe the forge opens right at it. Without one the player is asked
      // first, and then only the page is given.
      if (recipe) GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL, [forge.tab, recipe.detailedtype, recipe.equip_id]);
      else
        AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_FORGE), () =>
          GameDispatcher.send(EventName.OPEN_COMPOUND_PANEL, [forge.tab]),
        );
    }
  }

  private mark(grid: HeroEquipGrid): void {
    const { equipType: slot, propVo: worn } = grid;
    // Only slots with a forge can be locked, so this early return never skips the removal of the
    // advance effect below.
    if (isLocked(this.hero, slot)) return;
    const forge = FORGES[slot];
    const canAdvance = !forge && !!worn && EquipAdvanceManager.getInstance().checkAdvanceCostItemEnough(worn.tid);
    // This and canAdvance exclude each other: one needs a slot without a forge and a worn piece,
    // the other a forge and an empty slot.
    const canMake =
      !!forge && !worn && !isInBag(slot) && !!CompoundManager.getInstance().getAffordableRecipe(forge.compoundType);
    if (canAdvance) grid.addAdvanceEffect();
    else grid.removeAdvanceEffect();
    if (canMake) grid.addCanMakeEffect();
    const canImprove =
      HeroManager.getInstance().upgrades.getBetterEquipOf(this.hero, slot) ||
      (worn && EquipSystemManager.getInstance().canTrain(worn));
    // Any one of the three reasons is enough for the bubble. A better piece or possible training
    // shows in the bubble alone, without an effect of its own.
    if (canAdvance || canMake || canImprove) grid.addBubble();
  }

  private change(type: number, pieces: readonly PropVo[], textIfNone: number): void {
    const { heroId } = this.hero;
    if (!pieces.length) Message.say(textIfNone);
    // Each piece goes out as an event of its own, so four pieces mean four changes. An empty list
    // sends nothing and leaves just the message.
    for (const { id: propId } of pieces) GameDispatcher.send(EventName.HERO_EQUIP_CHANGE, { type, heroId, propId });
  }
}
