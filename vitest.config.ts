import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    projects: [
      {
        extends: './vite.config.ts',
        test: { name: 'logic', include: ['src/**/*.test.{ts,tsx}', 'club/**/*.test.ts'] },
      },
      {
        extends: './vite.config.ts',
        test: {
          name: 'journeys',
          include: ['journeys/**/*.test.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 30_000 } },
        },
      },
    ],
  },
})
