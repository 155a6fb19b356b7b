// Serves the app and the club's side on this machine; PORT sets the port.
import { pathToFileURL } from 'node:url'
import { build, installPackages } from './setup.mjs'

installPackages()
build()
await import(pathToFileURL('dist/club/server.js').href)

// A signal to npm ends the shell that npm has started this in, and goes no further.
const shell = process.ppid
const stopWithShell = () => process.ppid !== shell && process.kill(process.pid, 'SIGTERM')
if (process.env.npm_lifecycle_event) setInterval(stopWithShell, 200).unref()
