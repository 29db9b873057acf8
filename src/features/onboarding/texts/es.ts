import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  welcome: {
    title: '¡Te damos la bienvenida a {{portfolioName}}!',
    body1: 'El lugar es tuyo',
    body2:
      'Tu espacio está casi listo. Completa las tareas de mudanza para que todo salga sin contratiempos.',
    getStarted: 'Comenzar',
  },
  onboardingHub: {
    title: 'Preparemos tu mudanza',
    subtitle: 'Completa estas tareas para mudarte sin contratiempos',
    loading: 'Tareas de mudanza',
    waitingForStepsBanner:
      'Por ahora no tienes nada pendiente. Te avisaremos cuando haya nuevas tareas.',
    leaseCanceledWarning: 'Este contrato fue cancelado y ya no se puede ver',
    rbpErrorMessage: 'Algo salió mal. Vuelve a revisar tus beneficios y responsabilidades.',
    rbpLoading: 'Guardando tu selección...',
    rbpConfirmedSnackbar: '¡Todo listo! Te avisaremos cuando tu contrato esté listo.',
    securityDepositErrorMessage:
      'No se pueden mostrar todos los cargos por un problema de red. Vuelve a intentarlo más tarde.',
    utilityConciergeCallScheduledSnackbar: 'Tu llamada quedó programada.',
    complete: 'Finalizar la mudanza',
    skip: 'Omitir',
    skipDialogHeaderTitle: '¿Seguro que quieres omitir tus tareas de mudanza?',
    skipDialogDescription: 'Si completas tus tareas, la mudanza saldrá sin contratiempos.',
    continueAndSkip: 'Continuar y omitir',
    goBack: 'Volver',
    settings: 'Configuración',
    closeOnboardingHubSettingsAria: 'cerrar',
    termsOfService: 'Términos del servicio',
    privacyNotice: 'Aviso de privacidad',
    logout: 'Cerrar sesión',
    corvantaCopyright: '© {{year}} Corvanta, Inc.',
  },
  onboardingHubCard: {
    LeaseAgreement: 'Firma tu contrato',
    Documents: 'Firma los documentos',
    Rbp: 'Revisa beneficios y responsabilidades',
    SecurityDeposit: 'Revisa los cargos de mudanza',
    SecurityDepositPayment: 'Paga los cargos de mudanza',
    RentersInsurance: {
      doesRequireProof: {
        title: 'Confirma la cobertura del seguro',
        inProgress: {
          status: {
            noPolicyOnFile: 'No hay ninguna póliza registrada',
            policyIssueFound: 'Hay un problema con la póliza',
            policyUnderReview: 'Póliza en revisión',
            coverageNeededFromOthers: 'Falta la cobertura de otras personas',
          },
        },
        complete: { status: 'Póliza confirmada' },
      },
      doesNotRequireProof: { title: 'Revisa las opciones de seguro' },
      leaseEnabled: { title: 'Revisa la cobertura del seguro' },
    },
    UtilitySetup: 'Confirma los servicios públicos',
    UtilitySetupConcierge: 'Configura los servicios públicos',
    DisabledLeaseAgreement: {
      title: 'Firma tu contrato',
      status: 'Esperando al administrador de la propiedad',
    },
  },
  leaseAgreementDetail: {
    WaitingForSigners: 'Esperando la firma de las otras partes',
    Finalized: 'El contrato está finalizado',
    ManuallyCompleted: 'Marcado como completado',
  },
  signDocumentsHome: {
    title: 'Documentos',
    pageTitle: 'Firma los documentos',
    subtitle: 'Revisa y firma los documentos requeridos',
    documentCanceledWarning: 'Este documento fue cancelado y ya no se puede ver',
    doneButton: { done: 'Listo', incomplete: 'Guardar y terminar más tarde' },
  },
  utilities: {
    title: 'Servicios públicos',
    pageTitle: 'Confirma los servicios públicos',
    subtitle:
      'Antes de mudarte, agrega la confirmación de que tus servicios públicos están contratados.',
    electricity: { title: 'Electricidad' },
    gas: { title: 'Gas' },
    water: { title: 'Agua' },
    trash: { title: 'Basura' },
    sewer: { title: 'Alcantarillado' },
    doneButton: { done: 'Listo', incomplete: 'Guardar y terminar más tarde' },
    errorMessage: 'Ocurrió un error. Inténtalo de nuevo.',
    retryButton: 'Reintentar',
    formHeading: 'Confirma los datos del servicio: {{utilityType}}',
    uploadConfirmation: 'Sube la confirmación del servicio',
    uploadScreenshotHint: 'Puedes usar una captura de pantalla de la confirmación del servicio',
    acceptedFormats: 'PDF, TIFF, PNG, JPEG (tamaño máximo: 10 MB)',
    orManuallyEnter: 'O ingresa los datos manualmente',
    accountNumberAndServiceStartDateMissing:
      'Sube la confirmación del servicio o ingresa el número de cuenta y la fecha de inicio',
    accountNumberAndServiceStartDateMissingNoUpload:
      'Ingresa el número de cuenta y la fecha de inicio',
    accountNumberInvalid: 'Número de cuenta no válido',
    accountNumberLabel: 'Número de cuenta',
    accountNumberMissing: 'Ingresa el número de cuenta o sube la confirmación del servicio',
    accountNumberMissingNoUpload: 'Ingresa el número de cuenta',
    serviceStartDateInvalid: 'Fecha no válida. Escribe mes/día/año',
    serviceStartDateLabel: 'Fecha de inicio',
    serviceStartDateMissing: 'Ingresa la fecha de inicio o sube la confirmación del servicio',
    serviceStartDateMissingNoUpload: 'Ingresa la fecha de inicio',
    serviceStartDateSupportingText: 'MM/DD/AAAA',
    saveButton: 'Guardar',
    stillNeeded: 'Servicios pendientes: {{notCompleted}} de {{total}}',
    callScheduled: 'Llamada programada',
    help: {
      close: 'Cerrar',
      utilitiesNotShown: {
        button: '¿Por qué no aparecen algunos servicios?',
        title: 'Servicios que no aparecen',
        description:
          'El administrador de la propiedad decide qué servicios contratas tú. Los que faltan los gestiona la administración, se facturan más adelante o ya están incluidos en el alquiler.',
      },
      accountConfirmation: {
        title: 'Confirmación de la cuenta',
        description:
          'Para verificar tu servicio, proporciona los datos de tu cuenta según las indicaciones del administrador de la propiedad. Puedes usar una captura de pantalla de la confirmación.',
      },
      findAccountNumber: {
        button: '¿Dónde encuentro mi número de cuenta?',
        title: 'Encuentra tu número de cuenta',
        description:
          'El número de cuenta aparece en la página de confirmación o en el portal en línea de tu servicio.',
      },
    },
    upload: {
      menu: {
        photoLibrary: 'Galería de fotos',
        takePhoto: 'Tomar una foto',
        uploadFile: 'Subir un archivo',
      },
      errorMessages: {
        fileTooLarge: 'Archivo demasiado grande ({{fileSize}} MB). El máximo es {{maxSize}} MB',
        mediaNotAvailable: 'La cámara o la galería de fotos no está disponible, o falta el permiso',
      },
    },
    discardDialog: {
      title: '¿Seguro que quieres descartar los cambios sin guardar?',
      message: 'Tienes cambios que no se guardarán.',
      keepEditing: 'Seguir editando',
      discard: 'Descartar',
    },
    conciergeListItem: {
      title: 'Todavía puedes recibir ayuda para contratar tus servicios',
      body: 'Ahorra dinero y tiempo al contratar servicios públicos, internet, mudanza y seguridad para el hogar',
    },
    conciergeIntro: {
      title: 'Cómo contratar tus servicios',
      body: 'El administrador de la propiedad ofrece un servicio de asistencia profesional que te ahorra dinero y tiempo al contratar:',
      continue: 'Continuar',
      setUpManually: 'Contratar por mi cuenta',
      notInterested: 'No me interesa',
      scheduledCallBanner: 'Hay una llamada programada',
      requiredUtilities: 'Tus servicios obligatorios',
      additionalServices: {
        title: 'Servicios adicionales',
        internet: 'Internet y televisión',
        moving: 'Servicios de mudanza',
        security: 'Seguridad para el hogar',
      },
      consentCopyPrefix:
        'Compartiremos tus datos con nuestros proveedores externos para contratar tus servicios (los proveedores y sus políticas de privacidad están ',
      consentCopyLink: 'aquí',
      consentCopySuffix:
        '). Al presionar Continuar, aceptas compartir tu información con esos proveedores. ',
    },
    conciergeSchedule: {
      pageTitle: 'Asistencia',
      title: 'Programa una llamada',
      body: 'Selecciona una fecha y hora <bold>a no más de 30 días de tu fecha de mudanza</bold>. Un asistente te llamará en ese momento para ayudarte a contratar los servicios obligatorios y adicionales.',
      done: 'Listo',
      alertBanner:
        'No tienes que hacer nada aquí hasta que termine la llamada. Después, agrega aquí los datos de la confirmación.',
    },
  },
  goodFundsGate: {
    CHARGES_BEING_PREPARED: 'Se están preparando los cargos',
    CHARGES_POSTED: 'Los cargos ya están listos',
    EARLIEST_CHARGE_DUE_ON:
      'El saldo restante vence el {{date, datetime(month: short; day: numeric)}}',
  },
  securityDepositAlternative: {
    title: 'Alternativa al depósito',
    obligoIcon: 'Icono de Obligo',
    subtitle: 'Nos asociamos para reducir tus gastos de mudanza',
    description:
      'Tienes <bold>{{securityBalance}}</bold> en cargos de depósito de garantía. Reduce tus gastos y múdate sin depósito por una pequeña tarifa de servicio.',
    getStarted: 'Más información sobre Obligo',
    skipAndPayFull: 'Omitir y revisar el depósito completo',
  },
  tasksComplete: {
    title: 'Te damos la bienvenida a casa',
    subtitle:
      'Tu espacio está listo. Gestiona pagos, solicita mantenimiento, consulta documentos, comunícate con el administrador de la propiedad y más, todo en un solo lugar.',
    continue: 'Ir al inicio',
  },
};
