/** Plays the push service of the browser's maker: what the club sends to the phone reaches the app's own service worker. */
import { createDecipheriv, createECDH, type ECDH, hkdfSync, randomBytes } from 'node:crypto'
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { buffer } from 'node:stream/consumers'
import type { BrowserContext, Page } from 'playwright-core'
import { afterAll } from 'vitest'

/** Reads what only the phone can read, as RFC 8291 says. */
function decrypt(body: Buffer, keys: ECDH, auth: Buffer): string {
  const [salt, sender, sealed] = [body.subarray(0, 16), body.subarray(21, 86), body.subarray(86)]
  const info = Buffer.concat([Buffer.from('WebPush: info\0'), keys.getPublicKey(), sender])
  const secret = Buffer.from(hkdfSync('sha256', keys.computeSecret(sender), auth, info, 32))
  const derive = (name: string, size: number) =>
    Buffer.from(hkdfSync('sha256', secret, salt, `Content-Encoding: ${name}\0`, size))
  const opened = createDecipheriv('aes-128-gcm', derive('aes128gcm', 16), derive('nonce', 12))
  opened.setAuthTag(sealed.subarray(-16))
  const padded = Buffer.concat([opened.update(sealed.subarray(0, -16)), opened.final()])
  return padded.subarray(0, padded.lastIndexOf(2)).toString()
}

/** Lets a phone's pages subscribe here; call it before the first one opens. */
export async function playPushService(phone: BrowserContext, origin: string) {
  const keys = createECDH('prime256v1')
  keys.generateKeys()
  const auth = randomBytes(16)
  let deliver = async (_data: string): Promise<void> => {}
  const service = createServer(async (request, answer) => {
    await deliver(decrypt(await buffer(request), keys, auth))
    answer.writeHead(201).end()
  })
  await once(service.listen(0, '127.0.0.1'), 'listening')
  afterAll(() => void service.close())
  const subscription = {
    endpoint: `http://127.0.0.1:${(service.address() as AddressInfo).port}/phone`,
    expirationTime: null,
    keys: { p256dh: keys.getPublicKey('base64url'), auth: auth.toString('base64url') },
  }
  await phone.addInitScript(json => {
    const kept = 'push subscription'
    const unsubscribe = async () => sessionStorage.removeItem(kept) === undefined
    const getSubscription = async () => sessionStorage.getItem(kept) && { ...json, unsubscribe, toJSON: () => json }
    const subscribe = () => {
      sessionStorage.setItem(kept, 'yes')
      return getSubscription()
    }
    Object.assign(PushManager.prototype, { subscribe, getSubscription })
  }, subscription)

  /**
   * Begins to deliver; call it when the page's service worker is ready. Answers the texts of what the phone has shown
   * since. To ask the worker for its notifications while one is going up makes Chromium drop that one.
   */
  return async function connect(page: Page): Promise<readonly string[]> {
    const browser = await phone.newCDPSession(page)
    const shown: string[] = []
    browser.on('BackgroundService.backgroundServiceEventReceived', ({ backgroundServiceEvent: event }) => {
      const text = event.eventMetadata.find(({ key }) => key === 'Body')?.value
      if (event.eventName === 'Notification displayed' && text) shown.push(text)
    })
    await browser.send('BackgroundService.setRecording', { shouldRecord: true, service: 'notifications' })
    await browser.send('BackgroundService.startObserving', { service: 'notifications' })
    const registration = new Promise<string>(resolve =>
      browser.on('ServiceWorker.workerRegistrationUpdated', ({ registrations }) => {
        const ours = registrations.find(({ scopeURL }) => scopeURL === `${origin}/`)
        if (ours) resolve(ours.registrationId)
      }),
    )
    await browser.send('ServiceWorker.enable')
    const registrationId = await registration
    deliver = async data => {
      await browser.send('ServiceWorker.deliverPushMessage', { origin, registrationId, data })
    }
    return shown
  }
}

/** What a service worker finds around it, which the page's types do not know. */
interface WorkerScope {
  readonly registration: ServiceWorkerRegistration
  readonly Clients: { readonly prototype: object }
  readonly WindowClient: { readonly prototype: object }
  readonly NotificationEvent: new (type: string, about: { readonly notification: Notification }) => Event
}

/** Presses a notification. The browser lets a page come to the front after a person's own press only. */
export async function press(phone: BrowserContext, text: string): Promise<void> {
  const [worker] = phone.serviceWorkers()
  if (!worker) throw new Error('There is no service worker')
  await worker.evaluate(async text => {
    const { registration, Clients, WindowClient, NotificationEvent } = globalThis as unknown as WorkerScope
    const bringUp = async () => {}
    Object.assign(Clients.prototype, { openWindow: bringUp })
    Object.assign(WindowClient.prototype, { focus: bringUp })
    const notification = (await registration.getNotifications()).find(({ body }) => body === text)
    if (!notification) throw new Error(`Not shown: ${text}`)
    const work: Promise<unknown>[] = []
    const waitUntil = (promise: Promise<unknown>) => work.push(promise)
    dispatchEvent(Object.assign(new NotificationEvent('notificationclick', { notification }), { waitUntil }))
    await Promise.all(work)
  }, text)
}
