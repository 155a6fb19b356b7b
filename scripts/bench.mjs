// Measures the built app in Chromium, each figure beside something to compare it with.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { readdirSync, readFileSync, statSync } from 'node:fs'
import { brotliCompressSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { installChromium, installPackages, run } from './setup.mjs'

installPackages()
const executablePath = installChromium()
run('npx', 'vite', 'build', '--logLevel', 'warn', '--mode', 'bench')
run('npx', 'vite', 'build', '--logLevel', 'warn', '--ssr', 'club/server.ts', '--outDir', 'dist/club')

const server = spawn(process.execPath, ['dist/club/server.js'], { env: { ...process.env, PORT: '0' } })
const [greeting] = await once(server.stdout, 'data')
const baseURL = /http:\S+/.exec(String(greeting))[0]
const browser = await chromium.launch({ executablePath })

const rounds = 9
const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]
const ms = number => `${number.toFixed(0)} ms`
