/*
 * Draws the chosen models of a pass, one step at a time, and keeps their meshes and textures on
 * the graphics card between frames. BeginFrame empties the shared places and the counts, so it
 * comes before passes add to Places; these must be uploaded before Draw. Draw picks a shader by
 * step and traits and fetches each mesh through Get, which notes the frame, so that BeginFrame can
 * release what has long gone unused.
 */
using Halvorn.Engine.Modelling;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Draws the models that a pass has chosen. Meshes and textures are sent to the graphics card when they are first seen.</summary>
internal sealed class ModelDrawing(GL gl) : IDisposable
{
    /// <summary>Frames after which something that nobody has seen leaves the graphics card.</summary>
    private const int Patience = 1800;

    private readonly GL gl = gl;
    private readonly Dictionary<Mesh, Kept<GpuMesh>> meshes = [];
    private readonly Dictionary<Texture, Kept<GpuTexture>> textures = [];
    private int frame;

    public FramePlaces Places { get; } = new(gl);

    public FrameCounts Counts { get; private set; }

    public void BeginFrame()
    {
        Places.Clear();
        Counts = default;
        // Checks only every 1800 frames, so things may stay longer: one last seen in frame 1
        // survives frame 1800, as 1 > 0, and leaves in frame 3600.
        if (++frame % Patience != 0) return;
        Release(meshes);
        Release(textures);
    }

    public void Draw(ModelPass pass, ShaderSet shaders, ModelStep step)
    {
        ShaderProgram? used = null;
        foreach (var (mesh, kind, first, count) in pass.Draws)
        {
            if (!Belongs(kind, step)) continue;
            var program = step switch
            {
                ModelStep.Shadows => shaders.Shadow(kind.Traits),
                ModelStep.GhostShapes or ModelStep.Outlined => shaders.Shape(kind.Traits),
                _ => shaders.Thing(kind.Traits, mesh.Markings.Pattern),
            };
            if (program != used) (used = program).Use();
            // A program keeps its values between draws, so this is set for each mesh, not just
            // when the program changes. The floor of 0.1 avoids dividing by zero for flat meshes;
            // sway 1 and height 2 give 0.01.
            if (mesh.Sway > 0) program.Set("sway", mesh.Sway * 0.02f / Math.Max(mesh.Bounds.High.Y, 0.1f));
            if (step is ModelStep.Things or ModelStep.FlatThings or ModelStep.Ghosts) Paint(program, mesh, kind);
            Get(meshes, mesh, static (drawing, mesh) => new GpuMesh(drawing.gl, mesh, drawing.Places)).Draw(first, count);
            Counts = new FrameCounts(Counts.Calls + 1, Counts.Triangles + mesh.TriangleCount * count);
        }
    }

    /// <summary>Takes all meshes and textures off the graphics card.</summary>
    public void Forget()
    {
        foreach (var mesh in meshes.Values) mesh.Thing.Dispose();
        foreach (var texture in textures.Values) texture.Thing.Dispose();
        // Otherwise Get would hand out disposed meshes; now the next Draw makes them anew.
        meshes.Clear();
        textures.Clear();
    }

    public void Dispose()
    {
        Places.Dispose();
        Forget();
    }

    /// <summary>
    /// Flat things and ghosts are kept out of Things, while Outlined draws a thing in addition to
    /// its own step. Shadows takes all, since ModelPass.Choose already skips batches that throw
    /// none.
    /// </summary>
    private static bool Belongs(ModelBatch.Kind kind, ModelStep step) => step switch
    {
        ModelStep.Shadows => true,
        ModelStep.Outlined => kind.Outlined,
        ModelStep.FlatThings => (kind.Traits & Traits.Flat) != 0,
        ModelStep.Ghosts or ModelStep.GhostShapes => (kind.Traits & Traits.Ghost) != 0,
        _ => (kind.Traits & (Traits.Flat | Traits.Ghost)) == 0,
    };

    private void Paint(ShaderProgram program, Mesh mesh, ModelBatch.Kind kind)
    {
        program.Set("pattern", (float)mesh.Markings.Pattern);
        program.Set("patternScale", mesh.Markings.Scale);
        program.Set("patternColour", mesh.Markings.Paint.Linear);
        program.Set("markScale", 1 / mesh.Size);
        program.Set("tall", mesh.Bounds.High.Y / mesh.Size);
        if (kind.Picture is not { } picture) return;
        // Without a drifting material the offset goes back to zero, or that of an earlier draw
        // would remain.
        program.Set("pictureOffset", kind.Drifting?.PictureOffset ?? default);
        Get(textures, picture, static (drawing, picture) => new GpuTexture(drawing.gl, picture)).Bind(picture);
    }

    /// <summary>
    /// The maker gets this object as an argument, so static lambdas serve and no closure is created
    /// per draw.
    /// </summary>
    private TKept Get<TKey, TKept>(Dictionary<TKey, Kept<TKept>> store, TKey key, Func<ModelDrawing, TKey, TKept> make) where TKey : notnull
    {
        if (!store.TryGetValue(key, out var kept)) store[key] = kept = new Kept<TKept>(make(this, key));
        kept.Seen = frame;
        return kept.Thing;
    }

    private void Release<TKey, TKept>(Dictionary<TKey, Kept<TKept>> store) where TKey : notnull where TKept : IDisposable
    {
        foreach (var (key, kept) in store)
        {
            if (kept.Seen > frame - Patience) continue;
            kept.Thing.Dispose();
            // Dictionary permits removal during its enumeration, but not adding.
            store.Remove(key);
        }
    }

    /// <summary>
    /// A class, so that setting Seen changes the stored entry and not a copy.
    /// </summary>
    private sealed class Kept<T>(T thing)
    {
        public T Thing => thing;
        public int Seen { get; set; }
    }
}
