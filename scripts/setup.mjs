// Installs what a fresh machine lacks. Node.js 20 is all that must be there.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { delimiter, join } from 'node:path'

export function run(command, ...args) {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit' })
  if (error) console.error(error.message)
  if (status !== 0) process.exit(status ?? 1)
}

const textOf = file => (existsSync(file) ? readFileSync(file, 'utf8') : '')

/** Installs the packages that the lock file names, if they are not there as it names them. */
export function installPackages() {
  const { packages } = JSON.parse(textOf('package-lock.json'))
  const installed = JSON.parse(textOf('node_modules/.package-lock.json') || '{"packages":{}}').packages
  const isMissing = ([path, { version, optional }]) => path !== '' && !optional && installed[path]?.version !== version
  if (Object.entries(packages).some(isMissing)) run('npm', 'ci', '--no-audit', '--no-fund')
}

const onPath = name =>
  process.env.PATH.split(delimiter)
    .map(folder => join(folder, name))
    .find(existsSync)

const isDebianRoot = () => process.getuid?.() === 0 && onPath('apt-get') !== undefined

/**
 * Finds Chromium, or installs it: Debian's packages on Debian, otherwise the test tool's own download. Where there is
 * one without windows, it serves, for it does the same with a third less work; journeys with notifications take the
 * whole one beside it.
 */
export function installChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const whole = () => onPath('chromium') ?? onPath('chromium-browser') ?? onPath('google-chrome')
  if (!whole() && isDebianRoot()) {
    const install = ['install', '--yes', '--no-install-recommends']
    run('apt-get', 'update')
    run('apt-get', ...install, 'chromium')
    spawnSync('apt-get', [...install, 'chromium-headless-shell'], { stdio: 'inherit' })
  }
  if (!whole()) run('npx', 'playwright-core', 'install', 'chromium')
  return (onPath('chromium') && onPath('chromium-headless-shell')) ?? whole()
}

/** Installs the engine of iPhones with its driver, where Debian has them; the journeys in it are left out elsewhere. */
export function installWebKit() {
  const isThere = () => onPath('WebKitWebDriver') && onPath('xvfb-run')
  if (!isThere() && isDebianRoot()) {
    spawnSync('apt-get', ['update'], { stdio: 'inherit' })
    const packages = ['webkit2gtk-driver', 'xvfb', 'xauth']
    spawnSync('apt-get', ['install', '--yes', '--no-install-recommends', ...packages], { stdio: 'inherit' })
  }
  if (!isThere()) console.log('WebKit can not be had here: the journeys in the engine of iPhones are left out.')
}

export function build() {
  run('npm', 'run', '--silent', 'build')
}
