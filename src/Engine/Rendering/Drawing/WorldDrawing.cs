/*
 * Keeps what the graphics card needs to draw the world, and draws it in a fixed order of passes.
 * Refresh comes first in a frame: it makes missing parts and binds buffers and textures. Look then
 * uploads the values of one camera, and Draw uses them with a ShaderSet from ShadersFor. Solid
 * things and ground fill the depth buffer before the see-through passes are tested against it.
 * Forget drops most parts, and the next Refresh makes them anew.
 */
using Halvorn.Engine.Rendering.Terrain;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Draws the world as one camera sees it, into the picture that is bound: things, ground, water, and what one sees through.</summary>
internal sealed class WorldDrawing(GL gl, RenderStage stage) : IDisposable
{
    private readonly SquareMesh<ContactShadow> contact = new(gl, 1);
    private readonly ParticleDrawing particles = new(gl);
    private readonly List<ShaderSet> shaderSets = [];
    private readonly uint frameValues = gl.GenBuffer();
    /// <summary>
    /// Made by the first Refresh and kept through Forget.
    /// </summary>
    private TileSet? stamps;
    private GroundDrawing? ground;
    private LampMap? lamps;

    public ModelDrawing Models { get; } = new(gl);

    /// <summary>What the graphics card knows of the park belongs to this ground.</summary>
    public Ground? Ground => ground?.Ground;

    /// <summary>By day nobody reckons with lamps.</summary>
    private bool IsNight => stage.Light.Lamps > 0;

    /// <summary>Takes over what has changed since the last frame, and binds all that the shaders read.</summary>
    public void Refresh(Quality quality)
    {
        var shaders = ShadersFor(quality, IsNight);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameValues);
        // Tiles count from 0, so one more than LeafStamp is needed to include the leaves.
        stamps ??= new TileSet(gl, shaders.NewStampPainter(), ShaderSet.LeafStamp + 1, 128);
        stamps.Bind(TextureUnits.Stamps);
        if (stage.Ground is { } shown)
        {
            // Stays with the first ground it meets; Forget must be called before another one can
            // take its place.
            ground ??= new GroundDrawing(gl, shown);
            if (IsNight) lamps ??= new LampMap(gl, shown);
        }
        ground?.Refresh();
        ground?.Bind(quality.Details ? null : shaders);
        // A new map looks at all lamps.
        if (lamps is null) stage.ChangedLights.Clear();
        lamps?.Refresh(stage);
        lamps?.Bind();
        Models.BeginFrame();
    }

    public ShaderSet ShadersFor(CameraShot shot) => ShadersFor(shot.Quality, shot.Values.Lamps > 0);

    private ShaderSet ShadersFor(Quality quality, bool shining)
    {
        // A set made with lamps also serves by day, but one made without them does not serve at
        // night, so a second one is then added.
        foreach (var set in shaderSets)
            if (set.Suits(quality, shining)) return set;
        shaderSets.Add(new ShaderSet(gl, quality, shining));
        return shaderSets[^1];
    }

    /// <summary>Tells the shaders who looks, and in which light.</summary>
    public void Look(in FrameValues values)
    {
        // There is one buffer for all views. SunShadows uploads values with another SunView for
        // its map, so Look must be called again before the camera's picture is drawn.
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameValues);
        gl.BufferData<FrameValues>(BufferTargetARB.UniformBuffer, [values], BufferUsageARB.StreamDraw);
    }

    public void Draw(CameraShot shot, ShaderSet shaders)
    {
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        Models.Draw(shot.Seen, shaders, ModelStep.Things);
        if (ground is not null && (shot.Camera.Layers & 1 << ground.Ground.Object.Layer) != 0) DrawGround(ground, shot, shaders);

        gl.Enable(EnableCap.Blend);
        // Colours are weighted by opacity, while opacity itself adds up: a half over a half gives
        // 0.5 + 0.5 * 0.5 = 0.75. Ordinary blending of both would give 0.5.
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // See-through things are hidden by what is in front of them but must not hide what is
        // drawn later.
        gl.DepthMask(false);
        Models.Draw(shot.Seen, shaders, ModelStep.FlatThings);
        gl.DepthMask(true);

        // Ghost shapes write depth alone, so that the pass after it can be tested against the
        // ghosts' own surfaces.
        gl.ColorMask(false, false, false, false);
        Models.Draw(shot.Seen, shaders, ModelStep.GhostShapes);
        gl.ColorMask(true, true, true, true);
        Models.Draw(shot.Seen, shaders, ModelStep.Ghosts);

        // Expects particle colours that are already multiplied by their opacity.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        particles.Draw(stage, shaders, shot.Camera);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
    }

    /// <summary>Lets go of all that depends on the quality, or on the park.</summary>
    public void Forget()
    {
        // Programs, ground and lamps hold memory on the graphics card, so they are disposed of
        // before the references are dropped.
        foreach (var set in shaderSets) set.Dispose();
        shaderSets.Clear();
        Models.Forget();
        ground?.Dispose();
        lamps?.Dispose();
        (ground, lamps) = (null, null);
    }

    public void Dispose()
    {
        Forget();
        // Forget has only emptied Models, which is let go of here; stamps is null if Refresh never
        // ran.
        foreach (var part in (ReadOnlySpan<IDisposable?>)[Models, contact, particles, stamps]) part?.Dispose();
        gl.DeleteBuffer(frameValues);
    }

    private void DrawGround(GroundDrawing ground, CameraShot shot, ShaderSet shaders)
    {
        var seen = shot.Camera.Frustum;
        ground.DrawLand(shaders, seen);

        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        // Multiplies what is there by the colour of the patch: 0.8 over 0.5 leaves 0.4, and white
        // changes nothing. The land must therefore be drawn before.
        gl.BlendFunc(BlendingFactor.Zero, BlendingFactor.SrcColor);
        shaders.Contact.Use();
        contact.Draw(shot.Seen.Contacts);

        gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        ground.DrawWater(shaders, seen);
        // Draw switches blending on again for its own passes, but counts on depth being written
        // again.
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
    }
}
