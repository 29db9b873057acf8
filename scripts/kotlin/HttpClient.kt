package com.hearthlane.resident

import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.RequestBody
import okio.BufferedSink

/**
 * The client under the app's `fetch`. It keeps no answers on disk: they would outlive a sign-out, and be the
 * next resident's for the same address.
 */
fun useOwnHttpClient() = OkHttpClientProvider.setOkHttpClientFactory {
  OkHttpClientProvider.createClientBuilder()
    .addInterceptor { chain ->
      val request = chain.request()
      val body = request.body
      chain.proceed(
        if (body == null) request
        else request.newBuilder().method(request.method, SentOnce(body)).build()
      )
    }
    // A connection that has died, as in a tunnel, is given up before the app gives up its request: the next try
    // then gets a new one.
    .pingInterval(10, TimeUnit.SECONDS)
    .build()
}

/**
 * When a connection breaks before the answer, the client would send any other body again by itself: two
 * purchases, and the app would hear of one.
 */
private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
