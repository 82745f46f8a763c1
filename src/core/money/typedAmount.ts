import { useState } from 'react';

/** Three digits after a comma or a point are thousands behind one to three others, and decimals behind more. */
const GROUPED = /^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*(?!\d)/;

/** Of a typed or pasted amount, the whole ZUV in plain digits: decimals are cut off. */
export function amountDigits(text: string) {
  const figure = text.replace(/[^\d.,]/g, '');
  const [whole = ''] = GROUPED.exec(figure) ?? /^\d*/.exec(figure) ?? [];
  return whole.replace(/\D/g, '').replace(/^0+(?=\d)/, '');
}

export function readAmount(text: string) {
  const digits = amountDigits(text);
  return digits ? Number(digits) : null;
}

const hasDecimals = (typed: string) => /^\d+[.,]\d*$/.test(typed) && !GROUPED.test(typed);

/**
 * For a field that shows the digits it has read: without the comma that was typed, the decimals after it would be read as
 * digits of the amount.
 */
export function useTypedDigits(digits: string, onChange: (digits: string) => void, most = 10) {
  const [typed, setTyped] = useState('');
  return {
    value: hasDecimals(typed) && amountDigits(typed) === digits ? typed : digits,
    onChangeText: (text: string) => {
      setTyped(text);
      onChange(amountDigits(text).slice(0, most));
    },
  };
}
