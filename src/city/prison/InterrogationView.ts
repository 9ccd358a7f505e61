/*
 * Shows the prisoner with his resistance and his words, and passes the player's blows and
 * decisions on to the controller. `refresh` redraws the whole room, while `showResistance` takes
 * the prisoner from the manager and updates only the bar, the cost and the buttons. Nothing here
 * listens for changes, so both have to be called from outside. `gIdle` and `gTalk` take turns:
 * `say` hides the first and opens the second, and `hush` reverses that.
 */
import { param } from '#core/config/param';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FrameTimer } from '#core/time/FrameTimer';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { BeautyHomeManager } from '../beauty/BeautyHomeManager';
import { type InterrogateHeroVo, PrisonInterrogateStatus } from './InterrogateHeroVo';
import { PrisonController } from './PrisonController';
import { PrisonManager } from './PrisonManager';
import { PrisonParam, Talk } from './params';
import { shake, showPortrait } from './portrait';

const TEXT_RESISTANCE = 1000452;
const TEXT_NAME = 30212;
const TEXT_COST = 7304001;
const TEXT_ABANDON = 7304002;
const TEXT_CHOOSE = 7304003;
const TEXT_NOBODY = 7304004;
const FRAMES_A_LETTER = 2;
/** How many typing steps a finished line stays visible. */
const LINGER = 30;

const text = LanguageUtil.getLanguage;
const blowCost = () => param(PrisonParam.BLOW_COST);
const controller = () => PrisonController.getInstance();

/** The room in which a prisoner is interrogated. */
export class InterrogationView extends BaseContainer {
  gImgBg: Image;
  gTxtNobody: Label;
  gScene: Group;
  gBreath: Group;
  gImgHero: Image;
  gImgName: Image;
  gTxtName: Label;
  gBar: ProgressBar;
  gTxtResistance: Label;
  gIdle: Group;
  gTalk: Group;
  gTxtTalk: Label;
  gTxtCost: Label;
  gBtnAbandon: SimpleButton;
  gBtnCapture: SimpleButton;
  gBtnLove: SimpleButton;
  /** The prisoner who is shown. He stays visible until the result has been told. */
  hero: InterrogateHeroVo | null = null;
  private isShaking = false;

  constructor() {
    super('skins.prisonInterrogation');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getPrisonBg());
    this.onTap(this.gImgHero, this.strike);
    this.onTap(this.gBtnCapture, () => controller().operateInterrogateCaptureCMD());
    this.onTap(this.gBtnLove, () => controller().operateInterrogateLoveCMD());
    this.onTap(this.gBtnAbandon, () =>
      AlertII.ask(text(TEXT_ABANDON), () => controller().operateInterrogateAbandonCMD()),
    );
  }

  override active(): void {
    super.active();
    // The tween starts from the current value, and an earlier one may have been stopped halfway.
    this.gIdle.pivot.y = 0;
    tween(this.gIdle.pivot, { loop: true }).to({ y: -10 }, 500).to({ y: 0 }, 500);
    tween(this.gBreath.scale, { loop: true })
      .to({ y: 0.99 }, 2200)
      .to({ y: 1.01 }, 2500)
      .to({ y: 0.99 }, 2200)
      .to({ y: 1 }, 2500);
  }

  override deActive(): void {
    super.deActive();
    // The loops have no end of their own, so they are stopped here.
    for (const moving of [this.gIdle.pivot, this.gBreath.scale, this.gImgHero]) stopTweens(moving);
    this.gImgHero.angle = 0;
    // A stopped shake never reaches its `call`, so without this line the prisoner could not be
    // struck after the room is opened again.
    this.isShaking = false;
    this.hush();
  }

  refresh(): void {
    const prison = PrisonManager.getInstance();
    // Has to come first: it sets `hero`, on which `hush` and everything below depend.
    this.showResistance();
    this.hush();
    const config = this.hero?.heroConfig ?? null;
    this.gScene.visible = !!this.hero;
    // An empty room has two texts: one if there are prisoners to choose from, another if the
    // prison is empty.
    this.gTxtNobody.text = this.hero ? '' : text(prison.getAllPrisonHeroList().length ? TEXT_CHOOSE : TEXT_NOBODY);
    this.gTxtName.htmlText = text(TEXT_NAME, config?.colorName ?? '');
    showPortrait(this, config);
  }

  showResistance(): void {
    this.hero = PrisonManager.getInstance().interrogateHeroVo;
    if (!this.hero) return;
    const { heroId, hp, maxHp } = this.hero;
    // The last blow may take more than was left, and the bar must not fall below 0.
    const left = Math.max(0, hp);
    this.gBar.maximum = maxHp;
    this.gBar.value = left;
    // With 30 of 120 left this shows 25. A `maxHp` of 0 is replaced by 1 to avoid dividing by
    // zero.
    this.gTxtResistance.text = text(TEXT_RESISTANCE, Math.round((100 * left) / (maxHp || 1)));
    this.gTxtCost.htmlText = this.resists ? text(TEXT_COST, blowCost()) : '';
    this.gBtnCapture.visible = !this.resists;
    // Offered only once the resistance is broken, and only for a hero who has an entry among the
    // beauties.
    this.gBtnLove.visible = !this.resists && !!BeautyHomeManager.getInstance().getBeautyConfigInfoVoByHeroId(heroId);
  }

  private get resists(): boolean {
    return this.hero?.status === PrisonInterrogateStatus.Interrogation;
  }

  private strike(): void {
    // A blow counts only when the last shake is over, the prisoner still resists and the player
    // can pay for it.
    if (this.isShaking || !this.resists || !MoneyUtil.judgeMeetMoneyCount(MoneyType.RENOWN, blowCost())) return;
    // If the request was not sent, he neither speaks nor shakes.
    if (!controller().operateInterrogateHeroCMD().isSent) return;
    this.say(PrisonManager.getInstance().drawChatWord(Talk.UNDER_BLOWS));
    this.isShaking = true;
    shake(this.gImgHero).call(() => {
      this.isShaking = false;
    });
  }

  private say(line: string): void {
    let step = 0;
    const type = () => {
      // A line of 10 letters is complete at step 10, stays through step 40 and is cleared at step
      // 41, which at two frames a step is 82 frames after typing began.
      if (++step > line.length + LINGER) this.hush();
      else this.gTxtTalk.text = line.slice(0, step);
    };
    // Ends an earlier line first. It must run before `gIdle` is hidden, since it makes `gIdle`
    // visible again while the prisoner resists.
    this.hush();
    this.gIdle.visible = false;
    tween(this.gTalk.scale)
      .to({ x: 1, y: 1 }, 300)
      .call(() => FrameTimer.add(FRAMES_A_LETTER, 0, this, type));
  }

  private hush(): void {
    FrameTimer.remove(this);
    // Also keeps a line whose bubble is still opening from starting to type.
    stopTweens(this.gTalk.scale);
    this.gTalk.scale.set(0, 0);
    this.gTxtTalk.text = '';
    this.gIdle.visible = this.resists;
  }
}
