import { GameSocket } from '#core/wire/GameSocket';
import { FightManager, TOP_RATE } from '#fight/data/FightManager';
import { C_GM_COMMAND } from '#gm/messages';
import { opened, slowFrame, timeFrames, until, usualFrame } from '#test/game/timeFrames';

const CROWDED = 'a frame of twelve full squads at the top speed, in 95 of 100';
const USUAL = 'the same, in half of them';

/** Milliseconds of script. */
export const limits = { [CROWDED]: 10, [USUAL]: 10 };
export const atLogin = true;
export const asMaster = true;
export const start = 'late';

/** Far more than the fight takes. */
const MOST_FRAMES = 3000;

/** From the march-in, over twelve skills on all, to the fall of a whole side. */
export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const fights = FightManager.getInstance();
  await opened();
  GameSocket.getInstance().request(C_GM_COMMAND, { cmd: 'fight crowded' });
  await until(() => fights.livethingDic.size, 'the fight');
  fights.rate = TOP_RATE;
  const times = await timeFrames((frame) => {
    if (frame > MOST_FRAMES) throw new Error('the fight never ended');
    return fights.livethingDic.size;
  });
  return { [CROWDED]: slowFrame(times), [USUAL]: usualFrame(times) };
}
