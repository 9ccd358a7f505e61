/*
 * Shows the talent groups as tabs and, inside a tab, one of three trees. Choosing a tab or a type
 * runs selectTalentType, which builds the cells and lines with buildTree and then fills them with
 * refresh. TALENT_UPDATE runs refresh alone, so the tree and its scroll position stay. Levels and
 * points are read from TalentManager at each refresh, not kept here. Using or resetting a group
 * just sends a request; the view changes with the next update.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { PropManager } from '#items/prop/PropManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { M_TALENT_GROUPS, M_TALENT_STATE } from './messages';
import { TalentConst } from './TalentConst';
import { TalentItem } from './TalentItem';
import { columnsOf, lineBetween, type TalentLine } from './TalentLine';
import { TalentManager } from './TalentManager';

const TEXT_GROUP = 7605201;
const TEXT_POINTS = 7605202;
const TEXT_NOTHING_SPENT = 1020309;
const TEXT_ASK_RESET = 1020310;
const HELP = 3102;
/**
 * The order counts: entry i belongs to gSwitch_i, gTxtSpent_i and TYPE_TEXTS[i].
 */
const TYPES = [
  { type: TalentConst.TALENT_TYPE_BATTLE, picture: 'battle' },
  { type: TalentConst.TALENT_TYPE_DEVELOP, picture: 'develop' },
  { type: TalentConst.TALENT_TYPE_ASSIST, picture: 'assist' },
] as const;
/** The text that explains each type of talents. */
const TYPE_TEXTS = [7605211, 7605212, 7605213];
/** The distance between two layers. Lines with bends need more space. */
const PITCH = { straight: 208, bent: 226 };
/**
 * Parts of the tree within this distance of the visible area stay visible, so that they are there when the player
 * scrolls.
 */
const MARGIN = 150;

/** The window with the player's talents: a tab for each group, with a tree for each type. */
export class TalentPanel extends PopTabPanel {
  gSwitch_0: Image;
  gSwitch_1: Image;
  gSwitch_2: Image;
  gTxtSpent_0: Label;
  gTxtSpent_1: Label;
  gTxtSpent_2: Label;
  gTxtType: Label;
  gTxtPoints: Label;
  gScroller: Scroller;
  gTree: Group;
  gBtnReset: SimpleButton;
  gBtnUse: SimpleButton;
  gImgInUse: Image;
  gBtnHelp: SimpleButton;
  private gType: number;
  private gCells: Map<number, TalentItem>;
  /** Holds the locked talents, so that one filter makes all of them grey. */
  private gLocked: Container;
  /** Each line with the ids of the upper layer's talents. */
  private gLines: Map<TalentLine, readonly number[]>;

  constructor() {
    super('skins.talentPanel', Frame.MAIN);
    this.setImgTitle(7605007);
  }

  protected override configUI(): void {
    this.gCells = new Map();
    this.gLocked = Object.assign(new Container(), { filters: [ColorUtil.GRAY_FILTER] });
    this.gLines = new Map();
    for (const i of [0, 1, 2] as const) this.onTap(this[`gSwitch_${i}`], () => this.selectTalentType(TYPES[i].type));
    this.onTap(this.gBtnReset, this.askToReset);
    this.onTap(this.gBtnUse, this.use);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    this.gScroller.addEventListener(EngineEvent.CHANGE, this.checkItemAndLineVisible, this);
  }

  protected override initClasss(): void {
    this.gClass = [];
  }

  protected override initTabDatas(): void {
    this.makeTabs(Array.from({ length: TalentConst.GROUPS }, (_, i) => LanguageUtil.getLanguage(TEXT_GROUP, i + 1)));
  }

  /**
   * The base class goes first, since refresh takes the group from gCurIndex. The type is then
   * forced, because the new tab may start with the type that is already chosen and would otherwise
   * keep the old group's data.
   */
  override setIndex(index: number, data?: unknown, force?: boolean, jump?: boolean): void {
    if (!force && index === this.gCurIndex) return;
    super.setIndex(index, data, force, jump);
    this.selectTalentType(TalentConst.TALENT_TYPE_BATTLE, true);
  }

  selectTalentType(type: number, force = false): void {
    if (type === this.gType && !force) return;
    this.gType = type;
    for (const i of [0, 1, 2] as const) {
      const isChosen = TYPES[i].type === type;
      this[`gSwitch_${i}`].source = `talent_json.${TYPES[i].picture}_${isChosen ? 1 : 2}_png`;
      if (isChosen) this.gTxtType.text = LanguageUtil.getLanguage(TYPE_TEXTS[i]);
    }
    // New cells are empty until refresh calls their setData, so the tree must be built first.
    this.buildTree();
    this.refresh();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.TALENT_UPDATE, this.refresh);
  }

  /**
   * Tabs count from 0 and groups from 1, so the first tab shows group 1.
   */
  private get groupId(): number {
    return this.gCurIndex + 1;
  }

  /**
   * Places the layers from top to bottom. The first starts at y 12; if the second has as many
   * talents it starts at 12 + 208 = 220, otherwise at 12 + 226 = 238. The line fills the gap
   * between the bottom of the cells and the next y. A layer must have one to three talents, as
   * columnsOf knows no positions for more.
   */
  private buildTree(): void {
    const { gTree, gLocked, gCells, gLines, gScroller } = this;
    const layers = TalentManager.getInstance().getTreeArrByType(this.gType);
    gLocked.removeChildren();
    gTree.removeChildren();
    // Removing all children took this container out as well. It goes back in first, so the lines
    // and unlocked cells added later lie above it.
    gTree.addChild(gLocked);
    gCells.clear();
    gLines.clear();
    let y = 12;
    layers.forEach((layer, depth) => {
      let bottom = y;
      layer.forEach((id, i) => {
        const cell = gTree.addChild(new TalentItem());
        cell.position.set(columnsOf(layer.length)[i] - cell.width / 2, y);
        bottom = y + cell.height;
        gCells.set(id, cell);
      });
      // Set for each layer before the return below, so the last layer decides the final height.
      gTree.height = bottom + 16;
      const below = layers[depth + 1]?.length;
      if (!below) return;
      y += below === layer.length ? PITCH.straight : PITCH.bent;
      const line = gTree.addChild(lineBetween(layer.length, below, y - bottom));
      line.y = bottom;
      gLines.set(line, layer);
    });
    gScroller.stopAnimation();
    gScroller.scrollV = 0;
    this.checkItemAndLineVisible();
  }

  /**
   * Widens the visible range by MARGIN at both ends. With scrollV 400 and a height of 800, the
   * range starts at 250 and is 1100 long, so it ends at 1350.
   */
  private checkItemAndLineVisible(): void {
    const { scrollV, height } = this.gScroller;
    for (const part of [...this.gCells.values(), ...this.gLines.keys()])
      part.visible = PopPanel.itemInVScroll(part.y, part.height, scrollV - MARGIN, height + 2 * MARGIN);
  }

  private refresh(): void {
    const talents = TalentManager.getInstance();
    const { groupId } = this;
    for (const [id, cell] of this.gCells) {
      // This must come before isUnlocked is read, as it works out that value. A cell that changes
      // its parent keeps its coordinates, which fit both containers because gLocked is never moved
      // within the tree.
      cell.setData(groupId, id);
      const place = cell.isUnlocked ? this.gTree : this.gLocked;
      if (cell.parent !== place) place.addChild(cell);
    }
    for (const [line, ids] of this.gLines) line.setData(groupId, ids);
    for (const i of [0, 1, 2] as const)
      this[`gTxtSpent_${i}`].text = `${talents.getTypeTalentPt(groupId, TYPES[i].type)}`;
    this.gTxtPoints.htmlText = LanguageUtil.getLanguage(TEXT_POINTS, talents.getRemainTalentPt(groupId));
    this.gImgInUse.visible = groupId === talents.useGroupId;
    this.gBtnUse.visible = !this.gImgInUse.visible;
  }

  private use(): void {
    // Kept in a constant, so that the answer is compared with the group that was asked for even if
    // the player changes the tab meanwhile.
    const { groupId } = this;
    attempt(EventName.SEND_TALENT_USE, groupId).until(M_TALENT_STATE, ({ useGroupId }) => useGroupId.value === groupId);
  }

  /**
   * A group without spent points, or one the server hasn't sent, gets a message instead of the
   * question. The price is checked in the callback, so it is the bag at the time of the answer
   * that counts.
   */
  private askToReset(): void {
    const { groupId } = this;
    if (!TalentManager.getInstance().getGroupVo(groupId).usedPt) {
      Message.say(TEXT_NOTHING_SPENT);
      return;
    }
    const tid = TalentConst.RESET_TALENT_ITEM;
    const name = PropManager.getInstance().getPropConfigData(tid)?.colorName ?? '';
    AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_RESET, `${name}*1`), () => {
      if (canPay([{ tid, count: 1 }])) attempt(EventName.SEND_TALENT_RESET, groupId).until(M_TALENT_GROUPS);
    });
  }
}
