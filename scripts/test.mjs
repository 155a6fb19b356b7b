// Checks everything: types, lint, logic, and journeys through the real app in Chromium.
import { build, installChromium, installPackages, run } from './setup.mjs'

installPackages()
const chromium = installChromium()
if (chromium) process.env.CHROMIUM = chromium

for (const check of ['types', 'lint', 'logic']) run('npm', 'run', '--silent', check)
build()
run('npm', 'run', '--silent', 'journeys')
