import { kickOffText } from '../../common/formats'
import { isNullDate } from '../../runtime/dates'
import { blank } from '../../runtime/record'
import { t } from '../../runtime/texts'
import { Button } from '../../widgets/buttons/Button'
import { OneFieldForm } from '../../widgets/fields/OneFieldForm'
import { PhoneContactRow } from '../contact_records'
import { PassSheet } from '../pass/PassSheet'
import { ReleaseVantix, ShareVantix, ShareVantixByTlm } from '../pass/pass_operations'
import type { PanelProps, PassDesk } from '../pass/pass_steps'
import { Refusal } from '../pass/Refusal'
import type { Str_WalletVantixEvent } from '../pass_records'
import { contactText, lendingLimit, matchText } from '../wording'
import { WalletAddContact } from './WalletAddContact'
import { WalletContacts } from './WalletContacts'

const lentTo = (recipient: string) => `${t('VANTIX-3-1-3', 'VANTIX PARTILHADO COM O')} ${recipient}`
const lentToNumber = (number: string) => `${t('VANTIX-3-1-1', 'VANTIX PARTILHADO COM SÓCIO NÚMERO')} ${number}`

const confirm = () => t('WALLET-SHARE-1', 'Partilhar lugar')

const lendByPhone = (desk: PassDesk, PhoneNumber: string, name = PhoneNumber): Promise<boolean> =>
  desk.ask(seat => ShareVantixByTlm({ ...seat, PhoneNumber }), { panel: 'news', news: lentTo(name) })

/** A block that outlasts the match leaves nothing to wait for. */
const afterBlock = ({ FrozenUntil, Sheduled }: Str_WalletVantixEvent) =>
  FrozenUntil < Sheduled || isNullDate(Sheduled)
    ? t('WALLET-PASS-10', 'Tenta de novo depois disso.')
    : t('WALLET-PASS-13', 'Para este jogo não o podes partilhar nem vender.')

/** Lending the seat of a match, with the three ways to name who gets it, and giving a borrowed one back. */
export const sharePanels = {
  share: ({ desk, subject }: PanelProps) => (
    <PassSheet
      desk={desk}
      heading={t('VANTIX-2-6', 'Seleciona a forma como pretendes partilhar o teu Vantix ')}
      detail={matchText(subject.match)}
    >
      <Button kind="quiet" icon="telephone" onTap={() => desk.show('byPhone')}>
        {t('VANTIX-2-7', 'Telemóvel')}
      </Button>
      <Button kind="quiet" icon="memberCard" onTap={() => desk.show('byNumber')}>
        {t('VANTIX-2-8', 'Nº de Sócio')}
      </Button>
      <Button kind="quiet" icon="mail" onTap={() => desk.show('byEmail')}>
        {t('VANTIX-2-9', 'Email')}
      </Button>
      <p class="small">{lendingLimit()}</p>
    </PassSheet>
  ),

  blocked: ({ desk, subject: { match } }: PanelProps) => (
    <PassSheet
      desk={desk}
      heading={t('WALLET-PASS-9', 'O teu lugar está bloqueado até {date}', { date: kickOffText(match.FrozenUntil) })}
      detail={`${matchText(match)}. ${afterBlock(match)}`}
    >
      <Button onTap={desk.back}>{t('VenderMercadoSecundario-1-1-11', 'FECHAR')}</Button>
    </PassSheet>
  ),

  byNumber: ({ desk, subject, standing }: PanelProps) => (
    <PassSheet desk={desk} heading={t('WALLET-SHARE-2', 'Com que sócio?')} detail={matchText(subject.match)}>
      <OneFieldForm
        key="byNumber"
        label={t('VANTIX-2-11', 'número de sócio')}
        inputMode="numeric"
        refusal={standing.refusal}
        busy={desk.isWaiting.value}
        confirm={confirm()}
        onConfirm={number =>
          desk.ask(seat => ShareVantix({ ...seat, SharedWith: number }), { panel: 'news', news: lentToNumber(number) })
        }
      />
    </PassSheet>
  ),

  byEmail: ({ desk, subject, standing }: PanelProps) => (
    <PassSheet desk={desk} heading={t('WALLET-SHARE-3', 'Com que email?')} detail={matchText(subject.match)}>
      <OneFieldForm
        key="byEmail"
        label={t('VANTIX-2-9', 'Email')}
        inputMode="email"
        maxLength={100}
        refusal={standing.refusal}
        busy={desk.isWaiting.value}
        confirm={confirm()}
        onConfirm={email =>
          desk.ask(seat => ShareVantix({ ...seat, SharedWith: email }), { panel: 'news', news: lentTo(email) })
        }
      />
    </PassSheet>
  ),

  byPhone: ({ desk, subject }: PanelProps) => (
    <PassSheet desk={desk} heading={t('WALLET-SHARE-4', 'Com que contacto?')} detail={matchText(subject.match)}>
      <WalletContacts onChoose={contact => desk.show('toContact', contact)} onOther={() => desk.show('newContact')} />
    </PassSheet>
  ),

  toContact: ({ desk, subject, standing: { contact = blank(PhoneContactRow), refusal } }: PanelProps) => (
    <PassSheet
      desk={desk}
      heading={t('WALLET-SHARE-5', 'Partilhar com {name}?', { name: contact.Name || contact.Number })}
      detail={matchText(subject.match)}
    >
      <p>{contactText(contact)}</p>
      <Refusal why={refusal} />
      <Button busy={desk.isWaiting.value} onTap={() => lendByPhone(desk, contact.Number, contact.Name || undefined)}>
        {confirm()}
      </Button>
      <Button kind="quiet" onTap={desk.back}>
        {t('WALLET-CONTACTS-8', 'Voltar aos contactos')}
      </Button>
    </PassSheet>
  ),

  newContact: ({ desk, subject, standing }: PanelProps) => (
    <PassSheet desk={desk} heading={t('WALLET-SHARE-6', 'Com que número?')} detail={matchText(subject.match)}>
      <WalletAddContact
        refusal={standing.refusal}
        busy={desk.isWaiting.value}
        onShare={number => lendByPhone(desk, number)}
        onBack={desk.back}
      />
    </PassSheet>
  ),

  release: ({ desk, subject, standing: { refusal } }: PanelProps) => (
    <PassSheet
      desk={desk}
      heading={t('WALLET-SHARE-7', 'Devolver o lugar?')}
      detail={`${matchText(subject.match)}. ${t('WALLET-SHARE-8', 'O lugar volta para quem to emprestou.')}`}
    >
      <Refusal why={refusal} />
      <Button
        kind="final"
        busy={desk.isWaiting.value}
        onTap={() => desk.ask(ReleaseVantix, { news: t('VANTIX-4-2', 'Evento de VANTIX devolvido') })}
      >
        {t('VANTIX-1-13', 'Devolver')}
      </Button>
      <Button kind="quiet" onTap={desk.back}>
        {t('WALLET-MARKET-5', 'Ficar com o lugar')}
      </Button>
    </PassSheet>
  ),
}
