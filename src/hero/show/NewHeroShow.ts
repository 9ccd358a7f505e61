import { EventName } from '#core/bus/EventName';
import { SoundUtil } from '#core/sound/SoundUtil';
import type { PropVo } from '#items/prop/PropVo';
import { PromotionTips } from '#player/power/PromotionTips';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroVo } from '../own/HeroVo';

const TEXT_TURNED_INTO_ITEMS = 1000157;
const SOUND_NEW_HERO = 1026;

/** Presents a hero on the whole screen. A tap closes it, and an event is sent. */
export abstract class NewHeroShow extends PopPanel {
  /** The power to show. If it is 0 or less, that of the player's own hero is shown. */
  protected gFight: number;
  private gTransformPropVo: readonly PropVo[] | null;
  private gIsDefaultQuality: boolean;
  private gEffectArr: Effect[];

  constructor(skinName: string, height: number) {
    super(skinName, { ...Frame.BARE, bgIsAtTheTop: true });
    this.gEffectArr = [];
    this.setSize(640, height);
    this.gBgMask.touchEnabled = true;
    this.onTap(this, () => this.close());
  }

  /** Called when the window is on the stage. */
  protected abstract updateView(hero: HeroVo, quality: number): void;

  show(hero: HeroVo, fight = -1, items: readonly PropVo[] | null = null, isDefaultQuality = false): void {
    this.gFight = fight;
    this.gTransformPropVo = items;
    this.gIsDefaultQuality = isDefaultQuality;
    this.open();
    this.updateView(hero, ((isDefaultQuality && hero.heroConfigVo) || hero).quality);
    SoundUtil.playEffectSound(SOUND_NEW_HERO);
  }

  override active(): void {
    super.active();
    PromotionTips.holdBack(true);
  }

  override deActive(): void {
    super.deActive();
    PromotionTips.holdBack(false);
    for (const effect of this.gEffectArr.splice(0)) effect.reset();
    const vo = this.gTransformPropVo ?? null;
    if (vo?.length) Message.say(TEXT_TURNED_INTO_ITEMS);
    this.appDispatcher(EventName.HIDE_NEW_HERO_TIPS, { vo, isDefaultQuality: this.gIsDefaultQuality });
  }

  /** Creates a looping effect that ends when the window closes. */
  protected makeEffect(id: number): Effect {
    const effect = Effect.createEffect(id);
    this.gEffectArr.push(effect);
    return effect;
  }
}
