package com.zebrolan.calls;

import android.app.Notification;
import android.app.NotificationChannel;
import android.app.NotificationManager;
import android.app.PendingIntent;
import android.app.Service;
import android.content.Context;
import android.content.Intent;
import android.content.pm.ServiceInfo;
import android.os.Build;
import android.os.IBinder;
import android.util.Log;

/** Android silences the microphone of an app that is out of sight, unless a notification says that it is in use. */
public class CallService extends Service {
  private static final String CHANNEL = "call";
  private static final int NOTIFICATION = 1;

  @Override
  public int onStartCommand(Intent intent, int flags, int startId) {
    try {
      Notification notification = notification(intent.getStringExtra(Intent.EXTRA_TITLE));
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) {
        startForeground(NOTIFICATION, notification, ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE);
      } else {
        startForeground(NOTIFICATION, notification);
      }
    } catch (RuntimeException refused) {
      // The call goes on for as long as the app is in sight.
      Log.w("CallService", refused);
      stopSelf();
    }
    return START_NOT_STICKY;
  }

  @Override
  public IBinder onBind(Intent intent) {
    return null;
  }

  private Notification notification(String title) {
    int icon = getResources().getIdentifier("notification_icon", "drawable", getPackageName());
    Intent app = getPackageManager().getLaunchIntentForPackage(getPackageName());
    return builder(title)
        .setContentTitle(title)
        .setSmallIcon(icon != 0 ? icon : getApplicationInfo().icon)
        .setContentIntent(PendingIntent.getActivity(this, 0, app, PendingIntent.FLAG_IMMUTABLE))
        .setCategory(Notification.CATEGORY_CALL)
        .setOngoing(true)
        .build();
  }

  @SuppressWarnings("deprecation")
  private Notification.Builder builder(String title) {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O) return new Notification.Builder(this);
    NotificationManager notifications = (NotificationManager) getSystemService(Context.NOTIFICATION_SERVICE);
    notifications.createNotificationChannel(
        new NotificationChannel(CHANNEL, title, NotificationManager.IMPORTANCE_LOW));
    return new Notification.Builder(this, CHANNEL);
  }
}
