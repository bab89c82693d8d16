using BenchmarkDotNet.Attributes;
using Halvorn.Core.Messages;

namespace Halvorn.Benchmarks;

/// <summary>Publishing is the game's most frequent call, so it must leave nothing behind but the message.</summary>
[MemoryDiagnoser]
public class MessageBusBenchmarks
{
    private readonly MessageBus bus = new();
    private readonly Ticked message;
    private int heard;

    public MessageBusBenchmarks()
    {
        message = new(this);
        for (var i = 0; i < 100; i++) bus.Subscribe<Ticked>(_ => heard++);
    }

    [Benchmark]
    public int PublishToAHundred()
    {
        bus.Publish(message);
        return heard;
    }

    private sealed class Ticked(object sender) : MessageBase(sender);
}
