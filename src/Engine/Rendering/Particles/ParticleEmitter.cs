using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering.Particles;

/// <summary>
/// A stream of particles: dust, sparks, leaves. Pairs of numbers are a smallest and a largest value, of which each particle gets one;
/// lists of numbers run over the life of a particle. Effects are made of several emitters on one object or below it.
/// </summary>
public sealed class ParticleEmitter : Component
{
    private readonly List<Particle> particles = [];
    private readonly Random chance = new();
    private float time, owed;
    private bool burst;

    /// <summary>The corners that particles come from. A mesh doesn't keep them in memory, and would read them again and again.</summary>
    private (Mesh? Mesh, Corner[] Corners) source = (null, []);

    public ParticleShape Shape { get; set; }

    /// <summary>It plays as soon as it is there.</summary>
    public bool AtOnce { get; set; } = true;

    /// <summary>Seconds before the first particle, and seconds in which there are new ones.</summary>
    public float Delay { get; set; }
    public float Duration { get; set; } = 1;

    /// <summary>It begins anew after its duration.</summary>
    public bool Loops { get; set; }

    /// <summary>A looping one begins as if it had been playing for a while.</summary>
    public bool Warm { get; set; }

    /// <summary>Whether new particles come. Those in flight go on.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>New particles each second, and all at once at the beginning.</summary>
    public float Rate { get; set; }
    public int Burst { get; set; }

    /// <summary>The most that are in flight together.</summary>
    public int Most { get; set; } = 300;

    public ParticleSource From { get; set; }
    public float Radius { get; set; }
    public Vector3 Box { get; set; } = Vector3.One;

    /// <summary>How far they stray from straight up out of a cone, in degrees.</summary>
    public float Angle { get; set; } = 25;

    /// <summary>What they come from if they come from a model; otherwise the first one above.</summary>
    public ModelRenderer? Model { get; set; }

    /// <summary>Particles go along when the emitter moves.</summary>
    public bool Follows { get; set; }

    public Vector2 Life { get; set; } = new(1);
    public Vector2 Speed { get; set; } = new(1);
    public Vector2 Size { get; set; } = new(0.1f);

    /// <summary>In degrees, and in degrees a second.</summary>
    public Vector2 Turn { get; set; }
    public Vector2 Spin { get; set; }

    /// <summary>Each particle gets one of these.</summary>
    public List<Paint> Colours { get; set; } = [0xFFFFFF];

    /// <summary>How large a particle is over its life, and how much it hides.</summary>
    public List<float> Sizes { get; set; } = [1];
    public List<float> Fades { get; set; } = [1, 1, 0];

    /// <summary>How much it shines by itself, from 0 for dust to 1 for a spark.</summary>
    public float Glow { get; set; }

    /// <summary>What pulls at them all the time, such as gravity (0 -9 0) or wind.</summary>
    public Vector3 Force { get; set; }

    /// <summary>How strongly the air slows them down.</summary>
    public float Drag { get; set; }

    /// <summary>How fast they can get; 0 for any speed.</summary>
    public float SpeedLimit { get; set; }

    /// <summary>How far they waver on their way.</summary>
    public float Flutter { get; set; }

    /// <summary>New ones may still come, or some are in flight.</summary>
    public bool Playing { get; private set; }
    public int Count => particles.Count;

    /// <summary>Those in flight; they may be changed.</summary>
    public Span<Particle> Particles => CollectionsMarshal.AsSpan(particles);

    /// <summary>The last particle is gone, and no more will come.</summary>
    public event Action? Ended;

    /// <summary>Begins from the start. What is in flight goes on.</summary>
    public void Play()
    {
        (time, owed, burst, Playing, Emits) = (-Delay, 0, false, true, true);
        if (!Warm || !Loops) return;
        const float step = 0.1f;
        for (var passed = 0f; passed < Math.Max(Duration, Life.Y); passed += step) Advance(step);
    }

    /// <summary>No more new ones.</summary>
    public void Stop() => Emits = false;

    public void Clear() => particles.Clear();

    /// <summary>How large it is now.</summary>
    public float SizeOf(in Particle particle) => particle.Size * Along(Sizes, particle.Age);

    /// <summary>How much it hides now.</summary>
    public float OpacityOf(in Particle particle) => Along(Fades, particle.Age);

    protected internal override void OnEnable()
    {
        World.System<RenderStage>().Emitters.Add(this);
        if (AtOnce) Play();
    }

    protected internal override void OnDisable()
    {
        World.System<RenderStage>().Emitters.Remove(this);
        particles.Clear();
        Playing = false;
    }

    protected internal override void OnUpdate(float seconds)
    {
        if (!Playing) return;
        Advance(seconds);
        if (particles.Count > 0 || Emits && (Loops || time < Duration)) return;
        Playing = false;
        Ended?.Invoke();
    }

    private void Advance(float seconds)
    {
        Move(seconds);
        time += seconds;
        if (!Emits || time < 0) return;
        if (time >= Duration)
        {
            if (!Loops) return;
            time %= Duration;
            burst = false;
        }
        if (!burst)
        {
            burst = true;
            for (var i = 0; i < Burst; i++) Emit();
        }
        for (owed += Rate * seconds; owed >= 1; owed--) Emit();
    }

    private void Move(float seconds)
    {
        var slowed = MathF.Exp(-Drag * seconds);
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            ref var particle = ref CollectionsMarshal.AsSpan(particles)[i];
            particle.Left -= seconds;
            if (particle.Left <= 0)
            {
                particle = particles[^1];
                particles.RemoveAt(particles.Count - 1);
                continue;
            }
            particle.Velocity = (particle.Velocity + Force * seconds) * slowed;
            if (SpeedLimit > 0 && particle.Velocity.Length() is var speed && speed > SpeedLimit) particle.Velocity *= SpeedLimit / speed;
            particle.Position += particle.Velocity * seconds;
            if (Flutter > 0)
            {
                var (across, along) = MathF.SinCos(particle.Left * 3 + particle.Life * 40);
                particle.Position += new Vector3(across, 0, along) * Flutter * seconds;
            }
            particle.Turn += particle.Spin * seconds;
        }
    }

    private void Emit()
    {
        if (particles.Count >= Most) return;
        var (position, direction) = Begin();
        if (!Follows)
        {
            position = Vector3.Transform(position, Transform.ToWorld);
            direction = Vector3.TransformNormal(direction, Transform.ToWorld);
        }
        var life = Math.Max(Pick(Life), 0.01f);
        particles.Add(new Particle(
            position, direction * Pick(Speed), life, life, Pick(Size), Pick(Turn), Pick(Spin), Colours[chance.Next(Colours.Count)].Linear));
    }

    private (Vector3 Position, Vector3 Direction) Begin()
    {
        var (x, z) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
        var (aside, height) = (new Vector3(x, 0, z), chance.NextSingle() * 2 - 1);
        var around = aside * MathF.Sqrt(1 - height * height) + new Vector3(0, height, 0);
        switch (From)
        {
            case ParticleSource.Disc: return (aside * Radius * MathF.Sqrt(chance.NextSingle()), aside);
            case ParticleSource.Ring: return (aside * Radius, aside);
            case ParticleSource.Cone:
                var lean = MathF.Tan(Angle * MathF.PI / 180) * MathF.Sqrt(chance.NextSingle());
                return (aside * Radius * MathF.Sqrt(chance.NextSingle()), Vector3.Normalize(aside * lean + Vector3.UnitY));
            case ParticleSource.Box:
                return (new Vector3(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * Box, Vector3.UnitY);
            case ParticleSource.Model when (Model ??= Object.FindAbove<ModelRenderer>()) is { Mesh: { } mesh } model:
                // A coarser one has enough of them.
                if (source.Mesh != mesh) source = (mesh, (mesh.Coarser ?? mesh).Corners);
                var corner = source.Corners[chance.Next(source.Corners.Length)];
                var place = (model.Bones is { } bones ? bones[corner.Bone] : Matrix4x4.Identity) * model.Transform.ToWorld;
                if (!Matrix4x4.Invert(Transform.ToWorld, out var toOwn)) return default;
                return (Vector3.Transform(corner.Position, place * toOwn), Vector3.TransformNormal(corner.Normal, place * toOwn));
            default: return (around * Radius * MathF.Cbrt(chance.NextSingle()), around);
        }
    }

    private float Pick(Vector2 range) => float.Lerp(range.X, range.Y, chance.NextSingle());

    private static float Along(List<float> values, float share)
    {
        var at = Math.Clamp(share, 0, 1) * (values.Count - 1);
        var before = (int)at;
        return before + 1 < values.Count ? float.Lerp(values[before], values[before + 1], at - before) : values[^1];
    }
}
