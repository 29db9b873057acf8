import { Constants } from '@/shared/configuration/constants';
import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  wardella: 'Wardella Insurance',
  insurance: 'Seguro',
  rentersInsurance: 'Seguro para inquilinos',
  buyFlowEntranceText: 'Seguro para inquilinos',
  rentersInsuranceByCIS: 'Seguro para inquilinos de CIS',
  corvantaInsuranceServices: 'Corvanta Insurance Services, Inc.',
  navigation: {
    call: 'Llamar',
    back: 'Atrás',
    next: 'Siguiente',
    goToHome: 'Ir al inicio',
    continue: 'Continuar',
    purchase: 'Comprar',
    done: 'Listo',
    finishLater: 'Terminar después',
    close: 'Cerrar',
    tryAgain: 'Reintentar',
  },
  home: {
    home: 'Inicio',
    uploadPolicy: 'Subir póliza',
    wardella: {
      needCoverage: '¿Necesitas cobertura?',
      browseRIPlans:
        'Si te interesa comprar un seguro para inquilinos, haz clic abajo para ver los planes de un proveedor de seguros autorizado.',
      browsePlans: 'Ver planes',
      valuables: 'objetos de valor',
    },
  },
  getStarted: {
    buy: 'Comprar póliza',
    uploadExistingPolicy: 'Subir póliza existente',
    addExistingPolicy: 'Agregar mi póliza existente',
    requirement:
      'Tu contrato de alquiler exige un comprobante de ${{requiredLiabilityAmount}} en cobertura de responsabilidad civil',
    requirementNoAmount: 'Tu contrato de alquiler exige una cobertura de responsabilidad civil',
    shield: 'Escudo',
    loadingBuyFlow: 'En un momento verás los planes que ofrece Corvanta Insurance Services',
    megaphone: 'Megáfono',
    belongings: 'Pertenencias',
    protectYourBelongings: 'Protege tus pertenencias',
    guardYourValuables:
      'Protege tus objetos de valor de imprevistos como incendios, daños por agua o robos.',
    alreadyCovered: 'Ya tienes cobertura, así que no necesitas otra póliza.',
    skip: 'Omitir',
    finishLater: 'Terminar más tarde',
  },
  form: { save: 'Guardar', cancel: 'Cancelar', submit: 'Enviar' },
  components: {
    actionSheet: { close: 'Cerrar' },
    contentsCoverageInput: {
      mo: ' /mes',
      inPersonalProperty: '${{amount}} en bienes personales',
      inLossOfUse: '${{amount}} por pérdida de uso',
      perMonth: 'al mes',
    },
    earthquakeCoverageInput: {
      name: 'Cobertura contra terremotos',
      amount: '(+{{amount}}/mes)',
      perMonth: 'al mes',
      tooltip:
        'Esta cláusula adicional ofrece $5,000 en cobertura de bienes personales con un límite de $1,500 para gastos adicionales de alojamiento. El deducible por terremoto es de $750.',
      infoIconAccessibilityLabel: 'Mostrar información sobre la cobertura contra terremotos',
      checkboxAccessibilityLabel: '{{label}} {{amount}} {{interval}}',
    },
    feedback: {
      title: 'Comentarios',
      optionalComments: 'Comentarios (opcional)',
      whatDidYouThink: '¿Qué te pareció?',
      maxCharacters: 'Máximo 1,000 caracteres',
      okToContactMe: 'Pueden comunicarse conmigo sobre estos comentarios',
    },
    helpButton: { label: 'Ayuda' },
    helpSection: {
      header: '¿Tienes alguna pregunta?',
      weekdayHours: 'Lun. a vie. 4 a. m. - 8 p. m., hora del Pacífico',
      weekendHours: 'Sáb. 5 a. m. - 4 p. m., hora del Pacífico',
      sendMessage: 'Envía un mensaje en cualquier momento.',
      phoneNumber: Constants.INSURANCE_SERVICE_PHONE,
      email: Constants.INSURANCE_SERVICE_EMAIL,
    },
    loadingSpinner: { label: 'Cargando...' },
    makeAClaimHelpSection: {
      header: '¿Necesitas presentar un reclamo?',
      subheading: 'Para presentar un reclamo, comunícate con DOZ.',
    },
    paymentPlanInput: { annual: 'Anual', monthly: 'Mensual' },
    paymentSummary: {
      dueTodayIncludesFees: '{{amount}} a pagar hoy (incluye cargos únicos)',
      headerTitle: '{{amount}} a pagar hoy',
      closeButtonLabel: 'Cerrar',
      saveAmount: 'Ahorra {{amount}}',
      cancelAnytimeForProratedRefund:
        'Puedes cancelar en cualquier momento y recibir un reembolso prorrateado.',
      payMonthly: 'Pago mensual',
      payAnnually: 'Pago anual',
      perMonth: 'al mes',
      perYear: 'al año',
      firstAndLastMonthDue:
        'Para completar la inscripción se deben pagar el primer y el último mes.',
    },
    petDamageCoverageInput: {
      name: 'Daños de mascotas',
      amount: '(+{{amount}}/mes)',
      perMonth: 'al mes',
      checkboxAccessibilityLabel: '{{label}} {{amount}} {{interval}}',
    },
    waterBackupCoverageInput: {
      checkbox: {
        name: 'Retroceso de agua de alcantarillas y desagües',
        amount: '(+{{amount}}/mes)',
        perMonth: 'al mes',
        checkboxAccessibilityLabel: '{{label}} {{amount}} {{interval}}',
      },
      chip: { default: '$5,000', max: 'Igual que los bienes personales' },
    },
    continueBuyFlowDialog: {
      welcomeBack: '¡Hola de nuevo!',
      pickUpWhereLeftOff: '¿Quieres continuar donde te quedaste?',
      startOver: 'Empezar de nuevo',
      continue: 'Continuar',
    },
    addressSuggestionDialog: {
      confirmAddress: 'Confirma tu dirección',
      addressError: 'Error en la dirección',
      moreAccurateVersion:
        'Encontramos una versión más exacta de tu dirección. Revisa y confirma nuestra sugerencia.',
      suggestedAddressAvailable:
        'No pudimos verificar tu dirección, pero tenemos una sugerencia. Confirma la dirección sugerida o edita la original.',
      makeCorrections:
        'No pudimos verificar tu dirección. Revísala y corrígela, o ingresa una nueva.',
      back: 'Atrás',
      edit: 'Editar',
      updateAddress: 'Actualizar dirección',
      notChecked: 'No pudimos comprobar tu dirección',
      tryAgain: 'No se ha perdido nada de lo que escribiste. Inténtalo de nuevo.',
      ok: 'Aceptar',
      useThisAddress: 'Usar esta dirección',
      originalAddress: 'Dirección original',
      suggestedAddress: 'Dirección sugerida',
    },
    legalInfoFooter: {
      trademark: 'Corvanta Insurance Services, Inc (CIS)',
      licenseInfo: 'Información de la licencia',
    },
    starRating: {
      accessibleRating: 'Calificación seleccionada: {{rating}} de {{stars}} estrellas',
      label: 'Calificación en estrellas: {{numStars}}',
    },
  },
  feedback: {
    header: 'Comentarios',
    back: 'Atrás',
    submit: 'Enviar comentarios',
    canopyConnect: { headline: '¿Cómo calificarías la verificación de tu póliza?' },
    measureOne: { headline: '¿Cómo calificarías la verificación de tu póliza?' },
    upload: { headline: '¿Cómo calificarías la carga de tu póliza?' },
    purchase: { headline: '¿Cómo calificarías tu compra?' },
  },
  leriEducation: {
    title: 'Tu contrato de alquiler incluye un seguro para inquilinos',
    body: 'La cobertura que exige tu contrato se agrega a tu alquiler por {{monthlyPremiumAmount}} al mes*',
    liabilityProtection:
      '<bold>{{liabilityAmount}}</bold> en responsabilidad civil por lesiones o daños a la propiedad',
    personalBelongings:
      '<bold>{{personalPropertyAmount}}</bold> para tus pertenencias en caso de daño o robo',
    lossOfUse:
      '<bold>{{lossOfUseAmount}}</bold> para gastos de alojamiento si no puedes usar tu vivienda',
    ownPolicy:
      '*Después de firmar tu contrato, puedes rechazar esta cobertura en cualquier momento si subes un comprobante de seguro que cumpla con lo exigido.',
    continue: 'Continuar',
  },
  errors: {
    default: 'Lo sentimos, algo salió mal. Inténtalo de nuevo más tarde.',
    validation: {
      noBlank: 'No puede estar en blanco',
      nameMaxLength: 'No puede tener más de {{length}} caracteres',
      invalidPhone: 'Debe ser un número de teléfono válido de 10 dígitos',
      phoneNumberRequired: 'El número de teléfono es obligatorio',
      invalidPhoneFormat: 'El formato del número de teléfono no es válido',
      phoneNumberMust10Digits: 'El número de teléfono debe tener 10 dígitos',
      invalidEmail: 'Debe ser una dirección de correo electrónico válida',
      invalidAddress: 'Ingresa una dirección válida',
      invalidCity: 'Ingresa una ciudad válida',
      invalidState: 'Ingresa un estado válido',
      invalidPostalCode: 'Ingresa un código postal válido de 5 dígitos',
      blankEffectiveDate: 'Ingresa la fecha de inicio de la cobertura',
      invalidEffectiveDate:
        'Elige una fecha (mes/día/año) entre el {{earliestStartDate}} y el {{latestStartDate}}',
      addressNotFound: 'No pudimos confirmar tu dirección. Actualízala abajo para continuar.',
      invalidInitData: 'Nos faltan datos importantes. Actualízalos abajo para continuar.',
      invalidName: {
        startWithLetter: 'El nombre debe comenzar con una letra',
        specialChars:
          "El nombre solo puede incluir letras y los siguientes caracteres especiales: ' . -",
      },
    },
  },
};
