import type fr from '#/i18n/fr/klashCard';

export default {
  'refonteV2.klash.placeLibre': 'Open spot, yours to take',
  'refonteV2.klash.releves': '{{releve}} ZUV taken of {{total}}',
  'refonteV2.klash.relevesSur': ' taken of {{total}} ZUV',
} satisfies Record<keyof typeof fr, string>;
