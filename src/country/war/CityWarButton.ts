import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { CountryWarManager } from './CountryWarManager';

/** The wars open later than the nation itself. Before that, the button would lead nowhere. */
const FUNCTION_WAR_BUTTON = 23;
const EFFECT = 4118;
const X = 276;
const ABOVE_FOOT = 366;

/** A burning button over the main city. It is visible while the player's nation attacks a city. */
export class CityWarButton {
  private button: SimpleButton | null = null;
  private readonly fire = new LoopingEffect(EFFECT, (effect) => {
    if (this.button) effect.showEffect(44, 44, this.button);
  });

  /** No event tells when the scene changes or a war ends, so the button checks this regularly. */
  watch(): void {
    Timer.add(1, 0, this, this.showHide);
    this.showHide();
  }

  stop(): void {
    Timer.remove(this, this.showHide);
    this.show(false);
  }

  private showHide(): void {
    if (!CountryWarManager.getInstance().getHasMyCampNationInfo()) this.stop();
    else
      this.show(
        SystemOpenManager.getInstance().isSystempOpen(FUNCTION_WAR_BUTTON) &&
          SceneManager.getInstance().inMainCityMap(),
      );
  }

  private show(isShown: boolean): void {
    if (isShown) {
      this.button ??= this.make();
      this.button.position.set(X, GameUtil.stageHeight - ABOVE_FOOT);
      if (!this.button.parent) LayerManager.mainUILayer.addChild(this.button);
    } else this.button?.removeFromParent();
    this.fire.shown = isShown;
  }

  private make(): SimpleButton {
    const button = new SimpleButton();
    button.source = 'mainUI_json.mainUI_icon23_png';
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => GameDispatcher.send(EventName.OPEN_MAP_WAR_LIST));
    return button;
  }
}
