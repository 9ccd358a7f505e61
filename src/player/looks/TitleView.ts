import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { RoleMsgManager } from './RoleMsgManager';

/** A title's animation, 240 × 80 around the view's origin. */
export class TitleView extends BaseContainer {
  private gEffectId: number;
  private gEffect: Effect | null;

  protected override configUI(): void {
    this.gEffectId = 0;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /** True if there is no title to show, because it is unknown or has no effect. */
  get isEmpty(): boolean {
    return !this.gEffectId;
  }

  set titleId(id: number) {
    const effectId = RoleMsgManager.getInstance().getTitleVo(id)?.effect ?? 0;
    if (effectId === this.gEffectId) return;
    this.gEffectId = effectId;
    this.play();
  }

  override active(): void {
    this.play();
  }

  override deActive(): void {
    this.play();
  }

  private play(): void {
    this.gEffect?.reset();
    this.gEffect = this.gAlreadyShowed && this.gEffectId ? Effect.createEffect(this.gEffectId) : null;
    this.gEffect?.showEffect(0, 0, this);
  }
}
