/*
 * Lists the ways to get something in a scrolling popup that is as tall as its rows need, up to a
 * limit. `show` drops unknown ids, reuses the rows it already has and takes missing ones from the
 * pool of `GetWayItem`. `keep` gives surplus rows back, and closing gives back the rest.
 */
import { single } from '#engine/base/single';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { PropManager } from '#items/prop/PropManager';
import { Frame } from '../window/Frame';
import { PopPanel } from '../window/PopPanel';
import { GetWayItem } from './GetWayItem';

const WIDTH = 588;
const TITLE = 260;
const TOP = 64;
const ROW = 128;
const ROW_WIDTH = 561;
const GAP = 12;
const BOTTOM = 15;
const MOST_HEIGHT = 543;

/** The ways to get something, each with a button that leads there. */
export class GetWayPanel extends PopPanel {
  private gScroll: Scroller;
  private gGroup: Group;
  private rows: GetWayItem[];

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(WIDTH, MOST_HEIGHT);
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): GetWayPanel {
    return single(GetWayPanel);
  }

  static show(ids: readonly number[]): void {
    GetWayPanel.getInstance().show(ids);
  }

  protected override configUI(): void {
    this.rows = [];
    this.gGroup = new Group();
    this.gScroll = this.addChild(new Scroller(this.gGroup));
    this.gScroll.position.set(15, TOP);
    this.gScroll.width = ROW_WIDTH;
    this.gScroll.scrollPolicyH = 'off';
  }

  /** Opens the panel with these ways. If there are none, it stays closed. */
  show(wayIds: readonly number[]): void {
    const ids = wayIds.filter((id) => PropManager.getInstance().getPropLinkFunConfigData(id));
    if (!ids.length) return;
    // Surplus rows go first, so that a shorter list leaves none of the old ones below it.
    this.keep(ids.length);
    ids.forEach((id, i) => {
      this.rows[i] ??= this.gGroup.addChild(GetWayItem.getItem());
      this.rows[i].y = (ROW + GAP) * i;
      this.rows[i].getWayId = id;
    });
    // The last row has no gap below it. One way needs 64 + 140 - 12 + 15 = 207, while four would
    // need 627 and are cut to 543, so they scroll.
    const height = TOP + ids.length * (ROW + GAP) - GAP + BOTTOM;
    this.setSize(WIDTH, Math.min(height, MOST_HEIGHT));
    this.gScroll.stopAnimation();
    this.gScroll.scrollV = 0;
    this.gScroll.height = this.height - TOP - BOTTOM;
    this.open();
  }

  override closeDispose(): void {
    this.keep(0);
  }

  private keep(count: number): void {
    // `splice` cuts off the rows from index `count` on and returns them. With a count beyond the
    // end it returns none.
    for (const row of this.rows.splice(count)) {
      row.removeFromParent();
      row.dispose();
    }
  }
}
