/*
 * Draws one block of a pool: a title between two ornaments, and below it a grid of hero heads or
 * item cells with their percentages. `drawRow` builds the cells anew for the entries it gets and
 * sets the height to fit them. The title's text and colour come from the first entry, so the
 * entries are expected to share one kind and quality.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HeroHeadItem } from '#ui/item/HeroHeadItem';
import { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { addCaption, addImage } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import type { HeroPartyPreViewVo } from '../party/records';
import { GradeKind, HeroPubConst } from './HeroPubConst';

const FLOURISH = 'skin_bg_json.skin_bg_6_png';
const WIDTH = 548;
const PER_ROW = 5;
const PITCH = { x: 110, y: 130 };
/** A head is narrower than an item's cell, so it is moved to the middle. */
const HEAD_INSET = 9;

/**
 * A positive `heroId` marks a hero; otherwise the entry is an item, and its `color` serves as the
 * quality. A missing config gives quality 0, for which `getNameByQuality` falls back to the last
 * text of the kind.
 */
export function rewardGradeOf({ heroId, tId }: HeroPartyPreViewVo): [quality: number, kind: number] {
  if (heroId > 0) return [HeroManager.getInstance().getHeroConfigData(heroId)?.quality ?? 0, GradeKind.HERO];
  return [PropManager.getInstance().getPropConfigData(tId)?.color ?? 0, GradeKind.ITEM];
}

/** The heroes or items of one quality, with the quality's name above them. */
export class HeroPubPictureItem1 extends BaseItemRenderer<readonly HeroPartyPreViewVo[]> {
  private gTitle: Label;
  private gCells: DisplayObject[];

  protected override configUI(): void {
    this.gCells = [];
    addImage(this, [84, 2], FLOURISH);
    // The negative scale mirrors the ornament. It stands as far from the right edge as the first
    // from the left: 548 - 464 = 84.
    addImage(this, [464, 2], FLOURISH).scale.x = -1;
    this.gTitle = addCaption(this, [0, 0, WIDTH, 28], 24);
  }

  protected override drawRow(entries: readonly HeroPartyPreViewVo[]): void {
    for (const cell of this.gCells) cell.removeFromParent();
    this.gCells = entries.map((entry, at) => {
      const cell = this.addChild(entry.heroId > 0 ? this.headOf(entry) : this.gridOf(entry));
      // Added to the position, because `headOf` and `gridOf` have already set an offset. The entry
      // at 7 is in column 2 of row 1, so it moves by 220 and by 38 + 130 = 168.
      cell.x += PITCH.x * (at % PER_ROW);
      cell.y += 38 + PITCH.y * Math.floor(at / PER_ROW);
      return cell;
    });
    // Seven entries take two rows, so the height is 45 + 260 = 305.
    this.height = 45 + PITCH.y * Math.ceil(entries.length / PER_ROW);
    // Without entries, kind 0 has no texts, and the title becomes empty.
    const [quality, kind] = entries.length ? rewardGradeOf(entries[0]) : [0, 0];
    this.gTitle.text = HeroPubConst.getNameByQuality(quality, kind);
    paintName(this.gTitle, quality);
  }

  private headOf({ heroId, percentStr }: HeroPartyPreViewVo): HeroHeadItem {
    const head = new HeroHeadItem();
    head.data = { heroId, name: HtmlUtil.color(percentStr, ColorUtil.ORANGE_STR) };
    head.x = HEAD_INSET;
    head.touchEnabled = true;
    this.onTap(head, () => {
      const currentHeroVo = HeroManager.getInstance().getHeroConfigData(heroId);
      if (!currentHeroVo) return;
      this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL, { currentHeroVo });
      this.appDispatcher(EventName.CLOSE_HERO_PUB_PANEL);
    });
    return head;
  }

  private gridOf({ tId, percentStr }: HeroPartyPreViewVo): PropGrid {
    const grid = new PropGrid();
    grid.setData(tId, 0);
    grid.showNameLabel();
    grid.updateName(HtmlUtil.color(percentStr, ColorUtil.ORANGE_STR));
    grid.position.set(-2, -8);
    return grid;
  }
}
