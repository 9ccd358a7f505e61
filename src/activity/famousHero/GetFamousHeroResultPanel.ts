/*
 * Presents the heroes of one card, either at once or with the first hero growing into view and the
 * heads following in turn. `showPanel` fills the window before it opens, and closing it ends the
 * animation and restores the final look. A tap on a head shows that hero's details, and a tap
 * elsewhere closes the window. The heads are kept and reused from one card to the next.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HeroManager } from '#hero/own/HeroManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { showHeroDetails } from '../timedSummon/showHeroDetails';
import { GetFamousHeroHead } from './GetFamousHeroHead';

/** The width is that for one head. If they don't all fit into the room, they are smaller. */
const HEADS = { width: 175, room: 630, y: 850 };
const STEP_FORTH = 350;
/**
 * Both the time a head takes to fade in and the delay between two heads, so one starts as the one
 * before it ends.
 */
const FALL = 200;

/** Shows the heroes of a card: the first one at full height, and the heads of all. */
export class GetFamousHeroResultPanel extends PopPanel {
  gContent: Group;
  gLeader: Group;
  gImgLeader: Image;
  gImgName: Image;
  private gHeads: GetFamousHeroHead[];

  constructor() {
    super('skins.getFamousHeroResultPanel', { ...Frame.BARE, bgIsAtTheTop: true });
    this.gHeads = [];
    this.onTap(this, () => this.close());
    this.setSize(640, GameUtil.stageHeight);
  }

  override fitStage(): void {
    if (this.height !== GameUtil.stageHeight) this.setSize(640, GameUtil.stageHeight);
  }

  showPanel(heroIds: readonly number[], showAnimation: boolean): void {
    const leader = HeroManager.getInstance().getHeroConfigData(heroIds[0]);
    // Without a known first hero the window isn't opened.
    if (!leader) return;
    this.gImgLeader.loadByURL(UrlManager.getHeroTransParentImageUrl(leader.headpic));
    this.gImgName.loadByURL(UrlManager.getHeroNameImgUrl(leader.headpic, leader.quality));
    this.showHeads(heroIds);
    this.open();
    // Comes after `showHeads`, because it fades the heads that were laid out there.
    if (showAnimation) this.play();
  }

  override deActive(): void {
    super.deActive();
    this.stop();
  }

  private showHeads(heroIds: readonly number[]): void {
    // Three heads need 525 and keep their size, with `left` at 57.5. Four would need 700, so they
    // shrink to 0.9, with a pitch of 157.5 and `left` at 5.
    const scale = Math.min(1, HEADS.room / (heroIds.length * HEADS.width));
    const pitch = scale * HEADS.width;
    const left = (640 - heroIds.length * pitch) / 2;
    // `splice` cuts off the heads beyond the new count and returns them for removal.
    for (const spare of this.gHeads.splice(heroIds.length)) spare.removeFromParent();
    heroIds.forEach((id, at) => {
      this.gHeads[at] ??= this.makeHead();
      this.gHeads[at].heroId = id;
      this.gHeads[at].scale.set(scale);
      this.gHeads[at].position.set(left + at * pitch, HEADS.y);
    });
  }

  private makeHead(): GetFamousHeroHead {
    const head = this.gContent.addChild(new GetFamousHeroHead());
    this.onTap(head, (tap: EngineTouchEvent) => {
      // Otherwise the tap would also reach the window and close it.
      tap.stopPropagation();
      showHeroDetails(head.heroId);
    });
    return head;
  }

  private play(): void {
    const { gLeader, gHeads } = this;
    gLeader.scale.set(0.3);
    gLeader.alpha = 0;
    tween(gLeader.scale).to({ x: 1, y: 1 }, STEP_FORTH, ease.quad.out);
    tween(gLeader).to({ alpha: 1 }, STEP_FORTH);
    // The heads start at 350, 550, 750 and so on, the first when the leader has arrived.
    for (const [at, head] of gHeads.entries()) {
      head.alpha = 0;
      tween(head)
        .wait(STEP_FORTH + at * FALL)
        .to({ alpha: 1 }, FALL);
    }
  }

  /**
   * The tweens end before the values are set, or they would go on changing them. The scale is a
   * tween target of its own and has to be stopped separately.
   */
  private stop(): void {
    for (const part of [this.gLeader, this.gLeader.scale, ...this.gHeads]) stopTweens(part);
    this.gLeader.scale.set(1);
    for (const part of [this.gLeader, ...this.gHeads]) part.alpha = 1;
  }
}
