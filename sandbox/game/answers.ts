import type { Game } from './Game';
import { ping } from './ping';

/** What the game answers, one entry a feature. */
export const answers: readonly ((game: Game) => void)[] = [ping];
