import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import { amountDigits, useTypedDigits } from './typedAmount';

test.each([
  ['1500,50', '1500'],
  ['1500.5', '1500'],
  ['1.500,50 ZUV', '1500'],
  ['1,500', '1500'],
  ['1.500', '1500'],
  ['1 500 000', '1500000'],
  ['1,500,000.50', '1500000'],
  ['1500,500', '1500'],
  ['1 500,500', '1500'],
  ['0,500', '0'],
  ['12,50.', '12'],
  ['1500,', '1500'],
  ['-12,50', '12'],
  ['0,50', '0'],
  ['00120', '120'],
  ['000', '0'],
  ['ZUV', ''],
])('%p is read as %p', (text, digits) => {
  expect(amountDigits(text)).toBe(digits);
});

test.each([
  ['1500,500', '1500', '1500,500'],
  ['12,5', '12', '12,5'],
  ['1,500', '1500', '1500'],
])('%p, typed key by key, is %p and shows %p', async (text, digits, shown) => {
  const { result } = await renderHook(() => {
    const [digits, setDigits] = useState('');
    return { digits, field: useTypedDigits(digits, setDigits) };
  });
  for (const key of text) {
    const { value, onChangeText } = result.current.field;
    await act(() => onChangeText(value + key));
  }
  expect([result.current.digits, result.current.field.value]).toEqual([digits, shown]);
});
