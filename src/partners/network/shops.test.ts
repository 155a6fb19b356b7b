import { expect, it } from 'vitest'
import { ADDRESS, PARTNERADDRESS, REGION } from '../../core_service/tables'
import { blank } from '../../runtime/record'
import { distanceText, GetPartnerLocation } from './shops'

const shop = (Address: string, Latitude = '', Longitude = '') => ({
  ADDRESS: blank(ADDRESS, { Address, Latitude, Longitude }),
  REGION: blank(REGION),
  PARTNERADDRESS: blank(PARTNERADDRESS),
})
const shops = [shop('Rua 10', '38.6', '-8.9'), shop('Rua 9', '38.51', '-8.9'), shop('Avenida 1')]
const listed = (me?: { Latitude: number; Longitude: number }) =>
  GetPartnerLocation(shops, me).map(found => [found.Address, distanceText(found.DistanceTo, 'pt-PT')])

it('the nearest shop comes first, and one whose place is unknown last; without a position no distance is made up', () => {
  expect(listed({ Latitude: 38.5, Longitude: -8.9 })).toEqual([
    ['Rua 9', '1,1\u00a0km'],
    ['Rua 10', '11\u00a0km'],
    ['Avenida 1', ''],
  ])
  expect(listed({ Latitude: 38.5096, Longitude: -8.9 })[0]).toEqual(['Rua 9', '0\u00a0m'])
  expect(listed()).toEqual([
    ['Avenida 1', ''],
    ['Rua 9', ''],
    ['Rua 10', ''],
  ])
})
