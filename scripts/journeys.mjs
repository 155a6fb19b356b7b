// Walks through the built app, in Chromium and, where it can be had, WebKit; a word picks the files that have it in their name.
import { installChromium, installPackages, installWebKit, run } from './setup.mjs'

installPackages()
const chromium = installChromium()
if (chromium) process.env.CHROMIUM = chromium
installWebKit()

run('npx', 'vitest', 'run', '--project', 'journeys', ...process.argv.slice(2))
