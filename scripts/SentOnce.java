package com.ruvo.app;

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
 * only once, so here every body says so. What takes something away has none by itself, and would be refused the second time.
 */
final class SentOnce implements OkHttpClientFactory {
  /** Without a cache: each part of the app that loads something has a client of its own, and all would write into the same files. */
  @Override
  public OkHttpClient createNewNetworkModuleClient() {
    return OkHttpClientProvider.createClientBuilder()
        .addInterceptor(
            chain -> {
              Request request = chain.request();
              String method = request.method();
              RequestBody body = request.body();
              if (body == null && method.equals("DELETE")) body = RequestBody.create(new byte[0], null);
              return chain.proceed(body == null ? request : request.newBuilder().method(method, new Body(body)).build());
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
