import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  fileTransfer: {
    errors: {
      AuthenticationError: {
        title: 'Fallo de Autentificacion',
        body: 'El servidor no está disponible. Estamos trabajando para resolver el problema.',
      },
      OtherHomeError: {
        title: 'Está abierta otra vivienda',
        body: 'Este archivo pertenece a otra vivienda. Seleccione esa vivienda e inténtelo de nuevo.',
      },
      TransferError: {
        title: 'El Servidor No Está Disponible',
        body: 'El servidor no está disponible. Estamos trabajando para resolver el problema.',
      },
      FileSystemError: {
        title: 'Error de Archivo',
        body: 'Tuvimos un problema con su archivo. ¿Tiene suficiente espacio disponible?',
      },
      UnsupportedFileError: {
        title: 'Archivo no Soportado',
        body: 'Este archivo no es compatible en móvil.',
      },
      default: {
        title: 'Error Inesperado',
        body: 'Algo salió mal. Estamos trabajando para resolver el problema.',
      },
    },
    downloader: {
      title: 'Descargas',
      status: {
        starting: {
          title: 'Descarga iniciando...',
        },
        inProgress: {
          title: 'Descarga en curso',
          description: 'Una descarga ya está en progreso. Por favor, espere a que se complete.',
        },
        complete: {
          title: 'Descargado',
          description: 'Toque aquí para abrir',
        },
      },
    },
  },
  labels: {
    cancel: 'Cancelar',
    no: 'No',
    ok: 'OK',
    open: 'Abrir',
    yes: 'Si',
    askLater: 'Pregúntame Luego',
    retry: 'Reintentar',
  },
  genericErrors: {
    formError: {
      emailInvalid: 'Por favor ingrese un correo electrónico válido',
      phoneNumberInvalid: 'Por favor ingrese un número de teléfono válido',
    },
    fullscreenErrors: {
      generic: {
        title: 'Algo salió mal',
        message: 'Estamos teniendo problemas para conectarnos a su cuenta.',
      },
      noInternet: {
        title: 'No podemos acceder al Internet',
        message:
          'Esta aplicación no está disponible sin conexión. Trate:\n\n\t• Active y desactive el modo de avión\n\t• Actualice su conexión móvil o WiFi\n\t• Verifique la señal en su área',
      },
      buttons: {
        home: 'Inicio',
        refresh: 'Actualizar',
        logout: 'Cerrar sesión',
      },
    },
    noInternetError: {
      flashMessage: 'Su móvil no está conectado a internet. La funcionalidad será limitada.',
      popupMessage:
        'No se puede conectar a su Residesk. Por favor, compruebe la conexión y vuelva a intentarlo.',
    },
  },
  logOut: {
    alertText: {
      title: '¿Está seguro(a)?',
      body: 'Cerrar la sesión cancelará cualquier carga o descarga en proceso.',
      buttons: {
        cancel: 'Cancelar',
        logOut: 'Cerrar sesión',
      },
    },
  },
  notificationChannels: {
    default: {
      name: 'Otro',
    },
    paymentReminder: {
      name: 'Recordatorios de pago',
      description: 'Recibir notificaciones de los recordatorios de pagos mensuales',
    },
    renewalReminder: {
      name: 'Recordatorios de la oferta de renovación',
      description: 'Recibir notificaciones de los recordatorios de la oferta de renovación',
    },
    textMessage: {
      name: 'Mensajes de texto',
      description: 'Recibir notificaciones de los mensaje de texto',
    },
    workOrder: {
      name: 'Órdenes de trabajo',
      description: 'Recibir notificaciones de los órdenes de trabajo',
    },
  },
  pushNotificationsRegistration: {
    error: {
      registrationFailed: 'El móvil no se pudo registrar con pushApp en este momento.',
    },
    alertText: {
      title: 'Activar notificaciones push?',
      body: '¿Desea recibir notificaciones de su cuenta, incluidos los recordatorios de pago?',
    },
  },
};
