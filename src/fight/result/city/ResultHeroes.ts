/*
 * Lays out two rows of three places, each with an empty frame that stays for the life of the
 * group. `show` puts a head over a frame and hides the frame, and `clear` disposes of the heads
 * and brings the frames back. Records beyond the sixth are left out.
 */
import { Image } from '#core/picture/Image';
import { Group } from '#engine/layout/Group';
import type { HeroFightExpRewardMsgVo } from '../../data/messages';
import { FightResultViewHeroHead } from './FightResultViewHeroHead';

const PLACES = 6;
const PER_ROW = 3;
const PITCH = { x: 160, y: 166 };
const EMPTY_SIZE = 112;

/**
 * Index 4 is the second column of the second row: x = 1.5 * 160 = 240 and y = 1 * 166 = 166.
 */
const placeOf = (i: number) => [((i % PER_ROW) + 0.5) * PITCH.x, Math.floor(i / PER_ROW) * PITCH.y] as const;

/** The six places of the team that has won, with the heroes' experience. */
export class ResultHeroes extends Group {
  private readonly heads: FightResultViewHeroHead[] = [];
  private readonly empties = Array.from({ length: PLACES }, (_, i) => {
    const empty = this.addChild(new Image('fight_result_json.headBg_png'));
    const [x, y] = placeOf(i);
    empty.position.set(x - EMPTY_SIZE / 2, y + 1);
    return empty;
  });

  show(records: readonly HeroFightExpRewardMsgVo[], bestHeroId: number): void {
    this.clear();
    records.slice(0, PLACES).forEach((record, i) => {
      const head = this.addChild(FightResultViewHeroHead.getFightResultViewHeroHead());
      head.position.set(...placeOf(i));
      head.setData(record);
      head.isBestDps = record.tid.value === bestHeroId;
      head.turn();
      this.heads.push(head);
      this.empties[i].visible = false;
    });
  }

  clear(): void {
    // `splice(0)` empties the list as it hands out the heads, so a repeated `clear` can't dispose
    // of one twice.
    for (const head of this.heads.splice(0)) {
      head.removeFromParent();
      head.dispose();
    }
    for (const empty of this.empties) empty.visible = true;
  }
}
