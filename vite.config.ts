import { defineConfig } from 'vitest/config';
import { LongestFirst } from './test/LongestFirst.ts';
import { chunks } from './tools/chunks.ts';
import { font } from './tools/font/plugin.ts';
import { preload } from './tools/preload.ts';
import { pictures } from './tools/sheets/plugin.ts';

export default defineConfig({
  plugins: [pictures(), font(), chunks(), preload()],
  build: {
    // The oldest browsers that can play. Safari 15 fails on many class fields, so they become plain assignments.
    target: ['chrome98', 'safari15.4'],
    rolldownOptions: { transform: { assumptions: { setPublicClassFields: true } } },
    // Raised for the chunk with the game's classes, which all other chunks need.
    chunkSizeWarningLimit: 1000,
  },
  test: {
    environment: 'node',
    // The clock of all tests starts at the same moment, which must be the same time of day everywhere.
    env: { TZ: 'UTC' },
    include: ['{src,test,tools}/**/*.test.ts'],
    globalSetup: ['test/browser/builds.ts'],
    setupFiles: ['test/failOnThrown.ts'],
    sequence: { sequencer: LongestFirst },
    // Only for tests that hang: how long a game may take is limited in game time, because busy machines are slow.
    testTimeout: 600_000,
    hookTimeout: 600_000,
  },
});
