/*
 * A tab that holds a team's id and shows its title, its selection, its state and whether it is
 * locked. The lock is worked out from the id on each read, and it is drawn again when data is set,
 * when the tab becomes active and when an unlock event arrives. The state picture isn't part of
 * that: it changes only when the owner calls updateState().
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { checkCityWallDefengHasOpen } from '#maincity/city/checkCityWallDefengHasOpen';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { armiesOfTeams } from './questions';

const LAST_FIELD_ARMY = 99;
const WALL_DEFENCE = 101;
const TITLE_COLORS = { on: 0xfff3d0, off: 0xb9a88a };

/** The tab of one team among several, 124 × 56. */
export class EmbattleTabBtn extends BaseContainer {
  gImgOn: Image;
  gImgLock: Image;
  gImgState: Image;
  gTxtTitle: Label;
  embattleId: number;

  /** Only the world map's armies have to be unlocked. */
  constructor(private readonly checksLock = true) {
    super('skins.embattleTabBtn');
    this.touchChildren = false;
    this.embattleId = 0;
    this.select = false;
  }

  /**
   * Without a title the getter supplies the present one, so a tab can change its team and keep its
   * text.
   */
  setData({ title = this.title, embattleId }: { readonly title?: string; readonly embattleId: number }): void {
    this.embattleId = embattleId;
    this.gTxtTitle.text = title;
    this.checkTabBtnLock();
  }

  get title(): string {
    return this.gTxtTitle.text;
  }

  get select(): boolean {
    return this.gImgOn.visible;
  }

  set select(value: boolean) {
    this.gImgOn.visible = value;
    this.gTxtTitle.textColor = value ? TITLE_COLORS.on : TITLE_COLORS.off;
  }

  get lock(): boolean {
    const id = this.embattleId;
    if (!this.checksLock) return false;
    // The wall's team has a condition of its own. Ids 1 to 99 ask armiesOfTeams, and others, such
    // as 0 before setData() or 100, are never locked.
    if (id === WALL_DEFENCE) return !checkCityWallDefengHasOpen(false);
    return id > 0 && id <= LAST_FIELD_ARMY && !armiesOfTeams.getHasUnlockDeployById(id);
  }

  updateState(): void {
    const status = armiesOfTeams.statusOf(this.embattleId);
    // Only null clears the picture. A status of 0 still has one, status_0.
    this.gImgState.source = status === null ? null : `heroEmbattle_json.status_${status}_png`;
  }

  override active(): void {
    super.active();
    this.listen(GameDispatcher.getInstance(), EventName.UPDATE_UNLOLCK_DEPLOY, this.checkTabBtnLock);
    // An unlock may have come while the tab wasn't listening, so the lock is read again here.
    this.checkTabBtnLock();
  }

  checkTabBtnLock(): void {
    const { lock } = this;
    this.gImgLock.visible = lock;
    this.gTxtTitle.visible = !lock;
  }
}
