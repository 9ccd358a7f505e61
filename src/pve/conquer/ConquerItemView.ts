/*
 * Draws one fort on a road and reacts to a tap on it. `setData` stores the stage and derives the
 * fort's look from its pass, its lock and the first passes left, so it must run before a tap and
 * again after each change. A tap on an open fort only sends an event; the controller fetches the
 * enemies and opens the battle window.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { ConquerManager } from './ConquerManager';
import { type ConquerConfigVo, TOP_OF_ROAD } from './records';
import { TEXT_LOCKED, TEXT_NO_FIRST_PASSES } from './texts';
export const FIGHT_EFFECT = 2001;
const SHADED = 0x8a8a96;

const manager = () => ConquerManager.getInstance();

/** A fort on one of the roads. */
export class ConquerItemView extends BaseContainer {
  gGroupArea: Group;
  gStone: Image;
  gImgFightBg: Image;
  gImgHasPass: Image;
  gImglock: Image;
  gImgSoul: Image;
  gTxtName: Label;
  private gStage: ConquerConfigVo;
  private readonly gBlades = new LoopingEffect(FIGHT_EFFECT, (effect) => effect.showEffect(57, 26, this));

  constructor() {
    super('skins.conquerItemViewSkin');
  }

  protected override configUI(): void {
    this.onTap(this.gGroupArea, this.enter);
  }

  setData(stage: ConquerConfigVo): void {
    this.gStage = stage;
    const isLocked = manager().isLocked(stage);
    // Not passed, and not held back by the stage before it, so this fort can be fought next.
    const isNext = !stage.isPass && !isLocked;
    this.gStone.source = stage.isPass ? 'conquer_json.conquer_fort_taken_png' : 'conquer_json.conquer_fort_png';
    this.gStone.tint = isLocked ? SHADED : 0xffffff;
    this.gImgHasPass.visible = !!stage.isPass;
    this.gImgFightBg.visible = isNext;
    this.gImglock.visible = isLocked;
    this.gImgSoul.visible = stage.sort === TOP_OF_ROAD && !stage.isPass;
    this.gTxtName.text = stage.checkpoint;
    // With no first passes left the blades stop, although the fort keeps its fight background.
    this.gBlades.shown = isNext && manager().leftFirstPassCount !== 0;
  }

  override deActive(): void {
    super.deActive();
    // `setData` starts the effect again when the main window redraws its forts.
    this.gBlades.shown = false;
  }

  private enter(): void {
    const stage = this.gStage;
    if (stage.isPass) return;
    // Comes before the lock: if both apply, the player reads about the used-up passes.
    if (!manager().leftFirstPassCount) Message.say(TEXT_NO_FIRST_PASSES);
    else if (manager().isLocked(stage)) Message.say(TEXT_LOCKED);
    else {
      manager().csort = stage.sort;
      this.appDispatcher(EventName.OPEN_CONQUER_BATTLE_VIEW, stage.id);
    }
  }
}
