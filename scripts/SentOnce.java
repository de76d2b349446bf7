package com.ruvo.app;

import android.content.Context;
import com.facebook.react.modules.network.OkHttpClientFactory;
import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.IOException;
import okhttp3.MediaType;
import okhttp3.OkHttpClient;
import okhttp3.Request;
import okhttp3.RequestBody;
import okio.BufferedSink;

/**
 * When a connection that was used before breaks off, Android's client repeats the request by itself, though the server may have
 * handled it: whoever pays while the phone leaves a wireless network would pay twice. It repeats no body that says it can be sent
 * only once, so here every body says so.
 */
final class SentOnce implements OkHttpClientFactory {
  private final Context context;

  SentOnce(Context context) {
    this.context = context;
  }

  @Override
  public OkHttpClient createNewNetworkModuleClient() {
    return OkHttpClientProvider.createClientBuilder(context)
        .addInterceptor(
            chain -> {
              Request request = chain.request();
              RequestBody body = request.body();
              return chain.proceed(
                  body == null ? request : request.newBuilder().method(request.method(), new Body(body)).build());
            })
        .build();
  }

  private static final class Body extends RequestBody {
    private final RequestBody body;

    Body(RequestBody body) {
      this.body = body;
    }

    @Override
    public boolean isOneShot() {
      return true;
    }

    @Override
    public MediaType contentType() {
      return body.contentType();
    }

    @Override
    public long contentLength() throws IOException {
      return body.contentLength();
    }

    @Override
    public void writeTo(BufferedSink sink) throws IOException {
      body.writeTo(sink);
    }
  }
}
