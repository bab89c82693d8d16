using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Rendering.Particles;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Draws all particles that a camera sees with one call, the farthest first.</summary>
internal sealed class ParticleDrawing(GL gl) : IDisposable
{
    /// <summary>Some drivers translate a shader once more when they draw with it again.</summary>
    private const int Rehearsals = 3;

    private readonly SquareMesh<ParticleInstance> square = new(gl, 1);
    private readonly List<ParticleInstance> chosen = [];
    private readonly List<float> nearness = [];
    private int rehearsals;

    public void Draw(RenderStage stage, ShaderSet shaders, CameraView camera)
    {
        chosen.Clear();
        nearness.Clear();
        var (eye, ahead) = (camera.Eye, camera.Transform.Forward);
        foreach (var emitter in stage.Emitters)
            if (emitter.Count > 0 && (camera.Layers & 1 << emitter.Object.Layer) != 0) Add(emitter, eye, ahead);
        if (rehearsals < Rehearsals && camera.Target is null)
        {
            // The driver translates the shader for one without a size, behind the loading screen, and not when the first one is seen.
            rehearsals++;
            nearness.Add(0);
            chosen.Add(default);
        }
        if (chosen.Count == 0) return;

        CollectionsMarshal.AsSpan(nearness).Sort(CollectionsMarshal.AsSpan(chosen));
        shaders.Particle.Use();
        square.Draw(chosen);
    }

    public void Dispose() => square.Dispose();

    private void Add(ParticleEmitter emitter, Vector3 eye, Vector3 ahead)
    {
        var place = emitter.Follows ? emitter.Transform.ToWorld : Matrix4x4.Identity;
        var scale = new Vector3(emitter.Transform.ToWorld.M11, emitter.Transform.ToWorld.M12, emitter.Transform.ToWorld.M13).Length();
        foreach (ref readonly var particle in emitter.Particles)
        {
            var at = emitter.Follows ? Vector3.Transform(particle.Position, place) : particle.Position;
            var near = -Vector3.Dot(at - eye, ahead);
            if (near > 0) continue;
            nearness.Add(near);
            chosen.Add(new ParticleInstance(
                new Vector4(at, emitter.SizeOf(particle) * scale), new Vector4(particle.Colour, emitter.OpacityOf(particle)),
                new Vector4(particle.Turn * MathF.PI / 180, (int)emitter.Shape, emitter.Glow, 0)));
        }
    }
}
