/*
 * Checks particle emitters at exact moments, in a world whose clock moves only when a test lets
 * time pass. Each test adds an emitter to a world object and calls Pass, which advances the time
 * and then runs starts and updates, frame by frame. Counts, velocities and allocations are read
 * between those calls.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine.Rendering;

public sealed class ParticleTests
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);
    private readonly World world;

    public ParticleTests() => world = new World(new Clock(time));

    /// <summary>
    /// At 0.3 the burst is about 0.1 old and rises at 2 - 10 * 0.1 = 1; at 0.6 it falls at about
    /// -2, and by 1.1 its life of 0.5 is over.
    /// </summary>
    [Fact]
    public void A_burst_flies_falls_and_ends()
    {
        var emitter = world.Create("dust").Add(new ParticleEmitter
        {
            Burst = 12, Delay = 0.2f, Duration = 0.1f, Life = new(0.5f), Speed = new(2), From = ParticleSource.Cone, Angle = 0, Force = new(0, -10, 0),
        });
        var ended = 0;
        emitter.Ended += () => ended++;

        Pass(0.15);
        Assert.Equal((true, 0), (emitter.Playing, emitter.Count));
        Pass(0.15);
        Assert.Equal(12, emitter.Count);
        var rising = emitter.Particles[0].Velocity.Y;
        Pass(0.3);
        Assert.True(rising > 0 && emitter.Particles[0].Velocity.Y < 0);
        Pass(0.5);
        Assert.Equal((false, 0, 1), (emitter.Playing, emitter.Count, ended));
    }

    [Fact]
    public void A_stream_goes_on_until_it_is_stopped_and_keeps_to_its_number()
    {
        var emitter = world.Create("smoke").Add(new ParticleEmitter { Loops = true, Rate = 100, Most = 30, Life = new(1) });
        // Rate and life alone would keep about 100 alive, so the 30 come from Most.
        Pass(3);
        Assert.Equal(30, emitter.Count);
        emitter.Stop();
        Pass(0.2);
        Assert.True(emitter is { Playing: true, Count: > 0 });
        Pass(1);
        Assert.False(emitter.Playing);
    }

    [Fact]
    public void Who_emits_from_a_model_reads_its_corners_from_disk_only_once()
    {
        var folder = Directory.CreateTempSubdirectory("meshes");
        var mesh = new MeshStore(folder.FullName).Get(new ClayModel("ball").Limb(default, Vector3.UnitY, 0.3f, 0.3f, 0xFFFFFF));
        var model = world.Create("ball").Add(new ModelRenderer { Mesh = mesh });
        model.Object.Create("sparks").Add(new ParticleEmitter { Loops = true, Rate = 40, Most = 30, From = ParticleSource.Model });
        Pass(2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Collecting does not lower the allocation counter, but it would drop a mesh held only
        // weakly, and reading that again would show in the difference.
        GC.Collect();
        Pass(0.2);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
        folder.Delete(recursive: true);
    }

    private void Pass(double seconds)
    {
        // Repeated subtraction leaves a rounding rest; the small bound keeps it from adding a
        // frame.
        for (; seconds > 1e-6; seconds -= 0.05)
        {
            time.Advance(0.05);
            world.Clock.Advance();
            world.RunStarts();
            world.RunUpdates();
        }
    }
}
