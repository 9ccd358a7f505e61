import { Image } from '#core/picture/Image';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { PropGrid } from '#ui/item/PropGrid';
import { PropGridType } from '#ui/item/PropGridType';

const EFFECT_ADVANCE = 7103001;
const EFFECT_CAN_MAKE = 7103002;
const MIDDLE = 56;

/** A hero's slot for equipment. An empty slot shows the outline of the piece that fits. */
export class HeroEquipGrid extends PropGrid {
  /** True if another player's hero wears the piece. An empty slot then doesn't suggest to fill it. */
  isOtherHeroEquip: boolean;
  private gEquipType: number;
  private gGivenStars?: number | null;
  private gImgSelect?: Image;
  private gAdvanceEffect: LoopingEffect;
  private gCanMakeEffect: LoopingEffect;

  constructor(onTap: ((grid: PropGrid) => void) | null = null, owner: unknown = null) {
    super();
    this.setCallBack(onTap, owner);
  }

  protected override configUI(): void {
    super.configUI();
    this.gPropGridType = PropGridType.EQUIP;
    this.isOtherHeroEquip = false;
    this.gEquipType = 0;
    const glow = (id: number) => new LoopingEffect(id, (effect) => effect.showEffect(MIDDLE, MIDDLE, this));
    this.gAdvanceEffect = glow(EFFECT_ADVANCE);
    this.gCanMakeEffect = glow(EFFECT_CAN_MAKE);
  }

  /** One of `PropEquipSubType`. */
  get equipType(): number {
    return this.gEquipType;
  }

  set equipType(slot: number) {
    this.gEquipType = slot;
    this.updateView();
  }

  get selected(): boolean {
    return this.gImgSelect?.visible ?? false;
  }

  set selected(value: boolean) {
    if (!this.gImgSelect) {
      this.gImgSelect = this.addPart(new Image('skin_icon_json.skin_icon_27_png'));
      this.gImgSelect.anchors = { left: 4, right: 4, top: 4, bottom: 4 };
    }
    this.gImgSelect.visible = value;
  }

  /** The number of stars to show, for example that after a step. With null, the piece's own stars are shown. */
  set givenStars(count: number | null) {
    this.gGivenStars = count;
    this.updateStar();
  }

  set canTouch(value: boolean) {
    this.gBg.touchEnabled = value;
  }

  /** Empties the slot. Unlike `reset`, this keeps its frame and its listeners. */
  gridClear(): void {
    this.setDataByPropVo();
    this.removeAdvanceEffect();
    this.resetHighGradeEquipState();
  }

  addAdvanceEffect(): void {
    this.gAdvanceEffect.shown = true;
  }

  removeAdvanceEffect(): void {
    this.gAdvanceEffect.shown = false;
  }

  addCanMakeEffect(): void {
    this.gCanMakeEffect.shown = true;
  }

  addLock(): void {
    this.showLockIcon();
    this.updateIcon();
  }

  resetHighGradeEquipState(): void {
    this.removeBubble();
    this.hideLockIcon();
    this.updateIcon();
    this.gCanMakeEffect.shown = false;
  }

  override reset(): void {
    this.gGivenStars = null;
    this.removeAdvanceEffect();
    this.resetHighGradeEquipState();
    super.reset();
  }

  override deActive(): void {
    super.deActive();
    this.removeAdvanceEffect();
    this.gCanMakeEffect.shown = false;
  }

  protected override updateStar(): void {
    if (typeof this.gGivenStars === 'number') this.starCount = this.gGivenStars;
    else super.updateStar();
  }

  protected override updateIcon(): void {
    const look = this.isOtherHeroEquip || this.wears('gLockIcon') ? 'bare' : 'slot';
    if (this.gVo || !this.gEquipType) super.updateIcon();
    else this.gIcon.source = `heroInfo_json.${look}_${this.gEquipType}_png`;
  }
}
