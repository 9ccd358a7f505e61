import type { Stage } from '#engine/display/Stage';
import { Engine } from '#engine/Engine';
import { settle } from './settle';

/** A page of the gallery. It puts its objects on the stage, and resolves when they are complete. */
type Page = (stage: Stage) => Promise<void> | void;

const pages = import.meta.glob<{ default: Page }>('./*.page.ts');
const name = location.hash.slice(1);
const load = pages[`./${name}.page.ts`];

if (load) {
  const engine = Engine.getInstance();
  await engine.start(document.querySelector('canvas') as HTMLCanvasElement);
  await (await load()).default(engine.stage);
  await settle();
  document.body.dataset.ready = 'yes';
} else {
  const names = Object.keys(pages).map((path) => path.slice(2, -'.page.ts'.length));
  document.body.innerHTML = names
    .map((n) => `<p><a href="#${n}" onclick="setTimeout(()=>location.reload())">${n}</a></p>`)
    .join('');
}
