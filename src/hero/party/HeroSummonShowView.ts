import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { RESProxy } from '#core/res/RESProxy';
import { SoundUtil } from '#core/sound/SoundUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { carryOut } from '#core/wire/Attempt';
import { currentDecision, type Decision } from '#core/wire/decisions';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { Rect } from '#engine/ui/Rect';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Message } from '#ui/message/Message';
import { HeroPartyManager } from './HeroPartyManager';
import { whenPayable } from './paying';
import type { Summon } from './summons';
import { TEXT_NONE_FREE } from './texts';

const LIGHT = { effect: 1538, width: 360, height: 640 };
const LEAF = { url: UrlManager.getCampCallBg('gate.jpg'), height: 1386 };
const SOUND_GATE = 7101;
const KNOCKING = 350;
const OPENING = 900;

function missingFor(summon: Summon): number {
  const { count, held } = HeroPartyManager.getInstance().costOf(summon);
  return Math.max(0, count - held);
}

const isFreeNow = ({ type, count }: Summon) => count === 1 && HeroPartyManager.getInstance().isFree(type);

/**
 * A gate that opens on a bright light before a summon. The request is sent after that. If the light's pictures aren't
 * loaded, it is sent at once, so that the player doesn't wait in front of a dark gate.
 */
export class HeroSummonShowView extends BaseContainer {
  private gDark: Rect;
  private gLeaves: Image[];
  private gEffect: Effect | null;
  private summon: Summon;
  private isFree: boolean;
  private missing: number;
  private decision: Decision | null;

  static preload(): void {
    Effect.preLoadEffect(LIGHT.effect);
    RESProxy.getInstance().getResByUrl(LEAF.url);
  }

  protected override configUI(): void {
    this.gDark = this.addChild(new Rect(0));
    this.gDark.touchEnabled = true;
    this.gLeaves = [new Image(), new Image()];
    for (const leaf of this.gLeaves) this.addChild(leaf).loadByURL(LEAF.url);
    this.onTap(this, this.finish);
  }

  show(type: number, count: number): void {
    if (this.parent) return;
    const { stageWidth, stageHeight } = GameUtil;
    this.summon = { type, count };
    this.isFree = isFreeNow(this.summon);
    this.missing = missingFor(this.summon);
    this.decision = currentDecision();
    this.gDark.width = stageWidth;
    this.gDark.height = stageHeight;
    LayerManager.topPopLayer.addChild(this);
    const size = Math.max(1, stageHeight / LEAF.height);
    for (const [side, leaf] of this.gLeaves.entries()) {
      const inwards = side ? -1 : 1;
      leaf.position.set(side * stageWidth, (stageHeight - LEAF.height * size) / 2);
      leaf.scale.set(inwards, size);
    }
    const light = Effect.createEffect(LIGHT.effect);
    this.gEffect = light;
    light.customScaleX = stageWidth / LIGHT.width;
    light.customScaleY = stageHeight / LIGHT.height;
    // The gate opens when the light is loaded. Until then it would open on darkness.
    light.once(Effect.LOAD_ASSETS_COMPLETE, this.openGate, this);
    light.showEffect(stageWidth / 2, stageHeight / 2, this, 1, this.finish, this);
  }

  override deActive(): void {
    super.deActive();
    this.gEffect?.removeEventListener(Effect.LOAD_ASSETS_COMPLETE, this.openGate, this);
    this.gEffect?.reset();
    this.gEffect = null;
    for (const leaf of this.gLeaves) stopTweens(leaf.scale);
  }

  private openGate(): void {
    for (const { scale } of this.gLeaves) {
      const inwards = Math.sign(scale.x);
      tween(scale)
        .to({ x: inwards * 0.97 }, KNOCKING, ease.bounce.out)
        .to({ x: 0 }, OPENING, ease.cubic.in);
    }
    SoundUtil.playEffectSound(SOUND_GATE);
  }

  private finish(): void {
    if (!this.parent) return;
    this.removeFromParent();
    const { decision } = this;
    // If the price has changed since the player's tap, `carryOut` would repeat the tap. That would only open the gate
    // again, so `tap` is null.
    if (decision) carryOut({ ...decision, tap: null }, () => this.ask());
    else this.ask();
  }

  private ask(): void {
    const { summon } = this;
    const send = () => this.appDispatcher(EventName.SEND_HEROPARTY_ACTION_INFO, summon);
    // While the gate opened, the free summon or the tickets may have been used elsewhere.
    if (this.isFree && !isFreeNow(summon)) Message.say(TEXT_NONE_FREE);
    else if (!this.isFree && missingFor(summon) > this.missing) whenPayable(summon, send);
    else send();
  }
}
