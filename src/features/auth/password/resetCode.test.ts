import { estCodeReinitialisation, normaliserCodeReinitialisation } from './resetCode';

test.each(['abcd2345', 'ABCD-2345', 'ab cd 23 45'])('%p is read as one code', (texte) => {
  expect(estCodeReinitialisation(texte)).toBe(true);
  expect(normaliserCodeReinitialisation(texte)).toBe('ABCD2345');
});

test.each(['ABCD234', 'ABCD23456', 'IBCD2345', 'OBCD2345', '0BCD2345', '1BCD2345', 'ABCD_345'])(
  '%p is no code',
  (texte) => expect(estCodeReinitialisation(texte)).toBe(false),
);
