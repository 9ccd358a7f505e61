/*
 * Draws a cell as empty, occupied or under interrogation and sends the player's choice for its
 * prisoner to PrisonController. setData sets the whole look, which lets cells be pooled and
 * refilled. An exile runs from the button through a question to the command; once the server has
 * confirmed it, onKillSuccessHandler starts the farewell, and onLeft asks for a redraw at its end.
 * Until then isLeaving tells the owner to leave the cells as they are.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { stopTweens, tween } from '#engine/time/tween';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { Label } from '#ui/text/Label';
import { PrisonController } from './PrisonController';
import { type PrisonHeroVo, PrisonManager } from './PrisonManager';
import { showPortrait } from './portrait';

const TEXT_EXILE = 30200;
const IDLE_ROWS = 4;
const LEAVING_TIME = 1500;

/** One cell of the prison. */
export class PrisonItem extends BaseContainer {
  static readonly EXILE_EFFECT = 2018;
  private static readonly pool = new Pool(() => new PrisonItem(), IDLE_ROWS);

  gImgHero: Image;
  gImgName: Image;
  gImgQuestioned: Image;
  gTxtEmpty: Label;
  gBtnExile: SimpleButton;
  gBtnInterrogate: SimpleButton;
  /** True if the prisoner has been exiled but is still visible. */
  isLeaving = false;
  private prisoner: PrisonHeroVo | null = null;
  private burst: Effect | null = null;

  constructor() {
    super('skins.prisonItem');
  }

  static getItem(): PrisonItem {
    return PrisonItem.pool.take();
  }

  protected override configUI(): void {
    this.onTap(this.gBtnExile, this.exile);
    this.onTap(this.gBtnInterrogate, this.onGuideClick);
  }

  getData(): PrisonHeroVo | null {
    return this.prisoner;
  }

  setData(prisoner: PrisonHeroVo | null): void {
    // An empty cell has to be ruled out first. If nobody is interrogated, the right side is
    // undefined, and a missing prisoner's id would be equal to it.
    const isQuestioned = !!prisoner && prisoner.id === PrisonManager.getInstance().interrogateHeroVo?.id;
    this.prisoner = prisoner;
    this.isLeaving = false;
    // A farewell cut short must not call onLeft later, when the cell may already show someone else
    // or lie in the pool.
    stopTweens(this);
    this.dropBurst();
    showPortrait(this, prisoner?.heroConfig ?? null);
    // Takes off the gray that onKillSuccessHandler has put on the picture.
    this.gImgHero.filters = null;
    this.gImgHero.alpha = isQuestioned ? 0.3 : 1;
    this.gImgQuestioned.visible = isQuestioned;
    this.gTxtEmpty.visible = !prisoner;
    // PrisonPanel's guide looks for a visible interrogation button, so this line also decides
    // which cells it can point at.
    this.gBtnExile.visible = this.gBtnInterrogate.visible = !!prisoner && !isQuestioned;
  }

  setEmpty(): void {
    this.setData(null);
  }

  onKillSuccessHandler(): void {
    // The prisoner stays in the cell's data for now. The flag keeps PrisonPanel.refresh from
    // handing the cells out anew until LEAVING_TIME is over.
    this.isLeaving = true;
    this.gBtnExile.visible = this.gBtnInterrogate.visible = false;
    this.gImgHero.filters = [ColorUtil.GRAY_FILTER];
    this.burst = Effect.createEffect(PrisonItem.EXILE_EFFECT);
    this.burst.showEffect(this.width / 2, 150, this, -1, this.dropBurst, this);
    tween(this).wait(LEAVING_TIME).call(this.onLeft, this);
  }

  onGuideClick(): void {
    if (this.prisoner) PrisonController.getInstance().interrogateHeroCMD(this.prisoner.id);
  }

  override dispose(): void {
    this.removeFromParent();
    // Emptied before it goes back, so the pool holds no cell with a running tween, an effect or an
    // old prisoner.
    this.setEmpty();
    PrisonItem.pool.giveBack(this);
  }

  private dropBurst(): void {
    const { burst } = this;
    // The field is cleared before the reset, so a repeated call finds null and doesn't reset the
    // same effect twice.
    this.burst = null;
    burst?.reset();
  }

  private onLeft(): void {
    // Has to come before the event: PrisonPanel.refresh skips the cells as long as one of them is
    // leaving.
    this.isLeaving = false;
    this.appDispatcher(EventName.UPDATE_PRISON_PANEL);
  }

  private exile(): void {
    if (!this.prisoner) return;
    // The id is taken before the question is asked. If the cell gets another prisoner in the
    // meantime, the answer still concerns the one who was named.
    const { id, heroConfig } = this.prisoner;
    const send = () => PrisonController.getInstance().operateInterrogateExileCMD(id);
    AlertII.ask(LanguageUtil.getLanguage(TEXT_EXILE, heroConfig?.name), send, this, NoAlertType.PRISON_EXPILE2);
  }
}
