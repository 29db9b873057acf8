package com.hearthlane.resident

import android.Manifest.permission.CAMERA
import android.content.pm.PackageManager.PERMISSION_GRANTED
import android.net.Uri
import android.webkit.ValueCallback
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.NativeModule
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.modules.core.PermissionAwareActivity
import com.reactnativecommunity.webview.RNCWebViewModule
import com.reactnativecommunity.webview.RNCWebViewPackage

/** Web pages inside the app can take photos, too. */
fun MutableList<ReactPackage>.giveWebPagesCamera() =
  replaceAll { if (it is RNCWebViewPackage) WebPagePackage() else it }

private class WebPagePackage : RNCWebViewPackage() {
  override fun getModule(name: String, reactContext: ReactApplicationContext): NativeModule? =
    super.getModule(name, reactContext)?.let { WebPageModule(reactContext) }
}

/**
 * When a page wants a picture, the library offers the camera only if the resident has allowed it before. Here
 * they are asked first, as in a browser.
 */
private class WebPageModule(private val context: ReactApplicationContext) :
  RNCWebViewModule(context) {

  override fun startPhotoPickerIntent(
    callback: ValueCallback<Array<Uri>>,
    acceptTypes: Array<String>,
    allowMultiple: Boolean,
    isCaptureEnabled: Boolean,
  ): Boolean {
    // A page that wants a new photo gets nothing without the camera, not even an answer: so it gets a choice.
    fun open() = super.startPhotoPickerIntent(
      callback, acceptTypes, allowMultiple, isCaptureEnabled && mayUseCamera()
    )
    val activity = context.currentActivity
    val takesPictures = acceptTypes.all { it.isEmpty() } || acceptTypes.any { "image" in it }
    if (!takesPictures || mayUseCamera() || activity !is PermissionAwareActivity) return open()
    activity.requestPermissions(arrayOf(CAMERA), CAMERA_REQUEST) { _, _, _ -> open() }
    return true
  }

  private fun mayUseCamera() = context.checkSelfPermission(CAMERA) == PERMISSION_GRANTED
}

private const val CAMERA_REQUEST = 8001
