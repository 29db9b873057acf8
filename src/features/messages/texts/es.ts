import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  messagesTitle: 'Mensajes',
  messagesBody: 'Escribe a la administración',
  contactTitle: 'Contacto',
  messagesPage: {
    title: 'Mensajes',
    subtitle: '¿En qué puedo ayudarte?',
    inputPlaceholder: 'Haz una pregunta',
    conversationListTitle: 'Conversaciones anteriores',
    newMessage: 'Nuevo mensaje',
    close: 'Cerrar',
    attachmentPreview_one: 'Archivos adjuntos: {{count}} foto',
    attachmentPreview_other: 'Archivos adjuntos: {{count}} fotos',
    draftBadge: 'Borrador',
  },
  conversationPage: {
    senderRole: {
      resident: 'Residente',
      propertyManager: 'Administración',
      aiAgent: 'Conserje con IA',
      default: 'Usuario',
    },
    sendMessageFailed: 'No se pudo enviar.',
    tryAgain: 'Reintentar',
    edit: 'Editar',
    chatTextFieldPlaceholder: {
      placeholder: 'Responder...',
      emptyState: 'Haz una pregunta',
    },
    emptyState: {
      headline: 'Hola, soy tu conserje con IA',
      description: '¿En qué puedo ayudarte hoy?',
    },
    header: {
      newConversation: 'Conserje con IA',
    },
    menu: {
      photoLibrary: 'Galería de fotos',
      takePhoto: 'Tomar foto',
      uploadFile: 'Subir archivo',
      uploadPhoto: 'Subir foto',
    },
    permissions: {
      title: 'Se necesita permiso',
      message: 'Para continuar, permite el acceso a {{permissionType}} en Configuración',
      camera: 'la cámara',
      cancel: 'Cancelar',
      openSettings: 'Abrir Configuración',
    },
    errors: {
      unsupportedFileType: 'Este tipo de archivo no es compatible. Elige otra imagen.',
      unexpectedError: 'Algo salió mal al cargar esta imagen. Inténtalo de nuevo.',
      fileSizeTooLarge: 'La imagen supera el límite de 12 MB. Elige una más pequeña.',
      cameraError: 'No se pudo abrir la cámara. Inténtalo de nuevo.',
      imageLibraryError: 'No se pudo abrir la galería de fotos. Inténtalo de nuevo.',
      filePickerError: 'No se pudieron abrir tus archivos. Inténtalo de nuevo.',
      uploadFailed: 'No se pudo adjuntar el archivo. Inténtalo de nuevo.',
    },
    rating: {
      goodResponse: 'Buena respuesta',
      badResponse: 'Mala respuesta',
    },
    attachmentOptionsAriaLabel: 'Opciones para adjuntar',
    removeImageAriaLabel: 'Quitar imagen',
    sendingMessageAriaLabel: 'Enviando mensaje',
  },
};
