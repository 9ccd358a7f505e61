import { defineConfig } from 'vite';
import { skins } from './tools/bundle.mjs';

export default defineConfig({
  // Asked for by address, so nothing of the page may depend on where an operator puts it.
  base: './',
  build: { target: ['chrome80', 'safari14'] },
  plugins: [skins()],
  server: { hmr: false },
});
