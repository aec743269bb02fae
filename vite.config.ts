import { defineConfig } from 'vitest/config';
import { chunks } from './tools/chunks.ts';
import { font } from './tools/font/plugin.ts';
import { preload } from './tools/preload.ts';
import { pictures } from './tools/sheets/plugin.ts';

export default defineConfig({
  plugins: [pictures(), font(), chunks(), preload()],
  // One chunk holds the game's classes, which everybody needs.
  build: { target: 'es2022', chunkSizeWarningLimit: 1000 },
  test: {
    environment: 'node',
    include: ['{src,test,tools}/**/*.test.ts'],
    setupFiles: ['test/failOnThrown.ts'],
    // Busy machines take their time; a test that hangs is still found.
    testTimeout: 60_000,
    hookTimeout: 60_000,
  },
});
