/*
 * Shows the two windows from which the adventure's fights are started and sends their commands
 * through HeroRiskController. The duel window gets its grid and guard from showPanel, and on
 * activation adds the hero that the manager has selected, redrawing him on every change of
 * selection. The quick battle needs no grid or hero: its window sends the command, then waits for
 * the finish event or a failure.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroRiskController } from './HeroRiskController';
import { guardUnit, HeroRiskHeroGrid, PartyStrip, type Unit } from './HeroRiskHeroGrid';
import { HeroRiskManager } from './HeroRiskManager';
import type { HeroRiskGridGuardVo } from './records';

const TEXT_POWER = 7621102;
const TITLE_QUICK = 7621102;

const manager = () => HeroRiskManager.getInstance();

/**
 * Draws one side of the duel. Guards go through guardUnit first, so both sides can share this. A
 * hero without config data gets an empty name.
 */
function present(unit: Unit, cell: HeroRiskHeroGrid, name: Label): void {
  cell.show(unit);
  name.text = HeroManager.getInstance().getHeroConfigData(unit.heroId)?.name ?? '';
  paintName(name, unit.quality);
}

/** The window before a fight against a guard or the boss, in which the player chooses a hero. */
export class HeroRiskBattlePanel extends PopPanel {
  gImgBg: Image;
  gGroupOwn: Group;
  gGroupGuard: Group;
  gGroupHeroes: Group;
  gTxtOwn: Label;
  gTxtGuard: Label;
  gTxtFight: Label;
  gBtnFight: SimpleButton;
  private gOwn: HeroRiskHeroGrid;
  private gGuard: HeroRiskHeroGrid;
  private gParty: PartyStrip;
  /**
   * Set by showPanel before the window opens and read when the fight button is tapped.
   */
  private gGridId: number;

  constructor() {
    super('skins.heroRiskBattlePanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(314);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getHeroRiskImage('duelBg', 'jpg'));
    this.gOwn = this.gGroupOwn.addChild(new HeroRiskHeroGrid());
    this.gGuard = this.gGroupGuard.addChild(new HeroRiskHeroGrid());
    this.gParty = new PartyStrip(this.gGroupHeroes);
    this.onTap(this.gBtnFight, () => {
      // The hero is read at the tap, so a choice made while the window was open counts.
      const { selectHeroId } = manager();
      this.closeIfSent(() => HeroRiskController.getInstance().sendBattleCmd(this.gGridId, selectHeroId));
    });
  }

  showPanel(gridId: number, guardId: number, guardVo?: HeroRiskGridGuardVo): void {
    if (!guardVo) return;
    this.gGridId = gridId;
    present(guardUnit(guardId, guardVo), this.gGuard, this.gTxtGuard);
    this.open();
  }

  override active(): void {
    super.active();
    // The event reports only later changes, so the first drawing needs the direct call below.
    this.listen(EventName.HERO_RISK_SELECT_HERO_CHANGE, this.updateOwn);
    this.updateOwn();
  }

  private updateOwn(): void {
    const hero = manager().getHeroVoByHeroId(manager().selectHeroId);
    // The strip is redrawn even if no selected hero is found; his picture, name and power are left
    // as they were.
    this.gParty.update();
    if (!hero) return;
    present(hero, this.gOwn, this.gTxtOwn);
    this.gTxtFight.text = LanguageUtil.getLanguage(TEXT_POWER, hero.fight);
  }
}

export class HeroRiskQuickBattlePanel extends PopPanel {
  gImgBg: Image;
  gBtnQuick: SimpleButton;
  gTxtWaiting: Label;

  constructor() {
    super('skins.heroRiskQuickBattlePanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE_QUICK);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getHeroRiskImage('quickBg', 'jpg'));
    this.onTap(this.gBtnQuick, this.fight);
  }

  override active(): void {
    super.active();
    // Success is reported by this event, not by the request, and closes the window.
    this.listen(EventName.HERO_RISK_QUICK_BATTLE_FINISH, this.close);
    this.showWaiting(false);
  }

  private fight(): void {
    const refusal = manager().quickBattleRefusal();
    if (refusal) {
      Message.show(refusal);
      return;
    }
    const request = HeroRiskController.getInstance().sendQuickBattleCmd();
    // If nothing was sent, isSent is false and the button stays. Otherwise it gives way to the
    // waiting text until the finish event closes the window or the failure handler brings the
    // button back.
    this.showWaiting(request.isSent);
    request.failed(() => this.showWaiting(false));
  }

  private showWaiting(isWaiting: boolean): void {
    this.gTxtWaiting.visible = isWaiting;
    this.gBtnQuick.visible = !isWaiting;
    // The close button is hidden too while the answer is pending. The check covers a window
    // without one.
    if (this.gBtnClose) this.gBtnClose.visible = !isWaiting;
  }
}
