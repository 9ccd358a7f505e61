/*
 * Shows the tips of one soul: its name, attributes and skills, and buttons for what can be done
 * with it. `setTips` writes from top to bottom, and each section takes the y at which it starts
 * and returns the y at which the next one may start. The buttons are created once, then shown and
 * placed anew for each soul. Their handlers work on `gVo`, the soul of the latest `setTips`, and
 * pass control on through events or `tipQuestions`.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { LinedTips } from '#ui/tips/LinedTips';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import { ownedPiece } from '../bag/ownedPiece';
import { PropConst } from '../prop/PropConst';
import type { PropVo } from '../prop/PropVo';
import { SaleReturns } from '../sales/SaleReturns';
import { DragonSoulManager } from './DragonSoulManager';
import { SoulOp } from './messages';
import { DragonSoulTipsSkillItem } from './skillItems';
import { TEXT_REPLACE, TEXT_TAKE_OFF } from './texts';

const TEXT_BASE = 30007;
const TEXT_SKILLS = 14595;
const TEXT_NEEDS_LEVEL = 33117;
const TEXT_FIGHT = 44047;
const TEXT_QUENCH = 14573;
const TEXT_COMPOSE = 30010;
const TEXT_REBUILD = 14579;
const TEXT_DECOMPOSE = 33131;
const TEXT_WEAR = 33116;
const TEXT_PAST_QUENCHING = 14596;
const TEXT_KEPT = 14609;
const WIDTH = 444;
const JADE = 4;
const RED = 5;
const HEADING = 40;
const HEADING_COLOR = 0xd6cead;
const LINE_PITCH = 36;
const SKILL_PITCH = 108;
const COMPOSE_TAB = 1;

const { getLanguage } = LanguageUtil;
const manager = () => DragonSoulManager.getInstance();

type Action = 'quench' | 'compose' | 'rebuild' | 'decompose' | 'wear' | 'takeOff' | 'replace';

export class DragonSoulTips extends LinedTips {
  private gVo: PropVo;
  private gGrid: PropGrid;
  private gSkillBlock: Group;
  private gSkills: DragonSoulTipsSkillItem[];
  private gReturns: SaleReturns;
  private gButtons: Record<Action, SimpleButton>;

  constructor() {
    super(WIDTH);
  }

  static showTips(soul: PropVo): void {
    single(DragonSoulTips).setTips(soul);
  }

  protected override configUI(): void {
    super.configUI();
    this.gGrid = this.addChild(new PropGrid(null, false));
    this.gGrid.position.set(16, 14);
    // Touchable over its whole area, as a tap in the block opens the list of all skills.
    this.gSkillBlock = Object.assign(this.addChild(new Group()), { width: WIDTH, touchEnabled: true, touchArea: true });
    this.gSkillBlock.addChild(new Image('tips_json.skill_view_png')).position.set(WIDTH - 104, -12);
    // The rows start below the heading, at 40 and at 40 + 108 = 148.
    this.gSkills = [0, 1].map((at) =>
      Object.assign(this.gSkillBlock.addChild(new DragonSoulTipsSkillItem()), { x: 32, y: HEADING + SKILL_PITCH * at }),
    );
    this.onTap(this.gSkillBlock, () => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_SKILL_VIEW_PANEL));
    this.gReturns = this.addChild(new SaleReturns());
    // Wraps an action so that the tap first checks whether dragon souls are open, and then closes
    // the tips and acts. If they aren't open, the tips stay. The inner functions read `gVo` at the
    // tap, so a button made once serves later souls too.
    const whenOpen = (act: () => void) => () => manager().isDragonSoulOpen(true) && this.leaveFor(act);
    this.gButtons = {
      quench: this.addButton(RED, TEXT_QUENCH, this.quench),
      compose: this.addButton(
        JADE,
        TEXT_COMPOSE,
        whenOpen(() => this.appDispatcher(EventName.OPEN_EQUIP_COMPOSE_PANEL, COMPOSE_TAB)),
      ),
      rebuild: this.addButton(
        JADE,
        TEXT_REBUILD,
        whenOpen(() => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_REBUILD_PANEL, this.gVo)),
      ),
      decompose: this.addButton(JADE, TEXT_DECOMPOSE, this.decompose),
      wear: this.addButton(
        JADE,
        TEXT_WEAR,
        whenOpen(() => this.appDispatcher(EventName.SHOW_HERO_ENTER_PANEL)),
      ),
      takeOff: this.addButton(JADE, TEXT_TAKE_OFF, this.takeOff),
      replace: this.addButton(JADE, TEXT_REPLACE, () => this.leaveFor(this.replace)),
    };
  }

  setTips(soul: PropVo): void {
    this.begin();
    // Set before the sections are written, since they and the button handlers read it.
    this.gVo = soul;
    this.gGrid.setDataByPropVo(soul);
    this.write(soul.colorName, 134, 24, 26);
    const kind = PropConst.getPropTypeName(soul.type, soul.subtype);
    this.write(`${kind}　${getLanguage(TEXT_NEEDS_LEVEL, soul.minLv)}`, 134, 62, 20, 0xb9a88a);
    // An id of 0 means a soul without an owner. It has no fight line here and no buttons below.
    if (soul.id) this.write(getLanguage(TEXT_FIGHT) + soul.fight, 134, 92, 22, 0xffc90d);
    this.rule(136);
    const y = this.refreshSkill(this.refreshBaseAttr(156));
    // The last soul may have had other buttons, so all are hidden before `showButtons` reveals the
    // ones that fit this soul.
    for (const button of Object.values(this.gButtons)) button.visible = false;
    this.gReturns.visible = false;
    // Without buttons, the tips end 10 below the last section.
    this.setSize(WIDTH, soul.id && this.checkShowControlButtonCondition() ? this.showButtons(y) : y + 10);
  }

  /**
   * Tells whether the buttons may be shown. They are left out while the wear panel, the selection
   * panel or the reward window is up.
   */
  checkShowControlButtonCondition(): boolean {
    return (
      !PopPanelManager.getPanel('dragonSoul.DragonSoulWearPanel')?.isPop &&
      !PopPanelManager.getPanel('dragonSoul.DragonSoulSelectSoulPanel')?.isPop &&
      !GetRewardTipsPanel.getInstance().isPop
    );
  }

  /**
   * Writes the heading and a line for each attribute, and returns where the skills start. From y =
   * 156, three attributes end at 156 + 40 + 3 * 36 + 14 = 318.
   */
  private refreshBaseAttr(y: number): number {
    const { dragonSoulAttrList, des } = this.gVo;
    const lines = dragonSoulAttrList.map(({ type, value }) =>
      AttConst.getAttNameAndValue(type, value, '#9d8b71', 22, '#ffffff', 22, '：', ''),
    );
    // A soul that nobody owns has no attributes yet, so its description is shown.
    if (!lines.length) lines.push(des);
    this.write(`【${getLanguage(TEXT_BASE)}】`, 20, y, 24, HEADING_COLOR);
    for (const [at, line] of lines.entries()) this.write(line, 32, y + HEADING + LINE_PITCH * at);
    return y + HEADING + LINE_PITCH * lines.length + 14;
  }

  private refreshSkill(y: number): number {
    const { gSkillBlock: block } = this;
    // There are two rows, so further skills are left out.
    const ids = this.gVo.dragonSoulSkillIdList.slice(0, this.gSkills.length);
    block.visible = ids.length > 0;
    // Without skills the section takes no room, and the next one starts at the same y.
    if (!ids.length) return y;
    block.y = y;
    // One skill makes the block 40 + 108 = 148 high, two make it 256. The returned y relies on
    // this height.
    block.height = HEADING + SKILL_PITCH * ids.length;
    this.write(`【${getLanguage(TEXT_SKILLS)}】`, 20, y, 24, HEADING_COLOR);
    // Both rows are set each time. With one skill the second row gets undefined, so it doesn't
    // keep the id of an earlier soul.
    for (const [at, row] of this.gSkills.entries()) row.dragonSoulSkillId = ids[at];
    if (ids.length > 1) this.rule(y + HEADING + SKILL_PITCH - 12, 'skin_line_json.skin_line_13_png');
    return y + block.height;
  }

  /**
   * Places the sale returns at `top` and four buttons below them, and returns the bottom of the
   * tips.
   */
  private showButtons(top: number): number {
    const { gVo: soul } = this;
    // The returns are shown for a soul that can be sold and isn't worn. The result of `show` is
    // added to `top`, which moves the buttons down by that much.
    const y = top + this.gReturns.show(soul.canSell && !soul.isOnBody ? soul : null);
    this.gReturns.y = top;
    const { quench, compose, rebuild, decompose, wear, takeOff, replace } = this.gButtons;
    // Quench and compose share the first place: golden souls and higher ones get quench, lower
    // ones compose.
    const first = soul.color >= ColorType.GOLDEN ? quench : compose;
    // Above golden, the button is visible but not enabled.
    quench.enabled = soul.color === ColorType.GOLDEN;
    quench.marked = soul.isOnBody && manager().checkDragonSoulQuench(soul);
    replace.marked = BagManager.getInstance().checkHasBetterDragonSoul(soul);
    // Two columns at x = 66 and 258, and two rows at 5 and 71 below `y`. With four buttons for
    // each soul, the height returned below can be fixed.
    [first, rebuild, ...(soul.isOnBody ? [takeOff, replace] : [decompose, wear])].forEach((button, at) => {
      button.visible = true;
      button.position.set(66 + 192 * (at % 2), y + 5 + 66 * Math.floor(at / 2));
    });
    return y + 146;
  }

  /**
   * Closes the tips before it acts, so they don't stay over the panel that opens. `call` sets
   * `this`, which lets a method such as `replace` be passed unbound.
   */
  private leaveFor(act: () => void): void {
    this.close();
    act.call(this);
  }

  /**
   * The message for a colour above golden leaves the tips open. Otherwise they close and the
   * quench panel is requested.
   */
  private quench(): void {
    if (!manager().isDragonSoulOpen(true)) return;
    if (this.gVo.color > ColorType.GOLDEN) Message.say(TEXT_PAST_QUENCHING);
    else this.leaveFor(() => this.appDispatcher(EventName.OPEN_DRAGON_SOUL_QUENCH_PANEL, this.gVo));
  }

  private decompose(): void {
    // A soul that cannot be sold gives a message and the tips stay open. For others, the question
    // is asked after they close.
    if (this.gVo.canSell) this.leaveFor(() => tipQuestions.sell(this.gVo));
    else Message.say(TEXT_KEPT);
  }

  private takeOff(): void {
    // The command names only a slot. The soul's present slot is looked up, since another soul may be in its old one.
    const { heroId = 0, dragonSoulPos: pos = 0 } = ownedPiece(this.gVo.id) ?? {};
    const change = { opType: SoulOp.TAKE_OFF, heroId, pos };
    // A `heroId` of 0 means that the soul is gone or no longer worn. There is nothing to take off
    // then, so the tips just close.
    if (heroId) this.closeIfSent(() => this.appDispatcher(EventName.SEND_DRAGON_SOUL_WEAR, change));
    else this.close();
  }

  /**
   * Changes nothing by itself. It requests the wear panel for the slot that holds this soul, where
   * another one can be picked.
   */
  private replace(): void {
    const { gVo: propVo } = this;
    this.appDispatcher(EventName.OPEN_DRAGON_SOUL_WEAR_PANEL, {
      pos: propVo.dragonSoulPos,
      heroId: propVo.heroId,
      propVo,
    });
  }
}
