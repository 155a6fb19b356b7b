// Checks everything: types, lint, logic, and journeys through the real app in Chromium and, where it can be had, WebKit.
import { build, installPackages, installWebKit, run } from './setup.mjs'

installPackages()
installWebKit()
for (const check of ['types', 'lint', 'logic']) run('npm', 'run', '--silent', check)
build()
run('npm', 'run', '--silent', 'journeys')
