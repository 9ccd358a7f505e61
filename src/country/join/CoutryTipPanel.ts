/*
 * Shows an emblem with a line of text until the player taps the panel. The tap starts `fly`, which
 * hides the words, halves the emblem, moves it to a place on the HUD and closes the panel at the
 * end. The visibility of `gWords` also records whether the flight has begun, so `open` restores it
 * along with the emblem's place and scale.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { DESIGN_HEIGHT } from '#engine/Engine';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { tutorial } from '#guide/tutorial/tutorial';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { nameOfCamp } from './campNames';

const TEXT_JOINED = 7601504;
const EMBLEM = { x: 170, y: 330 };
/** The place of the HUD's nation button on a screen of normal height. */
const BUTTON = { x: 513, y: 1045 };
const FLIGHT_TIME = 300;

/** Shows the emblem of the nation that the player has joined. It flies to the nation's button on the HUD. */
export class CoutryTipPanel extends PopPanel {
  gIcon: Image;
  gWords: Group;
  gTxtJoined: Label;

  constructor() {
    super('skins.coutryTipPanel', Frame.BARE);
    this.setSize(640, DESIGN_HEIGHT);
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.fly);
  }

  override open(campId = 0): void {
    this.gIcon.loadByURL(UrlManager.getCampIcon(campId));
    this.gIcon.position.set(EMBLEM.x, EMBLEM.y);
    this.gIcon.scale.set(1);
    this.gWords.visible = true;
    this.gTxtJoined.text = campId ? LanguageUtil.getLanguage(TEXT_JOINED, nameOfCamp(campId)) : '';
    super.open();
  }

  override close(): void {
    if (this.isPop && tutorial.checkIsInGuide('COUNTRY', 4)) tutorial.recordNextGuideStep();
    super.close();
  }

  override deActive(): void {
    super.deActive();
    // Without this, a panel that goes away in mid-flight would still get the tween's call of
    // `close`.
    stopTweens(this.gIcon);
    this.gIcon.reset();
  }

  private fly(): void {
    // Hidden words mean that the emblem is already flying, so a second tap doesn't start a second
    // tween.
    if (!this.gWords.visible) return;
    this.gWords.visible = false;
    this.gIcon.scale.set(0.5);
    // The target keeps its distance from the bottom edge. On a stage 100 higher than the design,
    // its y is 1145 before the conversion to the panel's own coordinates.
    const { x, y } = this.toLocal({ x: BUTTON.x, y: BUTTON.y + GameUtil.stageHeight - DESIGN_HEIGHT });
    tween(this.gIcon).to({ x, y }, FLIGHT_TIME).call(this.close, this);
  }
}
