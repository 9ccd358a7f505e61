/*
 * Draws an event's name, picture and state badge. Setting `type` loads all three through
 * `updateView`; after that the owner calls `updateState` from time to time, which touches the
 * badge only if the state has changed. The icons are pooled: they are taken with `getTabIcon`,
 * given a type, and handed back with `reset`.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { type GamePlayNoticeConfigVo, GamePlayNoticeState as State } from './GamePlayNoticeConfigVo';
import { GamePlayNoticeManager } from './GamePlayNoticeManager';

const TEXT_COMING = 994486;
const TEXT_RUNNING = 994487;
const TEXT_OVER = 994488;
const ORANGE = 'gamePlayNotice_json.state_bg_orange_png';
const GREEN = 'gamePlayNotice_json.state_bg_green_png';

/** `NOT_OPEN` is missing here on purpose: an event that closes while the window is open keeps its badge. */
const BADGES = new Map<number, readonly [picture: string, textId: number]>([
  [State.NOT_START, [ORANGE, TEXT_COMING]],
  [State.READY, [ORANGE, TEXT_COMING]],
  [State.IN_PROGRESS, [GREEN, TEXT_RUNNING]],
  [State.FINISH, [ORANGE, TEXT_OVER]],
]);

/** The icon of an event in the window's strip. */
export class GamePlayNoticeTabIcon extends BaseContainer {
  gImgSelect: Image;
  gImgNormal: Image;
  gImgIcon: Image;
  gImgState: Image;
  gTxtTitle: Label;
  gTxtState: Label;
  private gType: number;
  /**
   * The state that the badge shows, or undefined if none has been drawn since the type was set.
   */
  private gState?: number;

  private static readonly pool = new Pool(() => new GamePlayNoticeTabIcon());

  static getTabIcon(): GamePlayNoticeTabIcon {
    return GamePlayNoticeTabIcon.pool.take();
  }

  constructor() {
    super('skins.gamePlayNoticeTabIcon');
    // Makes the icon itself the target of a tap instead of a picture or label inside it. The
    // window's `instanceof` check depends on this.
    this.touchChildren = false;
    this.setSelect(false);
  }

  get type(): number {
    return this.gType;
  }

  set type(value: number) {
    this.gType = value;
    this.updateView();
  }

  /**
   * Type, badge and highlight stay as they were, so the next user has to set the type and the
   * selection.
   */
  reset(): void {
    this.removeFromParent();
    GamePlayNoticeTabIcon.pool.giveBack(this);
  }

  updateView(): void {
    this.gTxtTitle.text = this.notice?.name ?? '';
    this.gImgIcon.loadByURL(UrlManager.getGamePlayNoticeIcon(this.gType));
    this.gState = undefined;
    this.updateState();
  }

  updateState(): void {
    const state = this.notice?.state;
    // A missing notice counts as `NOT_OPEN`, which has no badge. Then `gState` stays too: if a
    // running event turns to `NOT_OPEN` and back to `IN_PROGRESS`, the green badge is still right
    // and nothing is redrawn.
    const badge = BADGES.get(state ?? State.NOT_OPEN);
    if (state === this.gState || !badge) return;
    this.gState = state;
    this.gImgState.source = badge[0];
    this.gTxtState.text = LanguageUtil.getLanguage(badge[1]);
  }

  /**
   * The pictures are the only record of the selection, and `getSelect` reads it from there.
   */
  setSelect(selected: boolean): void {
    this.gImgSelect.visible = selected;
    this.gImgNormal.visible = !selected;
  }

  getSelect(): boolean {
    return this.gImgSelect.visible;
  }

  private get notice(): GamePlayNoticeConfigVo | null {
    return GamePlayNoticeManager.getInstance().getConfigVoByType(this.gType);
  }
}
