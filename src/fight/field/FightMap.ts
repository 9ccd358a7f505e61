import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { Image } from '#core/picture/Image';
import type { QuakeData } from '#core/shake/QuakeConst';
import { QuakeUtil } from '#core/shake/QuakeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FrameTimer } from '#core/time/FrameTimer';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { DialogView } from '#pve/story/DialogView';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { FightAttrActionVo, FightSubbedHeroActionVo } from '../data/actionVos';
import { FightManager, TOP_RATE } from '../data/FightManager';
import { FightMapEvent, type FightScreen } from '../data/FightScreen';
import type { FightVo } from '../data/FightVo';
import { backgroundOf, fightModeOf } from '../data/fightModes';
import type { LivethingVo } from '../data/LivethingVo';
import { FightTimeOut } from '../time/FightClock';
import { ActionQueue } from './ActionQueue';
import { FIELD, FightField, MARCH_IN } from './FightField';
import { FightLayerManager } from './FightLayerManager';
import { FightLoader } from './FightLoader';
import { FightOverlay } from './FightOverlay';
import { abortActions } from './fightActions';
import { CLASH_END, makeFightWidget } from './fightWidgets';
import { SceneEffect } from './SceneEffect';

const TEXT_NO_SKIPPING = 7003;
const TEXT_SPEED = 7201001;
const SPEED_PICTURES = ['fightField_json.speed_1_png', 'fightField_json.speed_2_png', 'fightField_json.speed_3_png'];
const BACKGROUND_HEIGHT = 1386;
/** Milliseconds of playback time for the last blow's numbers and the fall of its victims. */
const LINGER = 1200;
const QUAKE: QuakeData = { intensity: 0, tx: 10, ty: 10, time: 0.25 };

/** The steps of the tutorial's first battle at which this screen does something. */
const Prelude = { OPENS: 2, ATTACKERS_ENTER: 5, DEFENDERS_LEAVE: 6, ALL_LEAVE: 8, ENDS: 11 } as const;
const isPreludeAt = (step: number) => tutorial.checkIsInGuide('PRELUDE', step);

/** The state of one fight, from its start to the reset. */
interface Playback {
  readonly fight: FightVo;
  readonly queue: ActionQueue;
  /** The fight begins when the opening animation is over and the attackers have reached their places. */
  hasClashed: boolean;
  gAttMoveInComplete: boolean;
  gPlayRoundNum: number;
  gIsEnd: boolean;
}

/** The battle screen. It is made once, and plays one fight at a time. */
export class FightMap extends BaseContainer implements FightScreen {
  static readonly LOAD_RES_PROGRESS = FightMapEvent.LOAD_RES_PROGRESS;
  static readonly READY = FightMapEvent.READY;
  static readonly PLAY_END = FightMapEvent.PLAY_END;

  gGroupButtons: Group;
  gBtnSkip: SimpleButton;
  gBtnSpeed: SimpleButton;
  gTxtSkip: Label;

  private readonly gManager = FightManager.getInstance();
  private readonly gBgLayer = new Layer();
  private readonly gMap = this.gBgLayer.addChild(new Image());
  /**
   * Centres the field on the screen. The field's own position can't be used for that, since it changes when the field
   * shakes.
   */
  private readonly middle = new Container();
  private readonly gQuakeLayer = this.middle.addChild(new FightField());
  private readonly gUIEffectLayer = new Container();
  private readonly overlay = new FightOverlay();
  private readonly gAnimationView = makeFightWidget('clash');
  private readonly sceneEffect = new SceneEffect(this.gBgLayer, this.gUIEffectLayer);
  private readonly loader = new FightLoader(
    (share) => this.dispatchEventWith(FightMap.LOAD_RES_PROGRESS, false, share),
    () => this.onLoaded(),
  );
  private readonly gTimer: number[] = [];
  private gVo: FightVo | null = null;
  private gFightMapId = 0;
  private playback: Playback | null = null;

  constructor() {
    super('skins.FightMap');
    const { storyLayer, bannerLayer } = FightLayerManager;
    [this.gBgLayer, this.middle, this.gUIEffectLayer, this.overlay, storyLayer].forEach((layer, depth) => {
      this.addChildAt(layer, depth);
    });
    this.addChild(bannerLayer).touchChildren = false;
    for (const button of [this.gBtnSkip, this.gBtnSpeed]) button.setLabelY(67);
    this.gBgLayer.pivot.set(FIELD.width / 2, BACKGROUND_HEIGHT / 2);
    this.gAnimationView?.addEventListener(CLASH_END, this.onClashEnd, this);
    this.onTap(this.gBtnSkip, this.onSkipFightHandler);
    this.onTap(this.gBtnSpeed, this.onSpeedHandler);
    this.reset();
  }

  override active(): void {
    super.active();
    const { gManager } = this;
    if (isPreludeAt(Prelude.OPENS)) gManager.rate = 2;
    else gManager.setFightMaxRate();
    this.updateFightRate();
    this.listen(EventName.FIGHT_MAP_QUAKE, this.onQuakeHandler);
    this.listen(EventName.DO_NEXT_GUIDE, this.onDoNextGuideHandler);
    this.listen(gManager, FightManager.RATE_CHANGE, this.updateFightRate);
    this.listen(gManager, FightManager.ADD_SUBBED_HERO, this.onSubbedHeroAddedHandler);
    SceneManager.getInstance().sceneId = Scene_Type.FIGHT_MAP;
  }

  /** The landscape stays after a fight, so that the result and the pause in a series aren't shown on black. */
  override deActive(): void {
    super.deActive();
    this.sceneEffect.remove();
    this.gMap.reset();
  }

  create(fight: FightVo): void {
    this.gVo = fight;
    this.gFightMapId = backgroundOf(fight);
    this.gTxtSkip.visible = !fight.whetherCanBeSkipped;
    this.fitStage();
    this.loader.loadRes(fight, [
      UrlManager.getFightMapURL(this.gFightMapId),
      ...this.overlay.getResList(fight),
      ...(this.gAnimationView?.getEffResList?.(fight) ?? []),
    ]);
  }

  play(): void {
    const { gVo: fight, gQuakeLayer: field, overlay } = this;
    if (!fight || this.playback) return;
    const isPrelude = isPreludeAt(Prelude.OPENS);
    const queue = new ActionQueue(
      fight,
      () => this.nextRound(playback),
      () => this.after(LINGER, () => this.showEnd(playback)),
    );
    const playback = { fight, queue, hasClashed: false, gAttMoveInComplete: false, gPlayRoundNum: 0, gIsEnd: false };
    this.playback = playback;
    // During the prelude's dialogues there are no buttons.
    this.gGroupButtons.visible = !isPrelude;
    this.gBtnSpeed.visible = !isPrelude;
    overlay.show(fight, isPrelude);
    if (!isPrelude && RoleMsgManager.getInstance().isShowFightDataView) overlay.showDataView(fight);
    field.createLivething(fight);
    field.defenders.marchIn();
    if (!isPrelude) this.attItemMoveIn(playback);
    FrameTimer.add(1, 0, this, this.step);
    this.checkStartGuide(playback);
  }

  reset(): void {
    this.loader.cancel();
    this.stopPlaying();
    FrameTimer.remove(this, this.step);
    this.playback = null;
    this.gVo = null;
    DialogView.skip(FightLayerManager.storyLayer);
    this.gQuakeLayer.clear();
    this.hideControls();
  }

  override fitStage(): void {
    const { stageWidth: width, stageHeight: height } = GameUtil;
    this.width = width;
    this.height = height;
    this.gBgLayer.position.set(width / 2, height / 2);
    this.gBgLayer.scale.set(Math.max(width / FIELD.width, height / BACKGROUND_HEIGHT));
    this.middle.position.set((width - FIELD.width) / 2, (height - FIELD.height) / 2);
    this.gUIEffectLayer.position.set(width / 2, height);
    this.overlay.fitStage();
  }

  private onLoaded(): void {
    this.gMap.loadByURL(UrlManager.getFightMapURL(this.gFightMapId));
    this.sceneEffect.show(this.gFightMapId);
    this.dispatchEventWith(FightMap.READY);
  }

  private attItemMoveIn(playback: Playback): void {
    this.gQuakeLayer.attackers.marchIn();
    this.after(MARCH_IN, () => {
      playback.gAttMoveInComplete = true;
    });
  }

  private checkStartGuide(playback: Playback): void {
    const { fight } = playback;
    const clash = () => this.showStartAnimation(playback);
    if (fightModeOf(fight.fightType).tellStory?.(fight, 'begin', clash)) return;
    if (isPreludeAt(Prelude.OPENS)) tutorial.showGuideDialogue();
    else if (['BATTLE_1', 'BATTLE_2'].some((stage) => tutorial.checkIsInGuide(stage, 6))) {
      tutorial.showGuideDialogue(clash);
    } else clash();
  }

  private showStartAnimation(playback: Playback): void {
    // A dialogue may still be running when its fight has been ended.
    if (playback !== this.playback || playback.gIsEnd) return;
    if (this.gAnimationView) FightLayerManager.bannerLayer.addChild(this.gAnimationView).play();
    else this.onClashEnd();
  }

  private onClashEnd(): void {
    this.gAnimationView?.removeFromParent();
    if (!this.playback) return;
    this.playback.hasClashed = true;
    this.gGroupButtons.visible = true;
  }

  private step(): void {
    this.gQuakeLayer.step();
    const { playback } = this;
    if (playback?.hasClashed && playback.gAttMoveInComplete) playback.queue.advance();
  }

  private nextRound(playback: Playback): void {
    playback.gPlayRoundNum++;
    this.overlay.gFightUI?.setRound(playback.gPlayRoundNum);
  }

  private onSkipFightHandler(): void {
    const { playback } = this;
    if (!playback) return;
    if (!playback.fight.whetherCanBeSkipped) {
      Message.say(TEXT_NO_SKIPPING);
      return;
    }
    DialogView.skip(FightLayerManager.storyLayer);
    // If this was the fight's last dialogue, skipping it has ended the fight, and another one may have begun.
    if (playback.gIsEnd) return;
    this.stopPlaying();
    this.overlay.halt();
    this.jumpToEnd(playback);
    // The end of the story may follow, and it is told when the losers are gone.
    this.gQuakeLayer[playback.fight.isWin ? 'defenders' : 'attackers'].withdraw();
    this.showEnd(playback, true);
  }

  /** Doesn't play the rest of the actions, but counts their rounds, and gives all units the troops that they leave. */
  private jumpToEnd(playback: Playback): void {
    const { fight } = playback;
    for (let vo = fight.takeNextAction(); vo; vo = fight.takeNextAction()) {
      if (vo.isFirstActionPerRound) this.nextRound(playback);
      if (vo instanceof FightAttrActionVo) vo.apply();
      else if (vo instanceof FightSubbedHeroActionVo) this.gManager.addSubbedHero(vo, fight);
    }
  }

  private showEnd(playback: Playback, isSkip = false): void {
    if (playback.gIsEnd) return;
    playback.gIsEnd = true;
    const { fight } = playback;
    const goOn = () => playback === this.playback && this.fightEnd(fight, isSkip);
    if (fightModeOf(fight.fightType).tellStory?.(fight, 'end', goOn)) return;
    if (!this.checkEndGuide()) this.fightEnd(fight, isSkip);
  }

  private fightEnd(fight: FightVo, isSkip: boolean): void {
    const { gManager } = this;
    this.reset();
    if (!isSkip && gManager.checkIsWarfareMapMultiFight()) this.appDispatcher(EventName.ENTER_NEXT_FIGHT);
    else if (!isSkip && gManager.checkIsMultiFight()) {
      gManager.fightNum++;
      this.appDispatcher(EventName.MULTI_FIGHT_ENTER_NEXT);
    } else this.dispatchEventWith(FightMap.PLAY_END, false, fight);
  }

  private onDoNextGuideHandler(): void {
    const { playback } = this;
    if (playback && isPreludeAt(Prelude.ATTACKERS_ENTER)) {
      this.attItemMoveIn(playback);
      tutorial.showGuideDialogue(() => this.showStartAnimation(playback));
    } else if (isPreludeAt(Prelude.ALL_LEAVE) || isPreludeAt(Prelude.ENDS)) this.checkEndGuide();
  }

  /** Returns whether the prelude goes on by itself, without a result. */
  private checkEndGuide(): boolean {
    if (isPreludeAt(Prelude.ENDS)) {
      this.reset();
      this.appDispatcher(EventName.PRELUDE_FIGHT_END);
      return false;
    }
    if (isPreludeAt(Prelude.DEFENDERS_LEAVE)) {
      // Only the records stop, not the animations. The attackers stay for the dialogue, and one of them may still be
      // walking back.
      this.stopPlaying();
      this.hideControls();
      this.gQuakeLayer.defenders.withdraw();
      tutorial.recordNextGuideStep();
    } else if (isPreludeAt(Prelude.ALL_LEAVE)) this.gQuakeLayer.clear();
    else return false;
    tutorial.showGuideDialogue();
    return true;
  }

  private stopPlaying(): void {
    this.playback?.queue.stop();
    abortActions();
    this.stopClash();
    for (const timer of this.gTimer.splice(0)) FightTimeOut.clearTimeout(timer);
  }

  private stopClash(): void {
    this.gAnimationView?.reset?.();
    this.gAnimationView?.removeFromParent();
  }

  private hideControls(): void {
    this.overlay.reset();
    this.gGroupButtons.visible = false;
  }

  private after(delay: number, callback: () => void): void {
    this.gTimer.push(FightTimeOut.setTimeout(callback, this, delay));
  }

  private onSpeedHandler(): void {
    this.appDispatcher(EventName.CHANGE_FIGHT_PLAY_RATE, (this.gManager.rate % TOP_RATE) + 1);
  }

  private updateFightRate(): void {
    const { rate } = this.gManager;
    this.gBtnSpeed.source = SPEED_PICTURES[rate - 1];
    this.gBtnSpeed.label = LanguageUtil.getLanguage(TEXT_SPEED, rate);
  }

  private onQuakeHandler(): void {
    QuakeUtil.quake(this.gQuakeLayer, QUAKE);
  }

  private onSubbedHeroAddedHandler({ data }: LumEvent<LivethingVo | undefined>): void {
    if (data) this.gQuakeLayer.addLivething(data);
  }
}
