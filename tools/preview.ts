// npm run preview: plays what `npm run build` made, on the stand-in.
import { existsSync } from 'node:fs';
import { offer } from '#sandbox/offer';

if (!existsSync('dist/index.html')) {
  console.error('there is no dist/ yet: run `npm run build` first');
  process.exit(1);
}
await offer({ built: true });
