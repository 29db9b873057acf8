package com.hearthlane.resident

import android.webkit.WebStorage
import androidx.webkit.WebStorageCompat
import androidx.webkit.WebViewFeature
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What web pages leave on the phone, and no library deletes. */
class PageTraces : Module() {
  override fun definition() = ModuleDefinition {
    Name("PageTraces")

    AsyncFunction("removeAsync") { promise: Promise ->
      val context = requireNotNull(appContext.reactContext)
      context.closePageBesideApp()
      // Photos for a page's form: the library of web views puts them there, and nobody else puts anything.
      context.getExternalFilesDir(null)?.listFiles()?.forEach { it.deleteRecursively() }
      try {
        emptyStorage { promise.resolve() }
      } catch (error: RuntimeException) {
        // The phone has no web view.
        promise.resolve()
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun emptyStorage(onDone: () -> Unit) {
    val storage = WebStorage.getInstance()
    if (WebViewFeature.isFeatureSupported(WebViewFeature.DELETE_BROWSING_DATA)) {
      WebStorageCompat.deleteBrowsingData(storage, onDone)
    } else {
      storage.deleteAllData()
      onDone()
    }
  }
}
