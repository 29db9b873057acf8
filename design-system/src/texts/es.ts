import type { en } from './en';

export const es: typeof en = {
  actionSheet: { dismiss: 'Cerrar' },
  alertBanner: { closeButtonAriaLabel: 'Cerrar' },
  buttonFooter: { backButtonText: 'Atrás' },
  itemWithNotificationBadge: {
    ariaLabel: '{{label}}',
    ariaLabel_nonCountingBadge: '[{{label}}] Nueva notificación',
    ariaLabel_numericalBadge_one: '[{{label}}] {{count}} notificación nueva',
    ariaLabel_numericalBadge_other: '[{{label}}] {{count}} notificaciones nuevas',
  },
  progressStepper: {
    ariaValueText: 'Paso {{currentStep}} de {{numSteps}}',
    ariaValueText_labeled: '{{label}}, paso {{currentStep}} de {{numSteps}}',
  },
  textInput: {
    addAttachmentAriaLabel: 'agregar archivo adjunto',
    sendChatMessageAriaLabel: 'enviar mensaje',
    characterCountAriaLabel: 'Recuento de caracteres, {{count}} de {{max}} caracteres escritos',
    clearAffordanceAriaLabel: 'borrar texto',
    invalidAccessibilityHint: 'datos no válidos',
    defaultAriaLabel: '{{label}}',
    defaultAriaLabelRequired: '{{label}} (obligatorio)',
    defaultAriaLabel_supportingText: '{{label}}, descripción: {{supportingText}}',
    defaultAriaLabelRequired_supportingText:
      '{{label}} (obligatorio), descripción: {{supportingText}}',
  },
  skeleton: { defaultAriaLabel: 'cargando' },
  snackbar: { closeButtonAriaLabel: 'Cerrar' },
  fileUpload: { deleteFileAriaLabel: 'Eliminar archivo', uploading: 'Subiendo...' },
  dialog: { closeModal: 'Cerrar ventana' },
  datePicker: {
    calendar: 'Abrir el calendario',
    cancelCalendarButton: 'Cancelar',
    // Dates are typed in the same order in both languages.
    dateValidationErrorMessage: 'Se requiere el formato MM/DD/AAAA.',
    minDateValidationErrorMessage: 'La fecha no puede ser anterior al {{minDate}} (mes/día/año).',
    maxDateValidationErrorMessage: 'La fecha no puede ser posterior al {{maxDate}} (mes/día/año).',
    label: 'Fecha',
    placeholder: 'MM/DD/AAAA',
    order: 'Mes/día/año',
    nextMonth: 'Mes siguiente',
    prevMonth: 'Mes anterior',
    selectYear: 'Seleccionar año',
    editDate: 'Editar fecha',
  },
  chatMessage: {
    aiThinking: 'Pensando',
    aiWorking: 'Trabajando en ello...',
    aiTakingLonger: 'Esto está tardando un poco más de lo habitual...',
    ratingGoodResponse: 'Buena respuesta',
    ratingBadResponse: 'Mala respuesta',
    imageAttachment: 'Imagen adjunta',
    imageUnavailable: 'Imagen no disponible',
  },
  fullscreenViewer: { close: 'Cerrar imagen', defaultAriaLabel: 'Imagen a pantalla completa' },
};
