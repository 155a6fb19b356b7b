// Walks through the built app: all journeys, or those with a word in the name of their file.
import { installChromium, installPackages, run } from './setup.mjs'

installPackages()
const chromium = installChromium()
if (chromium) process.env.CHROMIUM = chromium
run('npx', 'vitest', 'run', '--project', 'journeys', ...process.argv.slice(2))
