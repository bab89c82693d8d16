using System.Numerics;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>What the sun sees around a place: whatever lies behind that is in the shade.</summary>
internal sealed class SunMap(GL gl, int size) : IDisposable
{
    /// <summary>Puts everything beyond the edge of the map, where there is no shadow.</summary>
    public static readonly Matrix4x4 Nowhere = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(3, 3, 0);

    private readonly RenderTarget picture = RenderTarget.Shadow(gl, Math.Max(size, 1));
    private Vector3 middle, toSun;
    private float reach;

    /// <summary>From the world into the map.</summary>
    public Matrix4x4 View { get; private set; } = Nowhere;

    /// <summary>How much of the world lies in a pixel of the map.</summary>
    public float Grain => 2 * reach / picture.Width;

    /// <summary>How far the shadow of something reaches on the ground for each unit of its height.</summary>
    public Vector2 Slant => new Vector2(-toSun.X, -toSun.Z) / Math.Max(toSun.Y, 0.3f);

    /// <summary>Turns it to a place; what it shows is still to be drawn.</summary>
    public void Aim(Vector3 at, float around, Vector3 towardsSun)
    {
        (middle, reach, toSun) = (at, around, towardsSun);
        var away = reach * 1.5f + 10;
        View = Matrix4x4.CreateLookAtLeftHanded(middle + toSun * away, middle, Vector3.UnitY)
            * Matrix4x4.CreateOrthographicLeftHanded(2 * reach, 2 * reach, 1, 2 * away);
    }

    /// <summary>Whether the surroundings of a place are on it, in much the same light and no smaller than need be.</summary>
    public bool Shows(Vector3 at, float around, Vector3 towardsSun) =>
        Vector3.Distance(at, middle) + around <= reach && around * 2 > reach && Vector3.Dot(towardsSun, toSun) > 0.998f;

    /// <summary>What the sun sees in one of several strips side by side.</summary>
    public Frustum Strip(int number, int count) =>
        new(View * Matrix4x4.CreateScale(count, 1, 1) * Matrix4x4.CreateTranslation(count - 1 - 2 * number, 0, 0));

    /// <summary>Clears one of several strips, and lets nothing be drawn beside it.</summary>
    public void Begin(int strip, int count)
    {
        picture.Draw();
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(picture.Width * strip / count, 0, (uint)(picture.Width / count), (uint)picture.Height);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void End() => gl.Disable(EnableCap.ScissorTest);

    public void Bind() => picture.Bind(TextureUnits.Shadows);

    public void Dispose() => picture.Dispose();
}
