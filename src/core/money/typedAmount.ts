import { useState } from 'react';

/** Of a typed or pasted amount, the whole ZUV in plain digits: after a last comma or point, fewer than three are decimals. */
export const amountDigits = (text: string) =>
  text
    .replace(/[.,]\d{1,2}\D*$/, '')
    .replace(/\D/g, '')
    .replace(/^0+(?=\d)/, '');

export function readAmount(text: string) {
  const digits = amountDigits(text);
  return digits ? Number(digits) : null;
}

const WITH_DECIMALS = /^\d+[.,]\d{0,2}$/;

/**
 * For a field that shows the digits it has read: without the comma that was typed, the decimals after it would be read as
 * digits of the amount.
 */
export function useTypedDigits(digits: string, onChange: (digits: string) => void, most = 10) {
  const [typed, setTyped] = useState('');
  return {
    value: WITH_DECIMALS.test(typed) && amountDigits(typed) === digits ? typed : digits,
    onChangeText: (text: string) => {
      setTyped(text);
      onChange(amountDigits(text).slice(0, most));
    },
  };
}
