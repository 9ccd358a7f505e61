/*
 * Draws the first three entries of a ranking on three fixed places. The podium passes each place
 * its number and its entry, and the place fills its head, name, note and score from them. A place
 * can be redrawn at any time, because `show` sets every part again, but `configUI` must have
 * created the head first.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { EngineImage } from '#engine/ui/EngineImage';
import type { RankEntry } from '#social/chart/RankEntry';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { Label } from '#ui/text/Label';

const TEXT_VACANT = 65528;

export class PodiumPlace extends BaseContainer {
  gGroupHead: Group;
  gImgEmpty: EngineImage;
  gPlace: RankPlace;
  gTxtName: Label;
  gTxtNote: Label;
  gTxtScore: Label;
  private gHead: HeadGrid;
  private gPlayerId?: string;

  constructor() {
    super('skins.PodiumPlace');
  }

  protected override configUI(): void {
    this.gHead = this.gGroupHead.addChild(new HeadGrid());
    this.onTap(this, () => {
      if (this.gPlayerId) this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.gPlayerId);
    });
  }

  show(place: number, entry: RankEntry | undefined): void {
    const hasHead = !!entry && entry.headId !== undefined;
    // Clearing the id makes a tap on a place without a head do nothing, even if a player stood
    // there before.
    this.gPlayerId = hasHead ? entry.playerId : undefined;
    this.gPlace.place = place;
    this.gGroupHead.visible = hasHead;
    this.gImgEmpty.visible = !hasHead;
    if (hasHead) this.gHead.setData(entry.headId ?? 1, entry.vipLevel, entry.camp, entry.headFrameId);
    this.gTxtName.text = entry?.name ?? LanguageUtil.getLanguage(TEXT_VACANT);
    this.gTxtNote.htmlText = entry?.note ?? '';
    this.gTxtScore.htmlText = entry?.value ?? '';
  }
}

/** The best three of a contest, the first in the middle. */
export class Podium extends BaseContainer {
  gPlace1: PodiumPlace;
  gPlace2: PodiumPlace;
  gPlace3: PodiumPlace;

  constructor() {
    super('skins.Podium');
  }

  show(entries: readonly RankEntry[]): void {
    // With two entries, the third place gets undefined and shows the vacant text.
    for (const [i, place] of [this.gPlace1, this.gPlace2, this.gPlace3].entries()) place.show(i + 1, entries[i]);
  }
}
