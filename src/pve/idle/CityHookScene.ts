/*
 * Plays an endless march in which the team runs in, meets a wave of enemies, cuts it down and runs
 * on. `enter` builds the team, then `atkMoveScene`, `creatEnemyHeroList` and `playAttack` schedule
 * one another through `after`. A frame timer calls `step`, which scrolls the landscape and runs
 * the callbacks that are due. `clear` ends all of this at once, and has to run before a new team
 * is put up. Figures are borrowed from the pool of `Marcher`, so each one must be dismissed
 * exactly once.
 */
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { FrameTimer } from '#core/time/FrameTimer';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { StepTimeVo } from '#core/util/StepTimeVo';
import { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import { FRAME_TIME } from '#engine/Engine';
import { tween } from '#engine/time/tween';
import { FightConst } from '#fight/data/FightConst';
import { HeroManager } from '#hero/own/HeroManager';
import { laneOf } from '#hero/team/place/field';
import { Effect } from '#ui/effect/Effect';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapManager } from '../campaign/data/MapManager';
import { CityMapController } from '../campaign/map/CityMapController';
import { type Backdrop, LANDSCAPE } from '../campaign/map/mapParts';
import { CityHookSceneBg } from './CityHookSceneBg';
import { Marcher } from './Marcher';
import { ALL_LANES, drawWave } from './waves';

enum HookStatus {
  /** The team is entering, or there is no team. */
  NOTHING,
  /**
   * Stays set while the enemies approach, so the landscape scrolls until the blows begin.
   */
  MOVE,
  FIGHT,
}

/**
 * The screen height for which the places are given, and by how much they are moved so that the rear soldiers are
 * visible.
 */
const FIELD = { height: 1136, raised: 20, ahead: 44 };
const ENTRY = { distance: 290, time: 1500, fade: 800, alpha: 0.3 };
/**
 * An enemy starts 450 to the right of his place and stops `gap` in front of the hero he fights.
 */
const APPROACH = { distance: 450, time: 3200, fade: 1000, gap: 130 };
/**
 * Numbers of calls of `step`, not milliseconds: the entry takes 1600 / 30, or about 53.
 */
const STEPS = { entry: 1600 / 30, march: 3200 / 30, pause: 100 / 30 };
const FADE_AWAY = 300;
const BLOWS = [1101, 1102, 1103, 1104];
/** The offset from an enemy's feet to his chest. */
const CHEST = { x: -15, y: -50 };
/**
 * Where the experience flies to, in the scene's coordinates and before the top offset is added.
 */
const INCOME_BUTTON = { x: 40, y: 96 };
const EXPERIENCE = [MoneyId.MAINCITY_EXP, MoneyId.GENERALS_EXP];

/**
 * The marching team behind the campaign's buttons, which meets enemy after enemy. This is only an animation, and
 * doesn't change any data.
 */
export class CityHookScene extends Container implements Backdrop {
  private readonly background = this.addChild(new CityHookSceneBg());
  private readonly field = this.addChild(new Container());
  /** The lanes from far to near, so that near figures cover the others. */
  private readonly lanes = ALL_LANES.map(() => this.field.addChild(new Container()));
  /**
   * Added after the lanes, so that the blows are drawn over all figures.
   */
  private readonly effectLayer = this.field.addChild(new Container());
  /**
   * The two pictures of experience for each lane. All enemies of a wave fall at the same time, so each lane needs its
   * own.
   */
  private readonly spoils = ALL_LANES.map(() => EXPERIENCE.map((tid) => this.makeSpoil(tid)));
  /** The player's heroes by place. */
  private readonly attackers = new Map<number, Marcher>();
  /** The enemies by lane. */
  private readonly defenders = new Map<number, Marcher>();
  /**
   * The callbacks still to come. Replacing the list cancels them.
   */
  private timers: StepTimeVo<[]>[] = [];
  private curHookStatus = HookStatus.NOTHING;

  constructor() {
    super();
    this.touchChildren = false;
    this.isRenderGroup = this.field.isRenderGroup = true;
    followStage(this, () => {
      this.background.y = GameUtil.stageHeight - LANDSCAPE.height;
      // With a stage height of 1280 the field's y is 1280 - 1136 - 20 = 124.
      this.field.position.set(FIELD.ahead, GameUtil.stageHeight - FIELD.height - FIELD.raised);
    });
    for (const id of BLOWS) Effect.preLoadEffect(id);
  }

  override childSizeChanged(): void {}

  loadMap(url: string): void {
    this.background.loadByURL(url);
  }

  start(): void {
    HeroManager.getInstance().addEventListener(EventName.HERO_BATTLE_UPDATE, this.enter, this);
    this.enter();
    const campaign = MapManager.getInstance();
    const id = campaign.getNewestOpenCityVo()?.cityvo.id;
    // Requests the enemies of the newest open city unless they are the ones already held. The
    // march doesn't wait for them, since each wave reads the list anew.
    if (id && id !== campaign.enemyCityId) CityMapController.getInstance().getCityData(id);
  }

  stop(): void {
    HeroManager.getInstance().removeEventListener(EventName.HERO_BATTLE_UPDATE, this.enter, this);
    this.clear();
    this.background.release();
  }

  /** Does nothing, so that the march goes on until the next `start`. */
  reset(): void {}

  private clear(): void {
    FrameTimer.remove(this);
    this.timers = [];
    this.curHookStatus = HookStatus.NOTHING;
    dismissAll(this.attackers);
    dismissAll(this.defenders);
  }

  private step(): void {
    if (this.curHookStatus === HookStatus.MOVE) this.background.step();
    // `count` excludes timers added by a callback, which are first checked in the next step. If
    // the second of three is due, `count` falls to 2 and `at` goes back to 0, so the former third
    // is checked next and a new one at index 2 is left alone.
    for (let at = 0, count = this.timers.length; at < count; at++) {
      if (!this.timers[at].check()) continue;
      count--;
      this.timers.splice(at--, 1)[0].callBack();
    }
  }

  /**
   * The delay counts calls of `step`; callers with a duration in milliseconds divide it by
   * `FRAME_TIME`.
   */
  private after(steps: number, act: () => void): void {
    this.timers.push(new StepTimeVo<[]>(steps, this, act, []));
  }

  private enter(): void {
    this.clear();
    const team = HeroManager.getInstance()
      .getBattleHeroList(EmbattleId.NORMAL_ONE)
      .filter(({ heroId }) => heroId);
    // Places 1 to 3 are the front row. If it is empty, the rear heroes move up: places 4 and 6
    // stand at the positions of 1 and 3, but keep their own keys in `attackers`.
    const hasFrontRow = team.some(({ place }) => place <= ALL_LANES.length);
    for (const { heroId, place } of team) {
      const { x, y } = FightConst.City_Attack_Pos[(hasFrontRow ? place : laneOf(place)) - 1];
      const marcher = this.put(Marcher.take(heroId, true), laneOf(place), { x: x - ENTRY.distance, y });
      marcher.alpha = ENTRY.alpha;
      tween(marcher).to({ x }, ENTRY.time);
      tween(marcher).to({ alpha: 1 }, ENTRY.fade);
      this.attackers.set(place, marcher);
    }
    // Without a team no timer runs, and the scene stays empty until `enter` is called again.
    if (!team.length) return;
    FrameTimer.add(1, 0, this, this.step);
    this.after(STEPS.entry, this.atkMoveScene);
  }

  private put(marcher: Marcher, lane: number, { x, y }: Point): Marcher {
    this.lanes[lane - 1].addChild(marcher).position.set(x, y);
    marcher.act('run');
    return marcher;
  }

  private atkMoveScene(): void {
    // After the entry or an empty wave the heroes are running already, so the action is started
    // again only after a fight.
    if (this.curHookStatus === HookStatus.FIGHT) for (const marcher of this.attackers.values()) marcher.act('run');
    this.curHookStatus = HookStatus.MOVE;
    this.after(STEPS.march, this.creatEnemyHeroList);
  }

  private creatEnemyHeroList(): void {
    const enemyIds = MapManager.getInstance().currentCityEnemyList.map(({ tid }) => tid);
    for (const [lane, heroId] of drawWave([...this.attackers.keys()], enemyIds)) {
      const { x, y } = FightConst.City_Def_Pos[lane - 1];
      const enemy = this.put(Marcher.take(heroId, false), lane, { x: x + APPROACH.distance, y });
      enemy.alpha = 0;
      // `drawWave` returns only lanes that have a hero, so `firstOf` finds someone here.
      tween(enemy).to({ x: this.firstOf(lane).x + APPROACH.gap }, APPROACH.time);
      tween(enemy).to({ alpha: 1 }, APPROACH.fade);
      this.defenders.set(lane, enemy);
    }
    // The blows begin when the approach is over. If no enemies are known yet, the team marches on
    // and tries again.
    if (this.defenders.size) this.after(APPROACH.time / FRAME_TIME, this.playAttack);
    else this.atkMoveScene();
  }

  /**
   * The hero whom the lane's enemy meets: for lane 2 the one at place 2, otherwise the one at
   * place 5.
   */
  private firstOf(lane: number): Marcher {
    return (this.attackers.get(lane) ?? this.attackers.get(lane + ALL_LANES.length)) as Marcher;
  }

  private playAttack(): void {
    this.curHookStatus = HookStatus.FIGHT;
    // Everyone halts, but only heroes with an enemy in their lane then strike.
    for (const marcher of this.attackers.values()) marcher.act('stand');
    let longest = 0;
    for (const [lane, enemy] of this.defenders) {
      longest = Math.max(longest, this.firstOf(lane).act('attack'));
      // Each enemy falls when his own attack ends, while the next march waits for the longest
      // attack among the heroes.
      this.after(enemy.act('attack') / FRAME_TIME, () => this.playHitEnd(lane, enemy));
    }
    this.after(longest / FRAME_TIME + STEPS.pause, this.atkMoveScene);
  }

  private playHitEnd(lane: number, enemy: Marcher): void {
    const dying = enemy.act('die');
    tween(enemy).wait(dying).to({ alpha: 0 }, FADE_AWAY);
    this.after((dying + FADE_AWAY) / FRAME_TIME, () => {
      // Taken out of the map before he returns to the pool, so that `clear` can't dismiss him a
      // second time.
      this.defenders.delete(lane);
      enemy.dismiss();
    });
    // An open window suppresses only the blow and the flying experience; the enemy still falls and
    // is removed.
    if (PopPanelManager.hasOpenView()) return;
    const chest = { x: enemy.x + CHEST.x, y: enemy.y + CHEST.y };
    const blow = Effect.createEffect(BLOWS[Math.floor(Math.random() * BLOWS.length)]);
    blow.showEffect(chest.x, chest.y, this.effectLayer);
    // The pictures are children of the scene and not of the field, so the field's offset is added:
    // a chest at x 300 starts them at 344.
    for (const spoil of this.spoils[lane - 1])
      this.fly(spoil, { x: chest.x + this.field.x, y: chest.y + this.field.y });
  }

  private fly(spoil: Image, from: Point): void {
    const to = { x: INCOME_BUTTON.x, y: INCOME_BUTTON.y + GameManager.getInstance().topOffsetY };
    spoil.visible = true;
    MoveMotionUtil.moveToListBezier(spoil, Math.random() < 0.5 ? 2 : 3, from, to, () => {
      spoil.visible = false;
    });
  }

  private makeSpoil(tid: number): Image {
    const spoil = this.addChild(new Image(MoneyUtil.getMoneyIconUrlByTid(tid)));
    spoil.visible = false;
    return spoil;
  }
}

function dismissAll(marchers: Map<number, Marcher>): void {
  for (const marcher of marchers.values()) marcher.dismiss();
  marchers.clear();
}
