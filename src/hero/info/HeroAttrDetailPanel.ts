/*
 * Builds three blocks of attribute lines once and fills in their numbers whenever the panel
 * becomes active. `configUI` creates a label for each configured row and stores it in `gLines`
 * with the function that reads its value. `updateView` then goes through that list, so new numbers
 * need no new labels. The values come from `HeroManager`, whose details must have arrived before.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroShotAttrConfigVo } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { shownValue } from './attributeValues';

const TEXT_TOTAL = 1000152;
const TEXT_BASE = 1000153;
const TEXT_APPEND = 1000154;
const LINE = { left: 11, top: 39, pitchX: 283, pitchY: 48, height: 22 };
const BLOCK_GAP = 37;
const PLAIN = 1;

/**
 * Ties a label to its configuration row and to the source of its block, so `updateView` needn't
 * know the blocks.
 */
interface Line {
  readonly label: Label;
  readonly row: HeroShotAttrConfigVo;
  readonly read: (type: number) => number;
}

/** Lists a hero's attributes and their sources. It uses the last details that the server has sent. */
export class HeroAttrDetailPanel extends PopPanel {
  gScroller: Scroller;
  gGroup: Group;
  gGroupTotal: Group;
  gGroupBase: Group;
  gGroupAppend: Group;
  private gLines: Line[];

  constructor() {
    super('skins.heroAttrDetailPanel', Frame.DIALOG);
    this.setSubImgTitle(338);
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.onMaskTouchHandlder);
  }

  protected override configUI(): void {
    // The readers ask the manager at each call. Values stored here would go stale when the details
    // of another hero arrive.
    const heroes = HeroManager.getInstance();
    const base = (type: number) => heroes.getHeroBaseAttr(type);
    const total = (type: number) =>
      shownValue(heroes.getOneHeroInfoMsg(heroes.detailHeroId), type, heroes.getHeroTotalAttr(type));
    const blocks = [
      { group: this.gGroupTotal, heading: TEXT_TOTAL, read: total },
      { group: this.gGroupBase, heading: TEXT_BASE, read: base },
      {
        group: this.gGroupAppend,
        heading: TEXT_APPEND,
        read: (type: number) => base(type) + heroes.getHeroAppendAttr(type),
      },
    ];
    this.gLines = [];
    let y = 0;
    blocks.forEach(({ group, heading, read }, at) => {
      group.y = y;
      addLabel(group, 0, 2, 24).htmlText = HtmlUtil.color(LanguageUtil.getLanguage(heading), '#F58226');
      let bottom = 0;
      // The position of a block in `blocks` chooses its rows: the first uses list 1, the last list
      // 3. Reordering the blocks would give them each other's rows.
      heroes.getHeroShotAttrConfigVoList(at + 1).forEach((row, n) => {
        const label = addLabel(
          group,
          LINE.left + (n % 2) * LINE.pitchX,
          LINE.top + Math.floor(n / 2) * LINE.pitchY,
          22,
        );
        bottom = label.y + LINE.height;
        this.gLines.push({ label, row, read });
      });
      // The last line sets the height of a block. With four lines, `bottom` is 87 + 22 = 109, and
      // the next block starts 146 lower. A block without lines adds just the gap of 37.
      y += bottom + BLOCK_GAP;
    });
  }

  override active(): void {
    super.active();
    this.updateView();
  }

  updateView(): void {
    // Stopped before the jump to the top, since a scroll that is still running could move the list
    // away again.
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
    for (const { label, row, read } of this.gLines) {
      const value = read(row.attrId);
      const name = HtmlUtil.color(`${LanguageUtil.getLanguage(row.languageId)}：`, '#d6cead');
      // A plain row shows the number itself. Others are in hundredths of a percent, so 650 is
      // shown as "+6.5%".
      label.htmlText = name + HtmlUtil.color(row.showType === PLAIN ? `+${value}` : `+${value / 100}%`, '#d0dedf');
    }
  }
}

function addLabel(group: Group, x: number, y: number, size: number): Label {
  const label = group.addChild(new Label());
  label.position.set(x, y);
  label.size = size;
  return label;
}
