package com.zebrolan.calls;

import android.content.Intent;
import android.util.Log;
import com.facebook.react.ReactPackage;
import com.facebook.react.bridge.NativeModule;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.bridge.ReactContextBaseJavaModule;
import com.facebook.react.bridge.ReactMethod;
import com.facebook.react.uimanager.ViewManager;
import java.util.Collections;
import java.util.List;

/** Lets the script start and stop the service. */
public class CallServiceModule extends ReactContextBaseJavaModule {
  public static class Package implements ReactPackage {
    @Override
    public List<NativeModule> createNativeModules(ReactApplicationContext context) {
      return Collections.<NativeModule>singletonList(new CallServiceModule(context));
    }

    @Override
    public List<ViewManager> createViewManagers(ReactApplicationContext context) {
      return Collections.emptyList();
    }
  }

  CallServiceModule(ReactApplicationContext context) {
    super(context);
  }

  @Override
  public String getName() {
    return "CallService";
  }

  @ReactMethod
  public void start(String title) {
    try {
      getReactApplicationContext().startService(service().putExtra(Intent.EXTRA_TITLE, title));
    } catch (IllegalStateException outOfSight) {
      Log.w("CallService", outOfSight);
    }
  }

  @ReactMethod
  public void stop() {
    getReactApplicationContext().stopService(service());
  }

  private Intent service() {
    return new Intent(getReactApplicationContext(), CallService.class);
  }
}
