/*
 * Times one animation step for 250 figures. The constructor fills a world with them, half driven
 * and half playing a clip, and lets them run before anything is timed. The benchmark then advances
 * that same stage again and again, so each call carries on from the last.
 */
using BenchmarkDotNet.Attributes;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Benchmarks;

/// <summary>A full park moves 250 figures in each frame, all of them near: half of them walk, the others eat.</summary>
[MemoryDiagnoser]
public class AnimationBenchmarks
{
    private readonly AnimationStage stage;

    public AnimationBenchmarks()
    {
        var world = new World(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
        var figures = new Figures(new MeshStore());
        var ids = figures.Animals.Keys.Concat(figures.People.Keys).ToArray();
        for (var i = 0; i < 250; i++)
        {
            var animator = figures.Show(world.Create($"figure {i}"), ids[i % ids.Length]);
            if (i % 2 == 0) animator.Drive = new Drive(Velocity: 1, Direction: 0.3f);
            else animator.Play(figures.RepertoireOf(ids[i % ids.Length])["eat"], rounds: 0);
        }
        stage = world.System<AnimationStage>();
        // 300 steps of 1/30 s take the figures 10 seconds on, while the sleeps leave other threads
        // at least 3 real seconds before the first measured frame.
        for (var i = 0; i < 300; i++)
        {
            Thread.Sleep(10);
            world.System<MainThread>().Run();
            stage.Advance(1 / 30f);
        }
    }

    [Benchmark]
    public void AFrameOf250Figures() => stage.Advance(1 / 30f);
}
