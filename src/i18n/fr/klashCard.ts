export default {
  'refonteV2.klash.placeLibre': 'Place libre, à toi de la prendre',
  'refonteV2.klash.releves': '{{releve}} ZUV relevés sur {{total}}',
  'refonteV2.klash.relevesSur': ' relevés sur {{total}} ZUV',
} as const;
