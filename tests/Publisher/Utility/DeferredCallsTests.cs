/*
 * Tests calls that a component puts off by frames or by seconds. A stage moves time on frame by
 * frame, and the callbacks change one counter by different amounts, so its total tells which of
 * them ran and how often.
 */
using Halvorn.Engine.Scene;
using Marvet.Extensions;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class DeferredCallsTests
{
    private readonly Stage stage = new();
    private readonly Component host;
    private int calls;

    public DeferredCallsTests() => host = stage.Host();

    [Fact]
    public void A_call_comes_after_its_frames_unless_its_host_goes()
    {
        // Zero frames means at once, before any frame has passed.
        host.CallAfterNFrames(() => calls++, 0);
        Assert.Equal(1, calls);
        // The arguments come before the number of frames: this adds 10 after three frames, the
        // next adds 20 * 5 = 100 after one. Hence 101, 101, 111.
        host.CallAfterNFrames(number => calls += number, 10, 3);
        host.CallAfterOneFrame((int a, int b) => calls += a * b, 20, 5);
        stage.Frame();
        Assert.Equal(101, calls);
        stage.Frame();
        Assert.Equal(101, calls);
        stage.Frame();
        Assert.Equal(111, calls);
        host.CallAfterOneFrame(() => calls++);
        host.Enabled = false;
        stage.Frame();
        Assert.Equal(111, calls);
    }

    [Fact]
    public void Repeated_calls_come_in_their_time_until_the_condition_holds()
    {
        host.CallUntil(() => calls >= 2, 0.25f, () => calls++);
        stage.Frame();
        Assert.Equal(0, calls);
        stage.Frame();
        Assert.Equal(1, calls);
        stage.Frames(8);
        Assert.Equal(2, calls);

        // The condition is asked before the first call, so callImmediately has no effect when it
        // already holds.
        host.CallUntil(() => true, 0.25f, () => calls++, callImmediately: true);
        stage.Frames(4);
        Assert.Equal(2, calls);

        // With scaled time standing still, the first repetition runs just its immediate call,
        // while the realtime one comes twice in four frames: 2 + 100 + 2 = 104.
        stage.World.Clock.Scale = 0;
        host.CallRepeatedly(0.25f, () => calls += 100, callImmediately: true);
        host.CallRepeatedlyRealtime(0.25f, () => calls++);
        stage.Frames(4);
        Assert.Equal(104, calls);
    }
}
