/*
 * Changes two managers through two logouts and checks which values return to their beginning and
 * which stay. `Tasks` holds plain, kept, nested and announcing fields, and also refers to `Ranks`,
 * whose kept names must survive too. The second round starts from what the first reset left, so
 * listeners and restored objects have to work again.
 */
import { expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { ConfigTable } from '../config/ConfigTable';
import { announceChanges } from './announceChanges';
import { Manager } from './Manager';

class Task extends EventDispatcher {
  steps = [0];
}

class Ranks extends Manager {
  names: Record<number, string> = this.kept({});
}

class Tasks extends Manager {
  readonly ranks = Ranks.getInstance();
  readonly rows = new ConfigTable(Task);
  readonly levels = this.kept(new Map<number, string>());
  readonly board = { levels: this.levels };
  readonly main = new Task();
  score = 0;
  logins = this.kept(0);
  taken = new Map([[1, new Set<number>()]]);
  chosen?: Task;
}

announceChanges(Tasks, { score: 'SCORE' });

test('a logout silently puts back what is not kept, and those who listen hear of the next player', () => {
  forgetSingles();
  const tasks = Tasks.getInstance();
  const { main } = tasks;
  const heard: string[] = [];
  tasks.addEventListener('SCORE', () => heard.push('score'));
  main.addEventListener('STEP', () => heard.push('step'));
  tasks.rows.parse({ 1: { steps: [4] } });
  tasks.ranks.names[1] = '都尉';
  for (const logins of [1, 2]) {
    tasks.logins = logins;
    tasks.levels.set(logins, '士');
    tasks.score = 7;
    tasks.chosen = main;
    main.steps.push(1);
    main.dispatchEventWith('STEP');
    tasks.taken.get(1)?.add(5);
    // The map is replaced after its inner set got a 5, so the reset must both bring back the first
    // map and empty that set.
    tasks.taken = new Map();
    Manager.forgetPlayer();
    // Setting the score from 0 to 7 is heard once. The reset to 0 writes the symbol's slot
    // directly, so it adds no second 'score'.
    expect(heard.splice(0)).toEqual(['score', 'step']);
    expect([tasks.score, tasks.chosen, main.steps]).toEqual([0, undefined, [0]]);
    expect(tasks.taken).toEqual(new Map([[1, new Set()]]));
    expect([tasks.logins, tasks.rows.get(1)?.steps, tasks.ranks.names]).toEqual([logins, [4], { 1: '都尉' }]);
    expect(tasks.board.levels.size).toBe(logins);
  }
});

test('a kept value inside another is refused, since it would keep more than it says', () => {
  class Mixed extends Manager {
    /**
     * The mark is noted for the place of `state`, whose value is the outer object and not the
     * marked array, so the comparison fails.
     */
    state = { table: this.kept([]), score: 0 };
  }
  expect(() => Mixed.getInstance()).toThrow('Mixed');
});
