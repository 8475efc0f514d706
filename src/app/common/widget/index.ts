export { default as QepMychartDay } from './qep-laboratory-mychart/mychart_day.vue'
export { default as QepMychartMonth } from './qep-laboratory-mychart/mychart_month.vue'
export { default as QepLaboratoryTimeselect } from './qep-laboratory-timeselect/timeselect.vue'
export { default as QepLaboratoryTimeselect1 } from './qep-laboratory-timeselect/timeselect1.vue'
