/*
 * Checks how reminders are stored, refused, expired and withdrawn, and how analytics learns of the
 * one that opened the app. The service keeps its list as JSON text in the preferences, and
 * InitializeService has to run before reminders are scheduled. Tests read the list back through
 * Stored.
 */
using VantoCore.Analytics;
using VantoNotifications;

namespace Tests.Core;

public sealed class NotificationTests : GameTest
{
    private const string Key = "Orbly.Notifications.NotificationService";

    private static NotificationService Service => NotificationService.Instance!;

    private static IEnumerable<string> Stored => Service.LoadStoredNotificationsList().notifications.Select(one => one.ID);

    [Fact]
    public void A_reminder_is_stored_in_its_fixed_form()
    {
        // Unreadable stored text must not stop the service from starting; the next reminder
        // replaces it.
        Preferences.SetText(Key, "{ damaged");
        Service.InitializeService();

        Service.ScheduleNotification(new("abc", new(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc), "Hi", new() { ["Action"] = "open" }));

        // The dictionary is stored as two parallel lists and the time as round-trip text in UTC.
        // IDNumber must be the same on every run, which string.GetHashCode in .NET does not
        // promise.
        Assert.Equal(
            """{"notifications":[{"ID":"abc","IDNumber":-320589142,"BodyText":"Hi","ImageFile":"","SoundFile":"","""
                + "\"m_ScheduledTimeInvariantString\":\"2031-02-03T04:05:06.0000000Z\",\"m_Keys\":[\"Action\"],\"m_Values\":[\"open\"]}]}",
            Preferences.GetText(Key));
    }

    [Fact]
    public void Past_and_doubled_reminders_are_refused_and_those_that_pass_go_at_the_next_return()
    {
        Service.InitializeService();
        foreach (var (id, minutes) in new[] { ("past", -1), ("soon", 1), ("later", 60), ("soon", 90) })
            Service.ScheduleNotification(new(id, FrameClock.UtcNow.AddMinutes(minutes), ""));
        // The second "soon" is refused and does not replace the first. Otherwise it would be due
        // in 90 minutes and survive the two minutes that pass below.
        Assert.Equal(["soon", "later"], Stored);

        Host.Minimise();
        Host.SetClock(FrameClock.UtcNow.AddMinutes(2));
        Host.Restore();

        Assert.Equal(["later"], Stored);
    }

    [Fact]
    public void A_scheduler_takes_back_only_its_own()
    {
        Service.InitializeService();
        foreach (var id in new[] { "mine", "theirs" }) Service.ScheduleNotification(new(id, FrameClock.LocalNow.AddHours(1), ""));
        var scheduler = new SceneObject("Scheduler").Add<Scheduler>();
        // The scheduler is its own notification, with the ID "mine", so that is the one it may
        // take back.
        scheduler.Notifications.Add(scheduler);
        Host.Step();

        scheduler.RemovePreviouslyScheduledNotifications();
        Service.PerformNotificationsCheck();

        Assert.Equal(["theirs"], Stored);
    }

    [Fact]
    public void The_campaign_that_opened_the_app_is_reported_with_one_exit()
    {
        Service.InitializeService();
        Service.LastFiredNotification = new("spring", default, "", new() { ["Action"] = "open" });

        // Select is lazy, so the events are decorated when the list is built below. Going through
        // it twice would repeat the calls, and the campaign is given out only once, with the first
        // "App Exit".
        var reported = new[] { "Other", "App Exit", "App Exit" }.Select(name => AnalyticsService.GetDecoratedEventInfo(name, null).Values);

        Assert.Equal(["", "spring open", ""], reported.Select(values => string.Join(' ', values)).ToList());
    }

    private sealed class Scheduler : NotificationSchedulerBase<int>, INotification<int>
    {
        public bool OnFireNotificationCheck(int arg) => true;

        public VantoNotification GetNotification() => new(GetUniqueID(), default, "");

        public string GetUniqueID() => "mine";
    }
}
