import { SITE_DE_LA_MARQUE as SITE } from '#/core/environment';
import { lireCode } from './lireCode';
import { viewfinderSquare } from './viewfinderGeometry';

const NOT_HERE = { type: 'refus', raison: 'pasDansLApp' };
const NOT_OURS = { type: 'refus', raison: 'autreApp' };

test.each([
  [` ${SITE}/user/12?ami=1&next=x `, { type: 'ouvrir', lien: { path: 'user/12', query: { ami: '1' } } }],
  ['zebrolan://referral', { type: 'ouvrir' }],
  [`${SITE}/Referral/aWa_7`, { type: 'parrainage', code: 'aWa_7' }],
  [`${SITE}/register?referralCode=awa`, { type: 'parrainage', code: 'awa' }],
  [`${SITE}/register`, NOT_HERE],
  [`${SITE}/referral/ab`, NOT_HERE],
  [SITE, NOT_HERE],
  [`${SITE}.elsewhere.example/user/12`, NOT_OURS],
  ['tel:0612345678', NOT_OURS],
  ['', NOT_OURS],
])('the code "%s"', (text, read) => expect(lireCode(text)).toMatchObject(read));

test.each([
  [390, 844, { side: 250, left: 70, top: 176 }],
  [360, 520, { side: 224, left: 68, top: 80 }],
  [360, 300, { side: 160, left: 100, top: 80 }],
])('the viewfinder on %i × %i', (width, height, square) => {
  expect(viewfinderSquare({ width, height, headerBottom: 56, reserved: 120 }, 70)).toEqual(square);
});
