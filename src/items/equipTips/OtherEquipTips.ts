/*
 * Shows the tip of a piece worn by another player's hero, with the sections of `PieceTips` in its
 * own width, colours and plain values. There are no buttons, so the y returned by `showPiece` is
 * directly the height. The caller hands in the wearer, who is needed to count the suit.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { single } from '#engine/base/single';
import type { HeroVo } from '#hero/own/HeroVo';
import type { PropVo } from '../prop/PropVo';
import { type PieceLooks, PieceTips } from './PieceTips';

const LOOKS: PieceLooks = {
  width: 444,
  nameColor: '#8B919F',
  extraColor: ColorUtil.GREEN_STR,
  reachedColor: ColorUtil.GREEN_STR,
  isPlain: true,
  suitHeading: (name) => `【${name}】`,
};

/** The tips of a piece that another player's hero wears. */
export class OtherEquipTips extends PieceTips {
  constructor() {
    super(LOOKS);
  }

  static getInstance(): OtherEquipTips {
    return single(OtherEquipTips);
  }

  static showTips(piece: PropVo, wearer: HeroVo): void {
    OtherEquipTips.getInstance().setTips(piece, wearer);
  }

  setTips(piece: PropVo, wearer: HeroVo): void {
    this.setSize(LOOKS.width, this.showPiece(piece, wearer));
  }
}
