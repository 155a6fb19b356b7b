/**
 * Asks the club what is new to this device, and keeps it:
 *
 *   diffSync('Sync.LocalSync_Media', Sync_MediaGalleries, { MaxCount: 20 }, ({ Media }) => Media_CreateUpdateAll(Media))
 *
 * The answer is the server's own, and its `IsSucess` is true only if what came is stored or nothing is
 * new. Without a connection, and after any failure, the device keeps what it has.
 */
import { CheckOnline } from '../common/connectivity'
import { GetDefaultLang } from '../common/language'
import { guarded } from '../runtime/errors'
import { type Attribute, type Attributes, blank, type RecordOf, type Shape } from '../runtime/record'
import { call, type ServerAction } from '../runtime/server_action'

interface Outcome extends Attributes {
  readonly IsSucess: Attribute<boolean>
  readonly NoDiff: Attribute<boolean>
}

export async function diffSync<I extends Attributes, O extends Outcome>(
  label: string,
  action: ServerAction<I, O>,
  inputs: Partial<RecordOf<Shape<I>>>,
  keep: (answer: RecordOf<Shape<O>>) => Promise<unknown>,
): Promise<RecordOf<Shape<O>>> {
  const nothing = blank(action.outputs)
  if (!CheckOnline()) return nothing
  const answer = await guarded(label, nothing, async () => {
    const { Language: language } = await GetDefaultLang()
    const answered = await call(action, { ...inputs, version: '1', channel: 'Mobile', language })
    // What was asked for before a change of language must not stand among the new texts.
    return (await GetDefaultLang()).Language === language ? answered : nothing
  })
  if (!answer.IsSucess) return nothing
  if (answer.NoDiff) return { ...nothing, IsSucess: true, NoDiff: true }
  const IsSucess = await guarded(label, false, async () => {
    await keep(answer)
    return true
  })
  return { ...answer, IsSucess }
}
