import { defineConfig } from 'vitest/config';
import { pictures } from './tools/sheets/plugin.ts';

export default defineConfig({
  plugins: [pictures()],
  build: { target: 'es2022' },
  test: {
    environment: 'node',
    include: ['{src,test,tools}/**/*.test.ts'],
  },
});
