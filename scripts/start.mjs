// Serves the app and the club's side on this machine; PORT sets the port.
import { pathToFileURL } from 'node:url'
import { build, installPackages } from './setup.mjs'

installPackages()
build()
await import(pathToFileURL('dist/club/server.js').href)
