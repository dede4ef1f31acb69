import { Linking } from 'react-native';
import { remoteConfigs } from '@/config/remoteConfig';
import { openInShop } from '@/routes/places';
import { openListing } from '@/state/search/openListing';
import { stateStore } from '@/state/store';
import { userUpdateIsSocia } from '@/state/user/userSlice';
import { handleHomeLink } from './homeLinks';

jest.mock('@/routes/places');
jest.mock('@/state/search/openListing');

const SHOP = 'https://www.corvessa.example';

/** Where a link leads, as the navigator is told. */
const follow = (link: string, isSocia = true) => {
  stateStore.dispatch(userUpdateIsSocia(isSocia));
  const navigate = jest.fn();
  const openAppGuide = jest.fn();
  jest.mocked(openListing).mockClear();
  jest.mocked(openInShop).mockClear();
  const navigation = { navigate } as unknown as Parameters<typeof handleHomeLink>[1]['navigation'];
  stateStore.dispatch(handleHomeLink(link, { navigation, openAppGuide }));
  if (openAppGuide.mock.calls.length > 0) return 'guide';
  if (jest.mocked(openListing).mock.calls.length > 0) return 'listing';
  return jest.mocked(openInShop).mock.calls[0] ?? navigate.mock.calls[0];
};

const catalog = (preselectedCatalog: string) => ['Catalogs', 'Catalogs', { preselectedCatalog }];
const newFeature = (title: string, page: string) => [
  'Sales',
  'NewFeaturesContent',
  { title, url: `${SHOP}/${page}` },
];

test.each([
  ['/buscar?category=TENIS', 'listing'],
  ['/lp/buscar-zapatos', 'listing'],
  ['/lp/x/productos/y', 'listing'],
  ['/brivora', ['Sales', 'CorvessaEvent', { title: 'Brivora 2023', tabIndex: 0 }]],
  ['/probador-virtual', newFeature('Probador virtual', 'probador-virtual')],
  ['/descarga-app', 'guide'],
  ['/conviertete-en-socia', ['Landing']],
  ['/productos/tenis-blanco-123?utm_source=home', ['Product', { urlKey: 'tenis-blanco-123' }]],
  ['/productos/tenis-ni%C3%B1o-12', ['Product', { urlKey: 'tenis-niño-12' }]],
  ['/productos/niño-100%', ['Product', { urlKey: 'niño-100%' }]],
  ['/academia-corvessa', ['StaticInfoPage', { page: 'WomenUniversity' }]],
  ['/envio-domicilio-cliente', ['StaticInfoPage', { page: 'HomeDelivery' }]],
  ['/solicita-tu-finavel', ['CreditRegistration']],
  ['/catalogos/verano/', catalog('verano')],
  ['/catalogos/a/b', catalog('ab')],
  ['/quienes-somos', undefined],
])('%s has its place in the app', (path, place) => {
  expect(follow(`${SHOP}${path}`)).toEqual(place);
  expect(follow(`${SHOP.replace('https', 'http')}${path}`)).toEqual(place);
  expect(follow(path)).toEqual(place);
});

test('other sites open outside the app, whatever their addresses say', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const sites = [
    'https://otra.example/productos/tenis',
    `https://otra.example/?de=${SHOP}/lp/tenis`,
    'http://otra.example/lp/tenis',
  ];
  const refused = ['', 'file:///lp/tenis', 'javascript:alert(1)'];
  expect([...sites, ...refused].map((link) => follow(link))).toEqual(Array(6).fill(undefined));
  expect(openURL.mock.calls.flat()).toEqual(sites);
});

test('the festival has the name of this year', () => {
  jest
    .spyOn(remoteConfigs, 'eventSectionConfig')
    .mockReturnValueOnce({ navigation_title: 'Brivora 2026' });
  expect(follow('/brivora')).toEqual([
    'Sales',
    'CorvessaEvent',
    { title: 'Brivora 2026', tabIndex: 0 },
  ]);
});

test('the sales tab is the members’ own', () => {
  expect(follow(`${SHOP}/brivora`, false)).toBeUndefined();
});
