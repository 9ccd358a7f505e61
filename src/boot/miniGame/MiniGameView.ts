/*
 * Runs the box-pushing game from the rules to the last level. A press on a direction button asks
 * the map for a step, moves a box if one is in the way, and then walks the figure. Reaching the
 * exit opens a cover, whose tap starts the next level or ends the game. `gMap` holds the state by
 * which steps are judged and `gItems` the pictures at the same indices, so a push must change
 * both. The figure's status locks the direction buttons until a step is over.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { MiniGameBoxItem } from './MiniGameBoxItem';
import { MiniGameClearanceView } from './MiniGameClearanceView';
import { getItemPosition, MiniGameCnf } from './MiniGameCnf';
import type { MiniGameCover } from './MiniGameCover';
import { type GridCell, MiniGameMap } from './MiniGameMap';
import { MiniGameNextLevelView } from './MiniGameNextLevelView';
import { MiniGameRole } from './MiniGameRole';
import { MiniGameDirection, type MiniGameRoleCoordinate, MiniGameRoleStatus } from './MiniGameRoleCoordinate';
import { MiniGameSounds } from './MiniGameSounds';
import { MiniGameWelcomeView } from './MiniGameWelcomeView';

const PUSH_TIME = 500;
/**
 * Milliseconds between the last step and the next view. So the player sees the figure in the gate, and further taps
 * don't close the next view by mistake.
 */
const CLEARANCE_PAUSE = 500;
/**
 * The skip button shows from this level on, so with five levels on 4 and 5.
 */
const FIRST_SKIP_LEVEL = 4;
const MUSIC = 'push_music';
const EFFECTS = ['push_steps', 'push_stone', 'push_direct'];

const { Up, Down, Left, Right } = MiniGameDirection;

/** The mini game that is played while the game loads. The player leads a figure past boxes to the gate. */
export class MiniGameView extends BaseContainer {
  gBg: Image;
  gBoard: Group;
  gBtnUp: SimpleButton;
  gBtnDown: SimpleButton;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnSkip: SimpleButton;
  gBtnReplay: SimpleButton;
  gTop: Group;
  private gBoxes: Group;
  private gRole: MiniGameRole;
  private gDirections: Map<unknown, MiniGameDirection>;
  private gSounds: MiniGameSounds;
  /** The level, from 1; 0 before the first one. */
  private gLevel: number;
  /**
   * Replaced at each start of a level, and still undefined while the rules are shown.
   */
  private gMap: MiniGameMap;
  /** The boxes by row and column, as in `gMap`. */
  private gItems: (MiniGameBoxItem | null)[][];
  /** Whether the level is won. */
  private isClearance: boolean;

  constructor() {
    super('skins.MiniGameView');
  }

  protected override configUI(): void {
    this.touchArea = true;
    this.gBg.loadByURL(UrlManager.getMiniGameImageUrl('bg', 'jpg'));
    // Added before the figure, so that the figure is drawn above the boxes. The test also expects
    // the boxes in the board's first child.
    this.gBoxes = this.gBoard.addChild(new Group());
    this.gRole = this.gBoard.addChild(new MiniGameRole());
    this.placeRole();
    // The keys are the buttons themselves, since the handler knows a press only by its
    // `currentTarget`.
    this.gDirections = new Map([
      [this.gBtnUp, Up],
      [this.gBtnDown, Down],
      [this.gBtnLeft, Left],
      [this.gBtnRight, Right],
    ]);
    for (const button of this.directionButtons) {
      button.playClickSound = false;
      button.setTouchAreaSize(84, 137);
    }
    this.gSounds = new MiniGameSounds();
    this.gLevel = 0;
    this.gItems = [];
    // The level is still 0 here, and closing the rules raises it to 1.
    this.showCover(new MiniGameWelcomeView(), this.startNextLevel);
  }

  override fitStage(): void {
    GameUtil.setFullContainerPosAndSize(this, MiniGameCnf.VIEW_WIDTH, MiniGameCnf.VIEW_HEIGHT);
  }

  override active(): void {
    super.active();
    // An effect that isn't loaded stays silent at its first use, so all three are requested before
    // the first press.
    this.gSounds.load(EFFECTS);
    this.gSounds.playMusicSound(MUSIC);
  }

  override deActive(): void {
    super.deActive();
    this.gSounds.stop();
    // The pause after a win runs on the view itself. Boxes and figure stop their own tweens.
    stopTweens(this);
  }

  protected override registerWidgetEventsHandler(): void {
    for (const button of this.directionButtons) {
      // Steps begin as soon as the button is touched, while replay and skip need a complete tap.
      button.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onBtnHandler, this);
    }
    this.gBtnReplay.addEventListener(EngineTouchEvent.TOUCH_TAP, this.startLevel, this);
    this.gBtnSkip.addEventListener(EngineTouchEvent.TOUCH_TAP, this.end, this);
  }

  protected override removeWidgetEventsHandler(): void {
    for (const button of this.directionButtons) {
      button.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onBtnHandler, this);
    }
    this.gBtnReplay.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.startLevel, this);
    this.gBtnSkip.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.end, this);
  }

  private get directionButtons(): SimpleButton[] {
    return [this.gBtnUp, this.gBtnDown, this.gBtnLeft, this.gBtnRight];
  }

  private startNextLevel(): void {
    this.gLevel++;
    this.startLevel();
  }

  /** Starts the level again from its original layout. */
  private startLevel(): void {
    // Cancels the pause after a win. Otherwise a tap on replay during it would still bring up the
    // next view over the restarted level.
    stopTweens(this);
    this.isClearance = false;
    this.gMap = new MiniGameMap(MiniGameCnf.mapConf[this.gLevel - 1]);
    // Must come before `initMapItems`, which places the figure by the coordinate that is set here.
    this.gRole.reset();
    this.initMapItems();
  }

  private initMapItems(): void {
    this.gBtnSkip.visible = this.gLevel >= FIRST_SKIP_LEVEL;
    // Takes the old boxes off the board, including one in the middle of a push. Before the first
    // level the list is empty.
    for (const item of this.gItems.flat()) item?.reset();
    this.gItems = this.gMap.cells.map((row, i) => row.map((type, j) => this.createItem(type, i, j)));
    this.placeRole();
  }

  private placeRole(): void {
    const { i, j } = this.gRole.getRolePos();
    // The start, row 5 and column 2, gives x = 2 * 111 = 222 and y = 5 * 119 - 204 = 391.
    this.gRole.addRole(getItemPosition(i, j));
  }

  private createItem(type: number, i: number, j: number): MiniGameBoxItem | null {
    // A free cell gets null, so that `gItems` keeps the same rows and columns as the map.
    if (!type) return null;
    const item = this.gBoxes.addChild(new MiniGameBoxItem());
    item.type = type;
    const { x, y } = getItemPosition(i, j);
    item.position.set(x, y);
    return item;
  }

  /**
   * Handles a direction button. The first press in a new direction only turns the figure. While it walks, presses do
   * nothing.
   */
  private onBtnHandler({ currentTarget }: EngineTouchEvent): void {
    const { gRole, gSounds } = this;
    const direction = this.gDirections.get(currentTarget);
    // Compared with undefined because `Up` is 0, which a plain truth test would reject.
    if (direction === undefined || this.isClearance || !gRole.canCtrl()) return;
    // At the start the figure can't turn, so a press on left goes on to the map, finds no row 5
    // there and does nothing.
    if (gRole.roleChangeDirect(direction)) {
      gSounds.playEffectSound('push_direct');
      return;
    }
    const step = this.gMap.step(direction, gRole.getRolePos());
    if (!step) return;
    // `moveRole` sets this status only when the push is over. Without this line, a press during
    // the push would begin a second step.
    gRole.changeRoleStatus(MiniGameRoleStatus.Moving);
    // `step.to` is the box's present cell and `step.push` the one behind it. In level 1, a figure
    // in row 2, column 2 that goes up pushes the box from row 1 to row 0 and then enters row 1.
    if (step.push) this.moveStone(step.to, step.push, () => this.walk(step.to));
    else this.walk(step.to);
  }

  private walk(to: MiniGameRoleCoordinate): void {
    this.gSounds.playEffectSound('push_steps');
    this.gRole.moveRole(to, (success) => success && this.win());
  }

  private moveStone(from: GridCell, to: GridCell, done: () => void): void {
    const { gItems, gMap } = this;
    this.gSounds.playEffectSound('push_stone');
    // The map changes at once, and the picture follows within half a second.
    gMap.moveBox(from, to);
    // Never null here: `step` reports a push only from a cell with a box, and `gItems` mirrors the
    // map.
    const item = gItems[from.i][from.j] as MiniGameBoxItem;
    gItems[from.i][from.j] = null;
    gItems[to.i][to.j] = item;
    tween(item).to(getItemPosition(to.i, to.j), PUSH_TIME, ease.quint.out).call(done);
  }

  private win(): void {
    // In the exit the figure stands again and would accept presses, so this flag blocks them.
    this.isClearance = true;
    tween(this).wait(CLEARANCE_PAUSE).call(this.showClearance, this);
  }

  private showClearance(): void {
    // Levels 1 to 4 lead to the next level, and level 5 to the end.
    if (this.gLevel < MiniGameCnf.mapConf.length) this.showCover(new MiniGameNextLevelView(), this.startNextLevel);
    else this.showCover(new MiniGameClearanceView(), this.end);
  }

  /** Shows a view over the game. `next` runs when the player has tapped it. */
  private showCover(cover: MiniGameCover, next: () => void): void {
    this.gTop.addChild(cover).once(cover.closeEvent, () => {
      cover.removeFromParent();
      next.call(this);
    });
  }

  /** Ends the mini game, so that the player enters the real game. */
  private end(): void {
    this.dispatchEventWith(EventName.MINI_GAME_CLEAR);
  }
}
