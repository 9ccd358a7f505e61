/*
 * Shows a soul's present attributes and skills beside the offer from its last rebuild, and sends
 * requests for a new offer or for saving. Both answers arrive as bus events with the whole soul,
 * and showSoul then redraws everything from it. The count towards an insured rebuild lives in
 * DragonSoulManager and has its own update event. Adding luck changes the cost and the flag that
 * is sent.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PiecePanel } from '../bag/PiecePanel';
import type { PropVo } from '../prop/PropVo';
import { DragonSoulRebuildConfigVo } from './configs';
import { DragonSoulManager } from './DragonSoulManager';
import { SoulSide } from './SoulSide';
import { DragonSoulRebuildSkillItem } from './skillItems';

const TITLE = 361;
const TEXT_INSURED = 14580;
const TEXT_LUCKY_RULES = 14581;
const TEXT_NEXT_IS_INSURED = 14582;
const SIDES = { left: 14, right: 298, y: 214 };

const { getLanguage } = LanguageUtil;
const manager = () => DragonSoulManager.getInstance();

/** Gives a soul new random attributes and skills. They are kept as an offer until the player saves them. */
export class DragonSoulRebuildPanel extends PiecePanel {
  gImgNowBg: Image;
  gImgNextBg: Image;
  gGrid: PropGrid;
  gTxtName: Label;
  gBtnSkills: SimpleButton;
  gGroupInsured: Group;
  gTxtInsured: Label;
  gBar: ProgressBar;
  gGroupLucky: Group;
  gLuckyBox: Group;
  gImgLucky: Image;
  gBtnLuckyRules: SimpleButton;
  gCosts: CostRow;
  gBtnRebuild: SimpleButton;
  gBtnSave: SimpleButton;
  private now: SoulSide;
  private next: SoulSide;
  /**
   * Follows the soul's colour. The counts and costs are read from it, so showSoul has to set it
   * before they are drawn.
   */
  private config: DragonSoulRebuildConfigVo;
  private isLuckyRebuild: boolean;

  constructor() {
    super('skins.dragonSoulRebuildPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.gImgNowBg.loadByURL(UrlManager.getDragonSoulBg2());
    this.gImgNextBg.loadByURL(UrlManager.getDragonSoulBg3());
    this.now = this.addSide(SIDES.left);
    this.next = this.addSide(SIDES.right);
    this.onTap(this.gBtnSkills, () => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_SKILL_VIEW_PANEL));
    this.onTap(this.gBtnLuckyRules, () =>
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_LUCKY_RULES }),
    );
    this.onTap(this.gLuckyBox, this.toggleLuck);
    this.onTap(this.gBtnRebuild, this.rebuild);
    this.onTap(this.gBtnSave, () => this.appDispatcher(EventName.SEND_DRAGON_SOUL_REBUILD_SAVE, this.soul));
  }

  showPanel(soul: PropVo | null): void {
    if (!soul) return;
    // Luck starts switched off at each opening. It is reset before showSoul, which draws the tick
    // and the costs from it.
    this.isLuckyRebuild = false;
    this.open();
    this.showSoul(soul);
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    // The count comes in a message of its own, apart from the rebuilt soul, so the bar is
    // refreshed separately.
    this.listen(EventName.DRAGON_SOUL_INFO_UPDATE, this.updateInsured);
    for (const answer of [EventName.DRAGON_SOUL_REBUILD, EventName.DRAGON_SOUL_REBUILD_SAVE] as const) {
      // Answers for other souls are ignored. A match replaces the shown piece with the new soul.
      this.listen(answer, ({ data }) => data.id === this.piece.id && this.showSoul(data));
    }
  }

  /**
   * The ids under the names the requests use. They are worked out at each read, so a tap sends
   * those of the piece shown at that time.
   */
  private get soul(): { heroId: number; itemId: number } {
    const { heroId, id: itemId } = this.place;
    return { heroId, itemId };
  }

  /**
   * Rebuilds left until the insured one, counting that one too. With insurance at 10 and 7
   * rebuilds done, it is 3.
   */
  private get untilInsured(): number {
    return this.config.insureNum - manager().getRebuildCount(this.piece.subtype);
  }

  private addSide(x: number): SoulSide {
    return Object.assign(this.addChild(new SoulSide(DragonSoulRebuildSkillItem)), { x, y: SIDES.y });
  }

  private showSoul(soul: PropVo): void {
    // An offer is waiting if the soul carries any rebuilt attributes. The save button is shown
    // only then.
    const waits = soul.rebuildDragonSoulAttrList.length > 0;
    this.piece = soul;
    // A colour without a row gets an empty config, so the code below never has to deal with null.
    this.config = manager().getRebuildCfg(soul.color) ?? new DragonSoulRebuildConfigVo();
    this.gGrid.setDataByPropVo(soul);
    this.gTxtName.htmlText = soul.colorName;
    this.now.showAttributes(soul.dragonSoulAttrList);
    this.now.showSkills(soul.dragonSoulSkillIdList);
    // Without an offer the number of present attributes is passed on instead of 0, so the empty
    // side can match the other in length.
    this.next.showAttributes(soul.rebuildDragonSoulAttrList, waits ? 0 : soul.dragonSoulAttrList.length);
    this.next.showSkills(soul.rebuildDragonSoulSkillIdList, soul.dragonSoulSkillIdList.length);
    this.gBtnSave.visible = waits;
    // Comes after the piece and the config are set, as the count depends on both.
    this.updateInsured();
    this.updateCosts();
  }

  private updateInsured(): void {
    const { isInsure, insureNum } = this.config;
    this.gGroupInsured.visible = isInsure;
    this.gTxtInsured.htmlText = getLanguage(TEXT_INSURED, this.untilInsured);
    this.gBar.maximum = insureNum;
    // Comes to the number of rebuilds done: with 10 needed and 3 left, the bar stands at 7 of 10.
    this.gBar.value = insureNum - this.untilInsured;
  }

  private updateCosts(): void {
    const { isLucky, cost, luckyCost } = this.config;
    this.gGroupLucky.visible = isLucky;
    this.gImgLucky.visible = this.isLuckyRebuild;
    // The spread makes a new list, so the lucky cost is added for display without changing the
    // config's own cost.
    this.gCosts.show(this.isLuckyRebuild ? [...cost, ...luckyCost] : cost);
  }

  private toggleLuck(): void {
    // With exactly 1 left the next rebuild is the insured one, so a message appears and the choice
    // stays as it was. With 2 or more left, luck can be switched.
    if (this.untilInsured > 1) this.isLuckyRebuild = !this.isLuckyRebuild;
    else Message.say(TEXT_NEXT_IS_INSURED);
    this.updateCosts();
  }

  /**
   * Only sends the request, and draws nothing itself. The panel changes when the answer event
   * comes in.
   */
  private rebuild(): void {
    if (!this.gCosts.checkEnough()) return;
    this.appDispatcher(EventName.SEND_DRAGON_SOUL_REBUILD, { ...this.soul, isLucky: this.isLuckyRebuild });
  }
}
