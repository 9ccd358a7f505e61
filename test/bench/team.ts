import { EmbattleId } from '#core/const/EmbattleId';
import { Engine } from '#engine/Engine';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroInfoMsgVo } from '#hero/own/records';
import { HeroBattleListPanel } from '#hero/team/HeroBattleListPanel';
import { OWN_HOMES, PLACE_HEIGHT, PLACE_WIDTH } from '#hero/team/place/field';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { slowFrame, timeWork } from '#test/game/timeFrames';

const DRAGGING = 'a frame while heroes are dragged in a full team, in 95 of 100';

/** In milliseconds of script time. */
export const limits = { [DRAGGING]: 10 };

/** Six squads of seven figures, with a group skill and an adviser skill among them. */
const TEAM = [2001, 2002, 2003, 2004, 2008, 2010];
const FRAMES = 300;
/** Frames in which the sheets arrive and the squads march in. */
const SETTLING_FRAMES = 90;
const FRAMES_A_DRAG = 30;
/** Phones report touches faster than the game draws. */
const MOVES_A_FRAME = 2;
const FINGER = 1;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 50;
  const heroes = HeroManager.getInstance();
  heroes.updateHeroDictMsgVo(TEAM.map((heroId) => make(HeroInfoMsgVo, { heroId, level: 80, star: 36, fight: 50_000 })));
  heroes.initEmbattleHeroIds(EmbattleId.NORMAL_ONE, TEAM);
  const panel = new HeroBattleListPanel();
  panel.showPanel(EmbattleId.NORMAL_ONE);
  for (let n = 0; n < SETTLING_FRAMES; n++) await new Promise(requestAnimationFrame);

  const spots = OWN_HOMES.map(({ x, y }) => panel.toGlobal({ x: x + PLACE_WIDTH / 2, y: y + PLACE_HEIGHT / 2 }));
  const { touch } = engine;
  const times = await timeWork(
    (n) => n < FRAMES,
    (n) => {
      const drag = Math.floor(n / FRAMES_A_DRAG);
      const step = n % FRAMES_A_DRAG;
      // Each drag uses the next two places, since the two heroes of the last one are still changing places.
      const from = spots[(2 * drag) % spots.length];
      const to = spots[(2 * drag + 1) % spots.length];
      if (step === 0) touch.touchBegin(from.x, from.y, FINGER);
      for (let move = 1; move <= MOVES_A_FRAME; move++) {
        const part = (step + move / MOVES_A_FRAME) / FRAMES_A_DRAG;
        touch.touchMove(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part, FINGER);
      }
      if (step === FRAMES_A_DRAG - 1) touch.touchEnd(to.x, to.y, FINGER);
    },
  );
  if (`${heroes.getBattleHeroIds(EmbattleId.NORMAL_ONE)}` === `${TEAM}`) throw new Error('no hero was dragged');
  panel.close();
  return { [DRAGGING]: slowFrame(times) };
}
