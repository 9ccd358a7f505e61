/*
 * Fills a panel with one row for each skill, and folds it in and out when its button is tapped.
 * Setting isShowList starts two tweens: one moves unfolded, which sets the height of the
 * background and the mask over the rows, and the other fades the layer. Opening also sends
 * SHOW_LIST, so that the owner can close another list. New data goes through reset, which closes
 * the list at once and gives the old rows back.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HintUtil } from '#ui/widget/HintUtil';
import { FightComboSkillListItem } from './FightComboSkillListItem';

const ROW = 103;
const MARGIN = 15;
const FOLD = 200;
const FADE = 100;

/** A side's combo skills, which fold out under a button. */
export class FightComboSkillList extends BaseContainer {
  /** Sent when the list has been opened. */
  static readonly SHOW_LIST = 'SHOW_LIST';
  static readonly WIDTH = 114;

  gBtnCombo: SimpleButton;
  gListLayer: Group;
  gListBg: Image;
  gItemLayer: Group;
  private items: FightComboSkillListItem[] = [];
  /**
   * The background's height when fully open. The setter of unfolded multiplies it by the share.
   */
  private fullHeight = 0;
  private gUnfolded = 0;
  private gIsShowList = false;

  constructor(private readonly isLeft: boolean) {
    super('skins.FightComboSkillList');
    this.touchEnabled = false;
    this.onTap(this.gBtnCombo, () => {
      this.isShowList = !this.isShowList;
    });
    this.reset();
  }

  get isShowList(): boolean {
    return this.gIsShowList;
  }

  /** Opens or closes the list. If it is half open, this takes half the time. */
  set isShowList(value: boolean) {
    if (value === this.gIsShowList) return;
    const { gListLayer: layer } = this;
    this.gIsShowList = value;
    // Without this, the tweens of the opposite direction would go on and pull against the new
    // ones.
    this.stopFolding();
    // The time is in proportion to the way left: opening from 0.25 takes 150 ms, closing from
    // there 50.
    const time = (value ? 1 - this.unfolded : this.unfolded) * FOLD;
    const folding = tween<FightComboSkillList>(this).to({ unfolded: Number(value) }, time);
    if (value) {
      layer.visible = true;
      tween(layer).to({ alpha: 1 }, FADE * (1 - layer.alpha));
      this.dispatchEventWith(FightComboSkillList.SHOW_LIST);
    } else {
      // The layer is made invisible only when it has folded up completely.
      folding.call(this.hideList, this);
      tween(layer)
        .wait(Math.max(0, time - FADE))
        .to({ alpha: 0 }, FADE * layer.alpha);
    }
  }

  /** How far the list is open, from 0 to 1. */
  get unfolded(): number {
    return this.gUnfolded;
  }

  set unfolded(share: number) {
    const height = this.fullHeight * share;
    this.gUnfolded = share;
    this.gListBg.height = height;
    // The mask lets the rows appear along with the background's edge. A fully open list needs
    // none.
    this.gItemLayer.mask = share < 1 ? { x: 0, y: 0, width: this.gListBg.width, height } : null;
  }

  setData(skills: readonly HeroGroupSkillConfigVo[]): void {
    this.reset();
    if (!skills.length) return;
    this.gBtnCombo.visible = true;
    this.items = skills.map((skill, at) => {
      const item = this.gItemLayer.addChild(FightComboSkillListItem.getItem());
      item.setData(skill);
      item.position.set(MARGIN, 19 + ROW * at);
      return item;
    });
    // The return above for an empty list matters here, since Math.max of nothing is -Infinity.
    const widest = Math.max(...this.items.map(({ width }) => width));
    // The lines separate the rows, so the last row gets none.
    for (const item of this.items.slice(0, -1)) item.showLine(widest - 16);
    this.gListBg.width = widest + 2 * MARGIN;
    // The right list lines up with the button's right edge and extends to the left: a background
    // 330 wide gives x = -216.
    this.gListLayer.x = this.isLeft ? 0 : FightComboSkillList.WIDTH - this.gListBg.width;
    this.fullHeight = ROW * skills.length + MARGIN;
  }

  /** Closes the list without an animation. */
  hideList(): void {
    // The tweens must stop first, or a running one would open the list again after the values
    // below are set.
    this.stopFolding();
    this.gIsShowList = false;
    this.unfolded = 0;
    this.gListLayer.alpha = 0;
    this.gListLayer.visible = false;
  }

  lightBtn(): void {
    HintUtil.light(this.gBtnCombo, 400, 1);
  }

  reset(): void {
    this.hideList();
    this.gBtnCombo.visible = false;
    for (const item of this.items.splice(0)) item.reset();
  }

  private stopFolding(): void {
    stopTweens(this);
    stopTweens(this.gListLayer);
  }
}
