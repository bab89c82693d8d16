/*
 * Checks that notifications from the server become popups, each once and in order of urgency. The
 * manager hears of them on the bus, asks the handler for their type for the popup's data and
 * publishes a message, whose title the test collects.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Tests.Game.Ui;

public sealed class BackendNotificationTests
{
    [Fact]
    public void Each_is_shown_once_the_most_urgent_first_and_one_that_fails_harms_no_other()
    {
        var (bus, shown) = (new MessageBus(), new List<string?>());
        bus.Subscribe<ShowPopupMessage>(message => shown.Add(message.Data.Title));
        var manager = new BackendNotificationManager(bus);
        manager.Initialize();
        manager.AddNotificationHandler(1, static news => new(
            typeof(StandardNotification), null, new BackendNotificationData { Id = news.Id, Title = news.Id.Value }));
        manager.AddNotificationHandler(2, static news => new(
            typeof(StandardNotification), null, new Urgent { Id = news.Id, Title = news.Id.Value }));
        // Stands for a handler that breaks down; the notifications that come with "broken" must
        // still be shown.
        manager.AddNotificationHandler(3, static _ => throw new InvalidDataException());

        // "urgent" comes last but is shown first, and those of equal priority keep their order.
        // Nothing handles type 4, so "unknown" is passed over.
        Receive((1, "a"), (3, "broken"), (4, "unknown"), (1, "b"), (2, "urgent"));
        // "b" was shown from the first batch, so "c" alone is new.
        Receive((1, "b"), (1, "c"));
        Assert.Equal(["urgent", "a", "b", "c"], shown);

        void Receive(params (int Type, string Id)[] news) => bus.Publish(new NotificationsReceivedMessage(
            this, [.. news.Select(static one => new VOBackendNotification { Type = one.Type, Id = one.Id })]));
    }

    private sealed class Urgent : BackendNotificationData
    {
        public override PopupPriority Priority => PopupPriority.PRIORITY_PAYMENT;
    }
}
