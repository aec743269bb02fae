import { defineConfig } from 'vitest/config';
import { LongestFirst } from './test/LongestFirst.ts';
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
    globalSetup: ['test/browser/builds.ts'],
    setupFiles: ['test/failOnThrown.ts'],
    sequence: { sequencer: LongestFirst },
    // Only for what hangs: how long a game may play is counted in its own time, and busy machines take theirs.
    testTimeout: 600_000,
    hookTimeout: 600_000,
  },
});
