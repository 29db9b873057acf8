import type { TranslationOf } from '../translation-of';
import type { en } from './en';

// The server names the status of a home in English.
type StatusNames = { unitSelector: { statusNames: Record<'Current' | 'Future' | 'Past', string> } };

export const es: TranslationOf<typeof en> & StatusNames = {
  back: 'Atrás',
  cancel: 'Cancelar',
  close: 'Cerrar',
  feedback: 'Enviar comentarios sobre la aplicación',
  feedbackLabel: 'Comentarios',
  view: 'Ver',
  loading: 'Cargando...',
  unconfirmedEmail:
    'Debes verificar tu nuevo correo electrónico para poder iniciar sesión con él en tu cuenta.',
  today: 'Hoy',
  yesterday: 'Ayer',
  justNow: 'Ahora mismo',
  minutesAgo: 'Hace {{minutes}} min',
  hoursAgo: 'Hace {{hours}} h',
  notFoundScreen: {
    title: 'Lo sentimos, no pudimos encontrar la página que buscabas',
    goHome: 'Ir al inicio',
    goBack: 'Volver',
  },
  auth: {
    title: 'Residesk',
    signIn: 'Iniciar sesión',
    discoveryError: 'No se pudo obtener del servidor la información de inicio de sesión.',
    signInOnWeb: 'Iniciar sesión en la web',
    backendUrlLabel: 'URL del servidor',
    backendUrlPlaceholder: 'Ingresa la URL del servidor',
    updateBackendUrl: 'Actualizar la URL del servidor',
    cantOpenBrowserError:
      'No pudimos abrir la página de inicio de sesión desde la aplicación. Para continuar, cambia tu navegador predeterminado:\n\n1. Abre Configuración en tu teléfono\n2. Toca Aplicaciones → Aplicaciones predeterminadas → Navegador\n3. Selecciona Chrome, Firefox o Edge\n\nSi aún no puedes iniciar sesión, toca abajo para continuar en la web.',
    noEligibleUnitsError:
      'No pudimos iniciar sesión. Revisa tu correo electrónico y tu contraseña, o comunícate con el administrador de la propiedad.',
    logOut: {
      title: '¿Cerrar sesión?',
      byLink: 'Un enlace quiere cerrar tu sesión.',
      deletes: 'Se eliminará lo que aún no se haya enviado.',
      confirm: 'Cerrar sesión',
    },
  },
  footer: {
    about: 'Acerca de',
    terms: 'Términos',
    privacy: 'Privacidad',
  },
  unitSelector: {
    statusLabel: 'Viviendas $t(common:unitSelector.statusNames.{{status}})',
    statusNames: { Current: 'actuales', Future: 'futuras', Past: 'anteriores' },
    title: 'Cambiar de vivienda',
    selectUnit: 'Selecciona una vivienda',
    addressNotFound: 'Dirección no encontrada',
  },
  navigation: {
    signIn: 'Iniciar sesión',
    about: 'Acerca de',
    licenses: 'Licencias',
    home: 'Inicio',
    contact: 'Contacto',
    account: 'Mi cuenta',
    payments: 'Pagos',
    propertyDetails: 'Datos de la propiedad',
    notificationPreferences: 'Preferencias de notificaciones',
    policies: 'Políticas de Hearthlane',
  },
  aboutApp: {
    header: 'Metadatos de Hearthlane',
    versionButton: 'Versión {{version}}',
    version: 'Versión',
    buildNumber: 'Número de compilación',
    revision: 'Revisión',
    backendUrl: 'URL del servidor',
    userId: 'ID de usuario',
    supportId: 'ID de soporte',
    copyUserId: 'Copiar ID de usuario',
    copySupportId: 'Copiar ID de soporte',
    idCopied: 'Copiado al portapapeles',
  },
  mayBeOutdated: 'Es posible que esto no esté actualizado.',
  checkConnection: 'Revisa tu conexión.',
  stillChecking: 'Seguimos comprobando si la operación se completó',
  forms: {
    mayHaveArrived:
      'No pudimos saber si la operación se completó. Puedes intentarlo de nuevo sin problema.',
    sendingFailed:
      'No pudimos confirmar que se guardó. No se ha perdido nada de lo que escribiste: inténtalo de nuevo.',
  },
  unsent: {
    failed: 'No pudimos {{what}}.',
    unclear: 'No pudimos saber si logramos {{what}}.',
    open: 'Abrir',
    what: {
      'cancel-scheduled-payment': 'cancelar tu pago programado',
      'delete-autopayment': 'eliminar tu pago automático',
      'emergency-contact': 'guardar tu contacto de emergencia',
      'mailing-address': 'guardar tu dirección postal',
      'maintenance-cancellation': 'cancelar tu solicitud de mantenimiento',
      'maintenance-request': 'enviar tu solicitud de mantenimiento',
      message: 'enviar tu mensaje',
      'move-out-notice': 'enviar tu solicitud para dejar la vivienda',
      'new-vehicle': 'guardar tu vehículo',
      'phone-number': 'guardar tu número de teléfono',
      'remove-payment-method': 'quitar tu método de pago',
      'renters-insurance-bind': 'comprar tu seguro para inquilinos',
      utility: 'guardar los datos de tu servicio público',
      vehicle: 'guardar tu vehículo',
    },
  },
  searchModal: {
    close: 'Cerrar la búsqueda',
    titleDefault: 'Selecciona tu problema',
    searchLabelDefault: 'Busca la opción adecuada',
    placeholderDefault: 'Selecciona o busca',
  },
  loadFailure: {
    noNetwork: 'No podemos conectarnos. Revisa tu conexión a internet e inténtalo de nuevo.',
    retry: 'Reintentar',
  },
  fullscreenErrorBoundary: {
    header: 'Algo salió mal',
    subheader:
      'Ocurrió un error inesperado. Actualiza la página. Si sigue sin funcionar, es posible que debas esperar un poco antes de volver a intentarlo.',
    retry: 'Actualizar',
    logout: 'Cerrar sesión',
  },
  revokedAccessPage: {
    title: 'Ya no tienes acceso',
    subtitle:
      'La empresa que administra tu vivienda retiró el acceso a tu cuenta. Si crees que se trata de un error, comunícate directamente con ella.',
    logout: 'Cerrar sesión',
  },
  forcedOTAUpdate: {
    loadingTitle: 'Preparando todo...',
    downloadingLabel: 'Descargando la actualización',
  },
  versionCheck: {
    later: 'Más tarde',
  },
  migration: {
    openTheDoorTo: 'Abre la puerta a',
    title: 'Da el paso a una vida más cómoda',
    body: 'La misma aplicación (antes Residesk) con una imagen renovada. Hearthlane™ hace que administrar tu vida en casa sea más fácil que nunca.',
    confirmButton: 'Explora tu espacio',
    learnMoreButton: 'Más información',
  },
};
