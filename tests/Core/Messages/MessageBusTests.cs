/*
 * Pins down who receives a message from MessageBus, in which order, and what a failing or vanished
 * subscriber does to the rest. Handlers write into the calls list, and each test gets a new bus.
 * Logger is shared by the whole process, so the test that listens to it has to tolerate foreign
 * entries and detach its handler. The weak subscription test depends on garbage collection and on
 * which references are still held.
 */
using System.Runtime.CompilerServices;
using Halvorn.Core.Logging;
using Halvorn.Core.Messages;

namespace Halvorn.Tests.Core.Messages;

public sealed class MessageBusTests
{
    private readonly MessageBus bus = new();
    private readonly List<string> calls = [];

    [Fact]
    public void Messages_go_by_the_type_that_both_name_in_the_order_of_the_subscriptions()
    {
        bus.Subscribe<Fed>(_ => calls.Add("first"));
        bus.Subscribe<Fed>(_ => calls.Add("second"));
        bus.Subscribe<Fed>(_ => calls.Add("filtered"), _ => false);
        bus.Subscribe<WellFed>(_ => calls.Add("well fed"));

        // The type argument decides, not the object: inferred as WellFed it reaches only that
        // subscription, and stated as Fed it reaches only those for Fed.
        bus.Publish(new WellFed(this));
        bus.Publish<Fed>(new WellFed(this));

        Assert.Equal(["well fed", "first", "second"], calls);
    }

    [Fact]
    public void Handlers_change_who_gets_the_next_message_not_this_one()
    {
        MessageSubscriptionToken? later = null;
        var once = true;
        // The handler removes one subscription and adds another while the message is being
        // delivered. The removed one still gets this message, and the added one waits for the
        // next. The handler disposes the same token on each message, so repeated disposal must do
        // no harm.
        bus.Subscribe<Fed>(_ =>
        {
            later!.Dispose();
            if (once) bus.Subscribe<Fed>(_ => calls.Add("new"));
            once = false;
        });
        later = bus.Subscribe<Fed>(_ => calls.Add("leaving"));

        bus.Publish(new Fed(this));
        Assert.Equal(["leaving"], calls);
        bus.Publish(new Fed(this));
        Assert.Equal(["leaving", "new"], calls);
        later.Dispose();
    }

    [Fact]
    public void A_failing_handler_is_logged_and_the_next_is_called_unless_an_object_was_missing()
    {
        var log = new List<LogEventArgs>();
        // Test classes can run in parallel and log at the same time, hence the lock here and a
        // search for one entry below instead of a comparison of the whole list.
        EventHandler<LogEventArgs> sink = (_, entry) => { lock (log) log.Add(entry); };
        Logger.LoggingMessage += sink;
        var failing = bus.Subscribe<Fed>(_ => throw new InvalidOperationException("the bowl is empty"));
        bus.Subscribe<Fed>(_ => calls.Add("next"));
        bus.Publish(new Fed(this));
        Logger.LoggingMessage -= sink;

        Assert.Equal(["next"], calls);
        Assert.Contains(log, entry => entry.Level == LogLevel.Error && entry.Message.Contains("the bowl is empty")
            && entry.Message.StartsWith("[Exception:r]Exception in MessageBus.PublishInternal: "));

        failing.Dispose();
        // A NullReferenceException from a handler reaches the publisher instead of the log, and so
        // does an exception thrown by a filter, as the next case shows.
        using (bus.Subscribe<Fed>(_ => throw new NullReferenceException()))
            Assert.Throws<NullReferenceException>(() => bus.Publish(new Fed(this)));
        using (bus.Subscribe<Fed>(_ => { }, _ => throw new FormatException()))
            Assert.Throws<FormatException>(() => bus.Publish(new Fed(this)));
    }

    [Fact]
    public void A_weak_subscription_ends_with_its_subscriber()
    {
        var dog = new Dog(calls);
        bus.Subscribe<Fed>(dog.OnFed, useStrongReferences: false);
        SubscribeStray();
        GC.Collect();
        bus.Publish(new Fed(this));

        Assert.Equal(["dog"], calls);
        // The collected subscriber is no longer called but still counts as one of two, with an
        // empty name after the tab. TrimEnd names only line breaks, because a plain trim would
        // remove that tab too.
        Assert.Equal(["Fed: 2", "\tDog", "\t"], bus.GetSubscrtiptionLog().TrimEnd('\r', '\n').Split(Environment.NewLine));
        // Keeps the first dog reachable up to this point; otherwise the collection above could
        // take it as well.
        GC.KeepAlive(dog);
    }

    // In a frame of its own, so that nothing keeps the subscriber.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void SubscribeStray() => bus.Subscribe<Fed>(new Dog(calls).OnFed, useStrongReferences: false);

    private class Fed(object sender) : MessageBase(sender);

    private sealed class WellFed(object sender) : Fed(sender);

    private sealed class Dog(List<string> calls)
    {
        public void OnFed(Fed message) => calls.Add("dog");
    }
}
